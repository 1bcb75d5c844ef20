import '@fontsource/roboto/latin-400.css'
import '@fontsource/roboto/latin-500.css'
import '@fontsource/roboto/latin-700.css'
import './styles/index.css'
import { createPinia } from 'pinia'
import { createApp } from 'vue'
import App from './App.vue'
import { greetVisitor } from './layouts/visitor'
import { router } from './router'
import { useAccount } from './store'

const app = createApp(App).use(createPinia())
useAccount().restore()
// the frame stands at once; the first page comes into it when its code is here
app.use(router).mount('#app')
void greetVisitor(router)
