/*
 * Leads two drafts through a chain of logins and logouts on a fresh store, and checks after each
 * step whose texts they hold. The steps build on one another: what somebody leaves behind decides
 * what a later step finds.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, test, vi } from 'vitest'
import { nextTick, reactive } from 'vue'
import { emptyStorage } from '@/core/storage.fake'
import { useAccount } from '@/store'
import { makeDrafts } from './drafts'

vi.mock('@/core/toast')

test('each user finds what he has written, nobody else does, and what a visitor writes gives way to that alone', async () => {
  emptyStorage()
  setActivePinia(createPinia())
  const { draftOf } = makeDrafts(() => reactive({ text: '', begun: performance.now() }))
  const [opinion, report] = [draftOf('opinion'), draftOf('report')]
  const texts = () => [opinion.value.text, report.value.text]
  async function logIn(user_id?: string, token = `of ${user_id}`) {
    if (user_id) useAccount().save({ user_name: '', user_token: token, head_image: '', user_id })
    else useAccount().end()
    // The drafts change hands in a watcher, which has run only after this tick.
    await nextTick()
  }

  await logIn('7')
  opinion.value.text = 'up'
  await logIn('7', 'renewed')
  expect(texts()).toEqual(['up', ''])
  await logIn()
  expect(texts()).toEqual(['', ''])
  opinion.value.text = 'down'
  report.value.text = 'wrong price'
  // The visitor's 'down' steps aside for the user's own 'up'; 'wrong price' meets nothing of his
  // and stays.
  await logIn('7')
  expect(texts()).toEqual(['up', 'wrong price'])
  await logIn('8')
  expect(texts()).toEqual(['', ''])
  await logIn()
  expect(texts()).toEqual(['down', ''])
})
