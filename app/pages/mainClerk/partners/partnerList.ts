import { groupCalls, groupManageCalls } from '../../../core/calls/groups'
import { keepPartners, keptPartners } from '../../../core/cards/partnerCache'
import { ImGroupJoinMode } from '../../../core/groups/groupRights'
import { service } from '../../../core/service'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { wholeList, wholePages } from '../../../core/wholeList'
import type { Loaded } from '../../../large_list/paging'
import { allRowsOf, api, ofThisUser } from '../api'

const groupApi = service({ ...groupCalls, ...groupManageCalls })

const EVERYBODY = 100_000

/** Somebody has joined or left, or a card or role has changed. */
export const STAFF_CHANGES = [
  'MerchantClerkAccept',
  'MerchantClerkEdit',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'updateClerkRole',
] as const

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

/**
 * Adds those partners to the user's enterprise group who were never in it, unless card holders have to ask for that.
 * Whoever else is missing has left, or was removed.
 */
export const completeGroup = async (partners: readonly ClerkCard[]): Promise<void> => {
  const { groupId, merchantCode } = partners.find(card => card.groupId) ?? {}
  if (!groupId || !merchantCode) return
  const members = await groupApi.HuanXinImGroupMembers(groupId)
  if (!members.success) return
  const present = new Set([...members.data, d.user?.id])
  const valid = partners.filter(card => card.status === 1).map(card => card.userId)
  const missing = new Set(valid.filter(userId => !present.has(userId)))
  if (!missing.size) return
  const group = await groupApi.HuanXinImGroupInfo(groupId)
  if (!group.success || group.data.verify === ImGroupJoinMode.onRequest) return
  const query = { limit: 10_000, merchantCode, groupId, userId: d.user?.id, condition: 'never' } as const
  const newcomers = await wholePages(index => groupApi.getMultipleGroupsClerkPage({ ...query, index }))
  if (!newcomers.success) return
  const added = newcomers.data.map(card => card.userId).filter(userId => missing.has(userId))
  if (added.length) await groupApi.ImGroupAddmember(groupId, JSON.stringify(added))
}
