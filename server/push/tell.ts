import { APP_NAME } from '../../app/core/appConstants'
import type { World } from '../core/world'
import { compose, type MessageOptions } from '../messages/compose'
import { addMessage, categoriesOf, messageStore, mutedCategories } from '../messages/store'

const push = (world: World, userId: string, type: string, data: object | null) =>
  world.line.push(userId, { type: 'notification', extras: { type, data } })

/**
 * The one way for a feature to tell a person something. `kind` is the type of the push that his devices get.
 * A kind of `messages/kinds.ts` also makes a message, a count and a banner, unless he has switched it off.
 */
export const tell = (
  world: World,
  userId: string,
  kind: string,
  payload: object | null = {},
  options?: MessageOptions,
): void => {
  push(world, userId, kind, payload)
  const composed = compose(world, kind, payload, options)
  if (!composed) return
  const { message, fields } = composed
  if (categoriesOf(message).some(category => mutedCategories(world, userId).has(category))) return

  addMessage(world, { ...message, userId, isRead: 0, createdTime: world.now() })
  const { type, title, content } = message
  const banner = {
    type,
    _patch: String(messageStore(world).lastId),
    ...fields,
    name: fields.merchantName ?? APP_NAME,
    headimg: fields.merchantHeadimg,
    // A visit brings its own name and picture.
    ...fields.data,
    mqType: type,
    title,
    content,
  }
  world.line.command(userId, JSON.stringify({ banner }))
  // Without a payload the client asks for its counters.
  push(world, userId, 'msgTips', null)
}
