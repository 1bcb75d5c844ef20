import type { Screen } from './phone-screen'

/** The two steps whose pictures lie on the static server, by file: so they are drawn when it has none. */
export const servedScreens = {
  'Step6.png': { title: '设备管理', back: '通用', caption: '企业级应用', rows: ['Marlitovex'], press: 'Marlitovex' },
  'Step7.png': { title: 'Marlitovex', back: '设备管理', question: '信任“Marlitovex”的应用？', answers: ['取消', '信任'], press: '信任' },
} satisfies Record<string, Screen>
