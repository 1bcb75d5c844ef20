import { defineComponent, h } from 'vue'
import { useRoute } from 'vue-router'
import Sector from './Sector.vue'

/** The sector that the address names; another one begins afresh. */
export default defineComponent(() => {
  const route = useRoute()
  return () => {
    const id = String(route.params.id).replace('.html', '')
    return h(Sector, { id, key: id })
  }
})
