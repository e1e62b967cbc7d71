import { catalogueCalls } from '../core/calls/catalogue'
import { service } from '../core/service'
import { d, save } from '../core/state'
import type { Tag } from '../core/types/basics'

const { taskTagMerchantList } = service({ taskTagMerchantList: catalogueCalls.taskTagMerchantList })

/** The first level of the industry tree, without public affairs. */
const inTree = (tree?: { subs?: Tag[] } | null): Tag[] =>
  (tree?.subs ?? []).filter(({ code }) => code !== 'official')

export const knownIndustries = (): Tag[] => inTree(d.tagMerchantList)

/** Asks for the tree and keeps it; answers null after a failure. */
export const fetchIndustries = async (): Promise<Tag[] | null> => {
  const { success, data } = await taskTagMerchantList()
  if (!success) return null
  if (data) await save('tagMerchantList', data)
  return inTree(data)
}
