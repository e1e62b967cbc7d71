import { APP_NAME } from '../../app/core/appConstants'
import type { World } from '../core/world'
import { compose, type MessageOptions } from '../messages/compose'
import { addMessage, categoriesOf, messageStore, mutedCategories } from '../messages/store'

const push = (world: World, userId: string, type: string, data: object | null) =>
  world.line.push(userId, { type: 'notification', extras: { type, data } })

/**
 * The one way for a feature to tell a person something. `kind` is the type of the push that his devices get.
 * A kind of `messages/kinds.ts` also makes a message, a count and a banner. If he has switched it off, only the push
 * goes out, marked as silent: his devices need it to renew what they show.
 */
export const tell = (
  world: World,
  userId: string,
  kind: string,
  payload: object | null = {},
  options?: MessageOptions,
): void => {
  const composed = compose(world, kind, payload, options)
  const muted = mutedCategories(world, userId)
  const isSilent = composed && categoriesOf(composed.message).some(category => muted.has(category))
  push(world, userId, kind, isSilent ? { ...payload, isSilent } : payload)
  if (!composed) return
  // An application waits for him all the same.
  if (isSilent) return void push(world, userId, 'msgTips', null)
  const { message, fields } = composed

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
