import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { startPages } from '@/platform/pageStack'
import { useSession } from '@/session/session'
import App from './App.vue'
import { startHotUpdate } from './hotUpdate'
import { launchCheck, watchForeground } from './launch'
import './styles.css'

const app = createApp(App).use(createPinia())
useSession().restoreSettings()
startPages()
app.mount('#app')

startHotUpdate()
void launchCheck()
watchForeground()
