import { emit } from '../events'
import type { LiveRoomEntry, SharedRoom } from '../types/live'
import { openView } from './open'

interface LiveItem {
  userId?: string
  merchantUserId?: string
  code?: string
  merchantCode?: string
  isPrivate?: number
  [field: string]: any
}

/** Opens an enterprise's live room, or asks for the password of a private one. */
export const QueryEnterpriseLiveBroadcastList = (item: LiveItem, shareData?: SharedRoom): void => {
  const userId = item.userId || item.merchantUserId
  const code = item.code || item.merchantCode
  if (!userId || !code) return
  if (item.isPrivate !== 1) return openView('LivePalyRoomView', { data: item, userId, code, shareData })
  emit('showAlertInputPopups', {
    item,
    shareData,
    userId,
    code,
    title: '房间密码',
    placeholder: '请输入3~6位密码',
    pageType: 'live',
  })
}

/** Opens a room of a list. */
export const openRoom = (room: LiveRoomEntry): void =>
  QueryEnterpriseLiveBroadcastList({ ...room, userId: room.owner, code: room.merchantCode })

/** Leads to the settings with which the user's enterprise starts a broadcast. */
export const openLiveRoom = (): void => openView('LiveStartSet')
