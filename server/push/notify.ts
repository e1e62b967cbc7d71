import type { OrderPush } from '../../app/core/types/pushes'
import type { World } from '../core/world'

/** Tells a user's devices of something, as the push service would: a type and its data. */
export const notify = (world: World, userId: string, type: string, data: unknown): number =>
  world.line.push(userId, { type: 'notification', extras: { type, data } })

/** Tells a party of an order what happened to it. */
export const notifyOrder = (world: World, userId: string, push: Omit<OrderPush, '_patch'>): number => {
  const data = {
    ...push,
    msgType: 'msg.type.order',
    _patch: `${push.orderCode}:${push.operation}:${world.now()}`,
  }
  return notify(world, userId, push.operation ?? 'finish', data)
}
