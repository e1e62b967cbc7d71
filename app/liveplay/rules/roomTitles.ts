import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { truncatedString } from '../../core/utils/texts'

export type Broadcaster = Partial<Pick<Enterprise, 'name' | 'shortName' | 'headimg' | 'bgUrls'>>
type Room = Partial<Pick<LiveChatroom, 'description' | 'title' | 'bgUrl' | 'auditUrl' | 'bgStatus'>>

export const NO_TITLE = '未设置'
export const LONGEST_TITLE = 10
/** The `bgStatus` of a room whose new cover, `auditUrl`, is still being reviewed. */
export const COVER_IN_REVIEW = 2

const fittingName = (enterprise?: Broadcaster | null) => {
  const { name = '', shortName } = enterprise ?? {}
  return truncatedString(name.length > LONGEST_TITLE && shortName ? shortName : name, LONGEST_TITLE)
}

const givenTitle = (room?: Room | null) => (room?.description === NO_TITLE ? '' : room?.description)

/** The title that viewers see. */
export const roomTitle = (room?: Room | null, enterprise?: Broadcaster | null): string =>
  givenTitle(room) || enterprise?.name || '企业'

export const roomCover = (room?: Room | null, enterprise?: Broadcaster | null): string =>
  room?.bgUrl || enterprise?.headimg || enterprise?.bgUrls?.[0] || ''

/**
 * The first title and cover in the host's forms, and whether each comes from the room's past or from the
 * enterprise.
 */
export const firstValues = (room: Room, enterprise?: Broadcaster | null) => {
  // The platform gives a room without its own title the name of the enterprise.
  const title = givenTitle(room) || (room.title === enterprise?.name ? '' : room.title)
  const cover = (room.bgStatus === COVER_IN_REVIEW && room.auditUrl) || room.bgUrl
  return {
    title: title || fittingName(enterprise),
    titleSource: !title && enterprise?.name ? '企业' : '历史',
    cover: cover || enterprise?.headimg || '',
    coverSource: cover ? '历史' : '企业',
  }
}
