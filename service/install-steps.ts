// The two pictures of the install guide that lie on the static server. They are drawn like the guide's own.
import { phoneScreen, type Screen } from '../app/pages/news/app/phone-screen'

const steps = new Map<string, Screen>([
  ['Step6.png', { title: '设备管理', back: '通用', caption: '企业级应用', rows: ['Marlitovex'], press: 'Marlitovex' }],
  ['Step7.png', { title: 'Marlitovex', back: '设备管理', question: '信任“Marlitovex”的应用？', answers: ['取消', '信任'], press: '信任' }],
])

export function installStep(file: string): string | undefined {
  const screen = steps.get(file)
  return screen && phoneScreen(screen)
}
