import { useEffect } from 'react'
import { Keyboard } from 'react-native'
import { useBackKey, useEveryInView, useListenToHost, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useStayAwake } from '../../core/hooks/useStayAwake'
import type { LiveRoom, RoomState } from './LiveRoom'

const COUNT_EVERY = 5000
const PRECAST_EVERY = 360_000

/**
 * Connects a room to its screen: events of the host application, the back key, the focus, timers, mount and
 * unmount.
 */
export const useLiveRoom = <S extends RoomState>(room: LiveRoom<S>): void => {
  useListenToHost('MessageEvent', ({ data }) => room.netMsgListener({ cmdStr: data }))
  useListenToHost('receiveMessage', room.chat.receive)
  useListenToHost('userJoinChatroom', room.chat.userJoined)
  useListenToHost('beKickedReason', kick => room.kicked(kick))
  useBackKey(() => room.pressBack())
  useFocus(
    () => room.setCovered(false),
    () => room.setCovered(true),
  )
  useStayAwake()
  useEveryInView(COUNT_EVERY, room.figures.countViewers)
  useEveryInView(PRECAST_EVERY, room.figures.loadPrecast)
  useMount(() => room.open())
  useUnmount(() => room.close())
  // The keyboard does not turn with the room, and would cover the field.
  useEffect(() => {
    const opening = Keyboard.addListener(
      'keyboardDidShow',
      () => room.state.stage.isTurned && room.turnUpright(),
    )
    return () => opening.remove()
  }, [room])
}
