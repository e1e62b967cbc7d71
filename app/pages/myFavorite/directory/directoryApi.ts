import { catalogueCalls } from '../../../core/calls/catalogue'
import { directoryCalls } from '../../../core/calls/directory'
import { service } from '../../../core/service'
import { save } from '../../../core/state'
import type { Tag } from '../../../core/types/basics'

export const directoryApi = service(directoryCalls)
export const { taskTagList, taskTagMerchantList } = service(catalogueCalls)

/** Asks for the industry tree and keeps it. Answers its main industries, or null when it cannot be had. */
export const fetchIndustryTree = async (): Promise<Tag[] | null> => {
  const answer = await taskTagMerchantList()
  if (!answer.success || !answer.data) return null
  await save('tagMerchantList', answer.data)
  return answer.data.subs ?? []
}
