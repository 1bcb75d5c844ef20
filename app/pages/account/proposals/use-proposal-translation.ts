import { reactive, ref, watch } from 'vue'
import type { Proposal } from '@/core/api/proposals'
import { $trans } from '@/core/translation'
import { useTranslatedTitles } from '@/core/use-translated-titles'

interface Texts {
  title?: string
  content?: string
  others: readonly Proposal[]
}

/** A proposal in Chinese: its title, its text, then the titles of the others. A step that fails ends it; the next switching on goes on from there. */
export function useProposalTranslation(proposal: () => Texts | undefined) {
  const translated = reactive({ title: '', content: '' })
  const isTextDone = ref(false)
  const { isOn, translationOf } = useTranslatedTitles(() => isTextDone.value ? proposal()?.others.map(({ title }) => title) ?? [] : [], { orOwn: true })
  let running: Promise<unknown> | undefined

  async function translate({ title, content }: Texts) {
    translated.title ||= await $trans(title?.replace(/\s+/g, ' ') ?? '')
    translated.content ||= (await $trans(content ?? '', true)).map(({ dst }) => dst).join('\n')
    isTextDone.value = Boolean(translated.content || !content?.trim())
  }

  watch(() => isOn.value && proposal(), (texts) => {
    // the translator has logged its failure, and the placeholders stay
    if (texts) running ??= translate(texts).catch(() => {}).finally(() => { running = undefined })
  })

  return { isOn, translated, translationOf }
}
