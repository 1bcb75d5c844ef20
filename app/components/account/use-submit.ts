import type { FormInstance } from 'element-plus'
import { nextTick, onActivated, onBeforeUnmount, onMounted, type Ref } from 'vue'
import { useAction } from './use-action'

type FormRef = Readonly<Ref<FormInstance | null>>

/** The action of a form's button: the fields are checked first. Enter presses the button from anywhere in the window. */
export function useSubmit(form: FormRef, action: () => Promise<unknown>) {
  useEnter(form)
  onMounted(() => focusFirstEmpty(form))
  onActivated(() => focusFirstEmpty(form))
  return useAction(async () => {
    if (await form.value?.validate().catch(() => false)) await action()
  })
}

/** Puts the cursor where something is missing. */
async function focusFirstEmpty(form: FormRef) {
  // the kit's fields notice the focus only once they stand
  await nextTick()
  const fields: HTMLInputElement[] = [...form.value?.$el.querySelectorAll('input') ?? []]
  fields.find(({ value }) => !value)?.focus({ preventScroll: true })
}

/** Controls that do something on Enter; in the form's fields that is pressing its button already. */
const OWN_ENTER = 'a, button:not([aria-selected=true]), input:not([type=checkbox]), select, textarea'

/** Any other Enter is the form's, unless a dialog lies over it. */
function useEnter(form: FormRef) {
  function press({ key, target }: KeyboardEvent) {
    if (key !== 'Enter' || !(target instanceof Element) || target.closest(OWN_ENTER)) return
    const button: HTMLButtonElement | null | undefined = form.value?.$el.querySelector('[type=submit]')
    const reach = target.closest('[role=dialog]') ?? document.body
    if (button && reach.contains(button) && !button.closest('[inert]')) button.click()
  }
  onMounted(() => window.addEventListener('keydown', press))
  onBeforeUnmount(() => window.removeEventListener('keydown', press))
}
