import { groupCalls, groupManageCalls } from '../../../core/calls/groups'
import { keepPartners, keptPartners } from '../../../core/cards/partnerCache'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { wholeList } from '../../../core/wholeList'
import type { Loaded } from '../../../large_list/paging'
import { allRowsOf, api, ofThisUser } from '../api'

const groupApi = service({ ...groupCalls, ImGroupAddmember: groupManageCalls.ImGroupAddmember })

const EVERYBODY = 100_000

/** The valid partners of an enterprise. Without a filter the cached list serves until the platform has a newer one. */
export const loadPartners = async (
  merchantCode: string,
  filter: string,
): Promise<Loaded<ClerkCard> | null> => {
  const ask = () => ofThisUser(wholeList(skip => api.im_clerk_list(skip, EVERYBODY, filter, merchantCode)))
  if (filter) return ask().then(answer => answer && allRowsOf(answer))
  const [kept, current] = await Promise.all([
    keptPartners(merchantCode),
    groupApi.redis_version(`cache:version:clerk:merber:${merchantCode}`),
  ])
  const version = current.success ? current.data : null
  if (kept.list && kept.version != null && version !== null && version <= kept.version)
    return { rows: kept.list, last: true }
  const answer = await ask()
  if (answer?.success) keepPartners(merchantCode, answer.data, version)
  return answer && allRowsOf(answer)
}

/** Adds those partners to the user's enterprise group who are missing there. */
export const completeGroup = async (partners: readonly ClerkCard[]): Promise<void> => {
  const groupId = partners.find(card => card.groupId)?.groupId
  if (!groupId) return
  const members = await groupApi.HuanXinImGroupMembers(groupId)
  if (!members.success) return
  const present = new Set([...members.data, d.user?.id])
  const missing = partners
    .filter(card => card.status === 1 && !present.has(card.userId))
    .map(card => card.userId)
  if (missing.length) await groupApi.ImGroupAddmember(groupId, JSON.stringify(missing))
}
