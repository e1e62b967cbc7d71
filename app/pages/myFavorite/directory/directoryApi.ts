import { catalogueCalls } from '../../../core/calls/catalogue'
import { directoryCalls } from '../../../core/calls/directory'
import { service } from '../../../core/service'
import { save } from '../../../core/state'
import type { Tag } from '../../../core/types/basics'

export const directoryApi = service(directoryCalls)
export const { taskTagList, taskTagMerchantList } = service(catalogueCalls)

/** Asks for the industry tree and keeps it. Answers its main industries, or null after a failure. */
export const fetchIndustryTree = async (): Promise<Tag[] | null> => {
  const { success, data } = await taskTagMerchantList()
  if (!success) return null
  if (data) await save('tagMerchantList', data)
  return data?.subs ?? []
}
