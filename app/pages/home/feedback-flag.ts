import { onMounted, onUnmounted } from 'vue'
import { useRoute } from 'vue-router'
import { eventBus } from '@/core/event-bus'
import { localStore } from '@/core/storage'

const VISITS = 3

/**
 * On the first visits the home page makes room for feedback: the button to the top stands higher and prices
 * are drawn less often. It ends for good once feedback was given.
 */
export function useFeedbackFlag(): boolean {
  const visits = Number(localStore.getItem('feedbackShowTime')) || 0
  const isTest = useRoute().query.mode === 'test'
  const raised = isTest || (localStore.getItem('hadFeedback') === null && visits < VISITS)
  if (raised && !isTest) localStore.setItem('feedbackShowTime', String(visits + 1))
  // the button comes with the frame around the page
  onMounted(() => eventBus.emit('indexFeedbackShowStatus', raised))
  onUnmounted(() => eventBus.emit('indexFeedbackShowStatus', false))
  return raised
}
