import type { FormInstance } from 'element-plus'
import { onBeforeUnmount, onMounted, type Ref } from 'vue'
import { useAction } from './use-action'

type FormRef = Readonly<Ref<FormInstance | null>>

/** The action of a form's button: the fields are checked first. Enter presses the button from anywhere in the window. */
export function useSubmit(form: FormRef, action: () => Promise<unknown>) {
  useEnter(form)
  return useAction(async () => {
    if (await form.value?.validate().catch(() => false)) await action()
  })
}

/** A control keeps its own Enter; inside the form's fields that is the button already. */
function useEnter(form: FormRef) {
  function press({ key, target }: KeyboardEvent) {
    if (key !== 'Enter' || (target instanceof Element && target.closest('a, button, input, select, textarea'))) return
    const button: HTMLButtonElement | null | undefined = form.value?.$el.querySelector('[type=submit]')
    if (button?.isConnected && !button.closest('[inert]')) button.click()
  }
  onMounted(() => window.addEventListener('keydown', press))
  onBeforeUnmount(() => window.removeEventListener('keydown', press))
}
