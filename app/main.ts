import '@fontsource/roboto/latin-400.css'
import '@fontsource/roboto/latin-500.css'
import '@fontsource/roboto/latin-700.css'
import './styles/index.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { tendLogos } from './core/images'
import { pageSettings } from './core/settings'
import { greetVisitor } from './layouts/visitor'
import { router } from './router'

tendLogos()
// the frame stands at once; the first page comes into it when its code is here
createApp(App).use(createPinia()).use(router).mount('#app')
void greetVisitor(router)
// nobody selects before there is something to read
requestIdleCallback(async () => (await import('./core/keep-selection')).keepSelection())

const { iconFont } = pageSettings
if (iconFont) document.head.append(Object.assign(document.createElement('link'), { rel: 'stylesheet', href: iconFont }))

// with Ctrl, and for a pinch, the wheel would zoom the window
document.addEventListener('wheel', (event) => {
  if (event.ctrlKey) event.preventDefault()
}, { passive: false })
