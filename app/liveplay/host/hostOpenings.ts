import { openView } from '../../core/routing/open'
import { openFor } from '../../core/routing/openFor'
import { firstValues, roomCover, roomTitle } from '../rules/roomTitles'
import type { HostRoomControls } from './HostRoomControls'
import type { HostState } from './hostRoom'

/** The title and the cover of the room. */
export const facadeOf = ({ chatroom, enterprise }: HostState) => ({
  title: roomTitle(chatroom, enterprise),
  cover: roomCover(chatroom, enterprise),
})

/** Parameters for the screens that list recordings. */
const handoverOf = ({ room, push, merchantCode }: HostRoomControls) => ({
  chatroomId: room.id,
  beginToLivePlay: push.facts.isOnAir ? (1 as const) : (0 as const),
  liveType: 'push' as const,
  merchantCode,
})

export const openDetails = (host: HostRoomControls): void => {
  const { room, recorder, merchantCode, figures } = host
  const { title, cover } = facadeOf(host.state)
  openView('LiveForDetails', {
    ...handoverOf(host),
    userId: room.owner,
    code: merchantCode,
    isLiveStatus: true,
    liveWH: host.liveWH,
    watchPeopleNumber: figures.state.viewers,
    liveTitle: title,
    liveImage: cover,
    // On this page a recording can only be watched, not played to the viewers, so that `down` means the same as
    // `check`.
    onRecordingsEvent: event => recorder.onRecordingsEvent(event.type === 'down' ? { type: 'check' } : event),
  })
}

export const openTitleEditor = async (host: HostRoomControls): Promise<void> => {
  const { cover } = facadeOf(host.state)
  // Viewers may see the whole name of the enterprise, which can be too long for the form.
  const { title } = firstValues(host.room, host.state.enterprise)
  const data = { ...host.room, description: title, bgUrl: cover }
  const answer = await openFor('LiveInfoEditor', { typePage: 'editor', chatroomId: host.room.id, data })
  if (!answer) return
  // The platform's record may not come at once.
  host.update({ chatroom: { ...host.room, description: answer.title } })
  host.readRoom()
}

/** Handles a tap on an entry of the menu "更多". */
export const chooseMore = (host: HostRoomControls, type: string): void => {
  const chatroomData = host.room
  const actions: Record<string, () => unknown> = {
    audio: () =>
      openView('LiveRecordedList', {
        ...handoverOf(host),
        onRecordingsEvent: host.recorder.onRecordingsEvent,
      }),
    skin: () => host.openPanel('beauty'),
    rotating: host.turn,
    permissions: () => openView('LivePermissionManage', { chatroomData }),
    wallet: () => openView('MineWallet'),
    clear: () => host.openPanel('quality'),
    connection: () => host.push.copyPushUrl(),
    set: () => openView('LiveRoomPasswordSet', { chatroomData }),
  }
  host.closePanel('more')
  actions[type]()
}
