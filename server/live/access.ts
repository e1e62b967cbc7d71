import { WRONG_PASSWORD } from '../../app/liveplay/calls'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import { findRoom, type StoredRoom } from './rooms'

export const opensRoom = (room: StoredRoom, password?: string): boolean =>
  !room.isPrivate || password === room.password

/** The messenger takes no password, so a signed-in person who has given the right one is remembered. */
export const mayEnter = (room: StoredRoom, userId?: string, password?: string): boolean => {
  const { admitted } = room.internals
  if (!userId) return opensRoom(room, password)
  if (room.isPrivate && opensRoom(room, password)) admitted.add(userId)
  return !room.isPrivate || userId === room.owner || admitted.has(userId)
}

export const refusePassword = (): never => refuse('密码错误，请重新输入', WRONG_PASSWORD)

/** The room, for somebody who may watch it. */
export const enteredRoom = ({ world, visitor }: Context, id?: string, password?: string): StoredRoom => {
  const room = findRoom(world, id)
  return mayEnter(room, visitor?.id, password) ? room : refusePassword()
}

/** The room, for its owner. */
export const ownRoom = ({ world, user }: Context, id?: string): StoredRoom => {
  const room = findRoom(world, id)
  return room.owner === user.id ? room : refuse('只有主播可以操作', 'permission.denied')
}
