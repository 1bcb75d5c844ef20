/*
 * Names the two kinds of creators and their choices' texts.
 */
import type { Choice } from '@/components/controls/choice'

export type CreatorKind = 'author' | 'team'

export const creatorKinds: Choice<CreatorKind>[] = [{ value: 'author', text: '热门创作者' }, { value: 'team', text: '热门团队' }]
