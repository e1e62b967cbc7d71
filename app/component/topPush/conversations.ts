import { load, save } from '../../core/state'
import type { BannerItem } from './topPushData'

let lastShown: Record<string, number> = {}

export const initIMData = async (): Promise<void> => {
  const kept = await load('ImUnReadTopPush')
  if (kept && typeof kept === 'object') lastShown = { ...kept, ...lastShown }
}

/** Whether a conversation has a message that was not announced yet; from now on it counts as announced. */
export const imNotAgain = ({ userId, timestamp }: BannerItem): boolean => {
  const key = `${userId}Im`
  if (!userId || !timestamp || timestamp <= lastShown[key]) return false
  lastShown = { ...lastShown, [key]: timestamp }
  save('ImUnReadTopPush', lastShown)
  return true
}

/** The conversations of a list that have something new, as banner items. A single one must have a type. */
export const newConversations = (list: BannerItem[]): BannerItem[] =>
  list
    .filter(record => (list.length > 1 || record.type !== undefined) && imNotAgain(record))
    .map(record => ({ ...record, mqType: record.type === 0 ? 'im_single' : 'im_group' }))
