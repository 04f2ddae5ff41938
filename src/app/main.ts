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
startHotUpdate()
void launchCheck()
watchForeground()
// By the next turn the launch knows whether the set-up or the login page comes first.
setTimeout(() => app.mount('#app'))
