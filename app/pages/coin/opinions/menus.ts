/**
 * Offers the two opinion menus, whose values make up the Menu type.
 */
export const menus = [{ value: -1, text: '讨论' }, { value: 1, text: '精选' }] as const

export type Menu = typeof menus[number]['value']
