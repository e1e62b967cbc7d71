import { EXPIRED, TEMPORARY } from '../../../card/detail/cardFacts'
import { MERCHANT_STATUS_LOGOUT } from '../../../core/merchantTypes'
import type { OccasionMember } from '../../../core/types/occasion'

type Frame = [left: number, top: number, width: number, height: number]

const SMALL = (80 - 4) / 3

const FEW: Frame[][] = [
  [],
  [[0, 0, 80, 80]],
  [
    [0, 0, 40, 80],
    [41, 0, 40, 80],
  ],
  [
    [0, 0, 40, 80],
    [41, 0, 40, 40],
    [41, 41, 40, 40],
  ],
  [
    [0, 0, 40, 40],
    [0, 41, 40, 40],
    [41, 0, 40, 40],
    [41, 41, 40, 40],
  ],
]

/** Where the portraits of so many members stand in a square of 81 design units. At most nine show. */
export const mosaicOf = (count: number): Frame[] =>
  FEW[count] ??
  Array.from({ length: Math.min(count, 9) }, (_, place) => [
    1 + (place % 3) * (SMALL + 1),
    1 + Math.floor(place / 3) * (SMALL + 1),
    SMALL,
    SMALL,
  ])

/** Why the viewer cannot collect a member's card; "" when he can. */
export const whyNotCollectable = (member: OccasionMember, viewerId?: string): string => {
  if (member.follow) return '您已经收藏该名片！'
  if (member.userId === viewerId) return '不能收藏自己的名片！'
  if (member.merchantCode === TEMPORARY) return '不能收藏临时名片！'
  const status = member.clerk?.merchantStatus
  return status === MERCHANT_STATUS_LOGOUT || status === EXPIRED ? '收藏失败，该名片所属企业已失效' : ''
}

export const menuEntriesOf = (isCreator: boolean, relationId?: string | null): string[] => {
  if (isCreator) return ['编辑场合信息', '场合二维码', '删除场合']
  return relationId ? ['场合二维码', '退出场合'] : ['场合二维码']
}
