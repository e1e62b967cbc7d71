import type { PlayType } from '../../../core/types/goods'
import type { User } from '../../../core/types/user'

/** The play types that merchants publish, in the order in which they are offered. */
export const PUBLISHED_PLAYS = ['original', 'universalRebate', 'inreward'] as const
export type PublishedPlay = (typeof PUBLISHED_PLAYS)[number]

/** Physical or virtual goods, as the openers of a chooser name them. */
export type GoodsFamily = 'entityGood' | 'virtualGood'

export interface PlayChooserParams {
  type?: GoodsFamily
  /** `routeKey` lets the form close this screen together with itself. */
  onChosen?: (play: PublishedPlay, kind: 'EntityProduct' | 'VirtualProduct', routeKey?: string) => void
  merchantData?: unknown
}

export const BARRED_TEXT = '升级您的企业等级方可用。'

export const playName = (play: PlayType): string =>
  ({ original: '原价商品', inreward: '名片商城' })[play as string] ?? '全民赚佣'

/** `privateBadge` is what the screen calls the traffic of 名片商城. */
export const playBadge = (play: PlayType, privateBadge = '私域流量+直播'): string =>
  play === 'inreward' ? privateBadge : '公域流量'

/** Whether the type of the user's enterprise may not use a play type. */
export const isBarred = (
  play: PlayType,
  user?: Partial<Pick<User, 'merchantType' | 'assetMark'>> | null,
): boolean => {
  if (user?.merchantType === '365') return play !== 'inreward'
  if (user?.merchantType !== '365store') return false
  return play === 'universalRebate' || (play === 'inreward' && user.assetMark !== 'data_analysis')
}
