import { load, save } from '../state'
import { configureStore } from '../store'
import { queue } from '../utils/queue'
import { keptHistoryKey } from './keptKeys'

/** Several notices may arrive together, and each changes the same lists. */
const inOrder = queue()

/**
 * Removes a recalled message from the histories that the chats of groups have kept on the phone. The groups are those
 * of the store's sessions, because the messaging service may no longer list a conversation that has become empty.
 */
export const forgetKeptMessage = (messageId: string): Promise<void> =>
  inOrder(async () => {
    for (const { userId, type } of configureStore().getState().ImSessionReducer) {
      if (!type) continue
      const key = keptHistoryKey(userId)
      const kept = (await load(key)) ?? []
      const left = kept.filter(one => one.messageId !== messageId)
      if (left.length < kept.length) await save(key, left)
    }
  })
