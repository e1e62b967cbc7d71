import { AppState } from 'react-native'
import { emit, listen } from '../core/events'
import { loginIm } from '../core/im'
import { isRoomTalk } from '../core/messenger/envelope'
import { forgetKeptMessage } from '../core/messenger/keptHistory'
import { listenToHost } from '../core/native/hostEvents'
import { mendLine } from '../core/native/netSocket'
import { isConnected } from '../core/native/network'
import { pushService } from '../core/pushService'
import { d } from '../core/state'
import { forwardJoinRequest } from './groupJoinRequests'
import { forgetMessages, recountUnread, reloadUnread } from './unread'

/** The network is back: missed messages are counted. */
const catchUp = async () => {
  if (!(await isConnected())) return
  mendLine()
  // The login at the start may have found no network.
  await loginIm()
  reloadUnread()
}

/** Tells when pushes were missed. Answers the function that stops it. */
const watchPushLine = () => {
  let isBroken = false
  const stop = listenToHost('NetStatusEvent', status => {
    const wasBroken = isBroken
    isBroken = Number(status) < 0
    if (!wasBroken || isBroken || !d.user) return
    emit('pushesMissed')
    // Orders may have changed, too. On this the counters are loaded again.
    emit('taskMerchantManage')
  })
  const appState = AppState.addEventListener('change', state => {
    if (state === 'active' && isBroken) mendLine()
  })
  return () => {
    stop()
    appState.remove()
  }
}

/** What the shell does with the host application's events. Answers the function that stops listening. */
export const startHostListeners = (): (() => void) => {
  const stops = [
    listenToHost('XGPushNoteRN', pushService.open),
    listenToHost('XGPushNoteRN2', pushService.open),
    listenToHost('receiveMessage', message => isRoomTalk(message) || reloadUnread()),
    listenToHost('recallNoticeListening', notice => {
      recountUnread()
      if (notice?.messageId) forgetKeptMessage(String(notice.messageId))
    }),
    listen('MessageCallbackRefresh', recountUnread),
    listen('ringLetterLoginSuccess', reloadUnread),
    listen('emptyImList', forgetMessages),
    listenToHost('joinGroupRequestPost', forwardJoinRequest),
    listenToHost('NetworkMonitoring', catchUp),
    watchPushLine(),
  ]
  return () => {
    for (const stop of stops) stop()
  }
}
