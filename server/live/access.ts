import { WRONG_PASSWORD } from '../../app/liveplay/calls'
import type { Context } from '../core/context'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findLiving } from '../enterprises/enterprises'
import { findRoom, type StoredRoom } from './rooms'

/** Who wants into a room. Guests are told apart by the address from which they come. */
export interface Visitor {
  userId?: string
  address?: string
}

const nameOf = ({ userId, address }: Visitor) => userId ?? `guest ${address}`

/** The messenger takes no password, so a signed-in person who has given the right one is remembered. */
export const isAdmitted = ({ isPrivate, owner, internals }: StoredRoom, userId?: string): boolean =>
  !isPrivate || userId === owner || (userId !== undefined && internals.admitted.has(userId))

/** Judges every password that comes from outside: a way past it would allow guesses without end. */
export const admits = (world: World, room: StoredRoom, visitor: Visitor, password?: string): boolean => {
  const { tries, admitted } = room.internals
  const name = nameOf(visitor)
  if (isAdmitted(room, visitor.userId)) return true
  if (!password || tries.isLocked(world, name)) return false
  if (password !== room.password) {
    tries.countWrong(world, name, password)
    return false
  }
  tries.forget(name)
  if (visitor.userId) admitted.add(visitor.userId)
  return true
}

const visitorOf = ({ visitor, request }: Context): Visitor => ({
  userId: visitor?.id,
  address: request.socket?.remoteAddress,
})

export const mayEnter = (context: Context, room: StoredRoom, password?: string): boolean =>
  admits(context.world, room, visitorOf(context), password)

export const refusePassword = (context: Context, room: StoredRoom): never =>
  room.internals.tries.isLocked(context.world, nameOf(visitorOf(context)))
    ? refuse('密码错误次数过多，请3小时后再试', 'chatroom.password.locked')
    : refuse('密码错误，请重新输入', WRONG_PASSWORD)

/** The room, for somebody who may watch it. */
export const enteredRoom = (context: Context, id?: string, password?: string): StoredRoom => {
  const room = findRoom(context.world, id)
  return mayEnter(context, room, password) ? room : refusePassword(context, room)
}

/** The room, for its owner. */
export const ownRoom = ({ world, user }: Context, id?: string): StoredRoom => {
  const room = findRoom(world, id)
  findLiving(world, room.merchantCode)
  return room.owner === user.id ? room : refuse('只有主播可以操作', 'permission.denied')
}
