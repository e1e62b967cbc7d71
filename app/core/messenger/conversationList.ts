import { imNative } from '../native/im'
import type { ImConversation } from '../types/im'

/** The conversations with people and groups, the newest first; null when they cannot be had. */
export const getTheSessionList = async (
  callback?: (list: ImConversation[]) => void,
): Promise<ImConversation[] | null> => {
  const all = await new Promise<ImConversation[] | null>(done =>
    imNative.imGetAllConversations(done, () => done(null)),
  )
  const list = all?.filter(({ type }) => Number(type) !== -1) ?? null
  if (list) callback?.(list)
  return list
}
