import { userDataCalls } from '../calls/userData'
import { inPortions } from '../portions'
import { service } from '../service'
import { recordOf } from './envelope'

const { HuanXinImMsgChatlist } = service(userDataCalls)

/** The conversations to which a message belongs: type 0 is a person, 1 a group. */
const conversationsOf = (message: unknown) => {
  const { from, groupId, groupIds } = recordOf(message) ?? {}
  if (groupId) return [{ id: groupId, type: 1 }]
  if (from) return [{ id: from, type: 0 }]
  return Array.isArray(groupIds) ? groupIds.map(id => ({ id, type: 1 })) : []
}

/** The messenger itself stores conversations and people, so this cache keeps nothing. */
const keepNothing = (): void => {}

export const imSessionCache = {
  /** Asks the platform for the conversations of one received message, which is an envelope or its JSON text. */
  async messageAccept(message: unknown): Promise<void> {
    const conversations = conversationsOf(message)
    if (!conversations.length) return
    const answer = await inPortions(conversations, HuanXinImMsgChatlist)
    if (!answer.success) console.warn(`The conversation of a message could not be read: ${answer.message}`)
  },
  saveImSession: keepNothing,
  saveImUser: keepNothing,
  getConversations: keepNothing,
  saveConversation: keepNothing,
  saveConversations: keepNothing,
}
