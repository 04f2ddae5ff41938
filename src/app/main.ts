// Widgets are made of others: the styles of those come first, whichever page is opened first.
import 'vant/es/field/style/index'
import 'vant/es/popup/style/index'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import { startPages, topPage } from '@/platform/pageStack'
import { $onLaunched } from '@/session/launched'
import { useSession } from '@/session/session'
import App from './App.vue'
import { startHotUpdate } from './hotUpdate'
import { launchCheck, watchForeground } from './launch'
import { pageFile } from './pageFiles'
import './styles.css'

const app = createApp(App).use(createPinia())
useSession().restoreSettings()
startPages()
startHotUpdate()
void launchCheck()
// The record is asked for first; the rest can wait until the call is out.
setTimeout(watchForeground)
// The code of the page comes while the server answers; the page itself deals with a failure.
pageFile(topPage.value.path)?.().catch(() => {})
// A quick answer is drawn at once, without a flash of the cover before it.
void Promise.race([$onLaunched, new Promise(resolve => setTimeout(resolve, 150))]).then(() => app.mount('#app'))
