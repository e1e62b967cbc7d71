import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'

export type Broadcaster = Partial<Pick<Enterprise, 'name' | 'shortName' | 'headimg' | 'bgUrls'>>
type Room = Partial<Pick<LiveChatroom, 'description' | 'title' | 'bgUrl' | 'auditUrl' | 'bgStatus'>>

export const NO_TITLE = '未设置'
export const LONGEST_TITLE = 10
/** The `bgStatus` of a room whose newest cover is `auditUrl`. */
export const COVER_IN_REVIEW = 2

const fittingName = (enterprise?: Broadcaster | null) => {
  const { name = '', shortName } = enterprise ?? {}
  return (name.length > LONGEST_TITLE && shortName ? shortName : name).slice(0, LONGEST_TITLE)
}

const givenTitle = (room?: Room | null) => (room?.description === NO_TITLE ? '' : room?.description)

/** What viewers see of a room. */
export const roomTitle = (room?: Room | null, enterprise?: Broadcaster | null): string =>
  givenTitle(room) || enterprise?.name || '企业'

export const roomCover = (room?: Room | null, enterprise?: Broadcaster | null): string =>
  room?.bgUrl || enterprise?.headimg || enterprise?.bgUrls?.[0] || ''

/** The title and cover with which the host's forms open, and where each comes from. */
export const firstValues = (room: Room, enterprise?: Broadcaster | null) => {
  // A room without a title of its own bears the enterprise's name.
  const title = givenTitle(room) || (room.title === enterprise?.name ? '' : room.title)
  const cover = (room.bgStatus === COVER_IN_REVIEW && room.auditUrl) || room.bgUrl
  return {
    title: title || fittingName(enterprise),
    titleSource: !title && enterprise?.name ? '企业' : '历史',
    cover: cover || enterprise?.headimg || '',
    coverSource: cover ? '历史' : '企业',
  }
}
