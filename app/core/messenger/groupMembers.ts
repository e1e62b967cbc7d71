/** Who is in a group, under which name and picture. */
import { isLost } from '../answer'
import { groupCalls } from '../calls/groups'
import { staffVersion, wholeStaff } from '../cards/wholeStaff'
import { DOMAIN } from '../config'
import { ImGroupType } from '../groups/groupRights'
import { service } from '../service'
import { d, load, save } from '../state'
import type { GroupMember, ImGroup } from '../types/groups'
import { wholePages } from '../wholeList'

const api = service(groupCalls)

export type MemberCache = Record<string, GroupMember>

const ofUser = (groupId: string) => `${groupId}${DOMAIN}${d.user?.id}`

/** What a group shows of a partner. His whole card takes ten times the room, and the partner list keeps it already. */
export const memberOf = ({
  userId,
  id,
  name,
  nickname,
  headimg,
  merchantCode,
  merchantName,
}: GroupMember): GroupMember => ({ userId, id, name, nickname, headimg, merchantCode, merchantName })

/** Without repeated members: the first record of each stays. */
export const deteleObject = <T extends { userId: string }>(members: T[]): T[] => {
  const seen = new Set<string>()
  return members.filter(({ userId }) => !seen.has(String(userId)) && seen.add(String(userId)))
}

/** The records of those whose ids are listed. */
export const getGroupMemberInfoList = <T extends { userId: string }>(records: T[], ids: string[]): T[] => {
  const wanted = new Set(ids.map(String))
  return deteleObject(records).filter(({ userId }) => wanted.has(String(userId)))
}

/** False for a member of whom the platform has answered only the id. */
export const isNamed = ({ name, nickname }: GroupMember): boolean => Boolean(name || nickname)

/** Takes new and changed members into the cache and keeps it. Those who left stay, for their old messages. */
export const groupMemberDatasCache = (
  cache: MemberCache | null | undefined,
  groupId: string,
  members: GroupMember[],
): MemberCache | null => {
  if (!members.length) return cache ?? null
  const merged = { ...cache }
  for (const member of members.filter(isNamed)) {
    const known = merged[member.userId]
    const isChanged = !known || known.name !== member.name || known.headimg !== member.headimg
    if (member.userId && isChanged) merged[member.userId] = member
  }
  save(`groupMemberDataCache${ofUser(groupId)}`, merged)
  return merged
}

/** The members of a group as the phone has kept them. */
export const loadGroupMemberDataCache = async (groupId: string) => ({
  cache: (await load(`groupMemberDataCache${ofUser(groupId)}`)) ?? {},
  members: (await load(`groupMembersDataList${ofUser(groupId)}`)) ?? [],
})

/** Deletes the kept members of a group that has been dissolved. */
export const forgetGroupMembers = (groupId: string): Promise<boolean> =>
  save(`groupMembersDataList${ofUser(groupId)}`, null)

/** An enterprise's staff can be long, so the kept list serves until the platform has a newer version. */
const loadStaff = async (groupId: string, merchantCode: string, fresh: boolean): Promise<GroupMember[]> => {
  const versionKey = `clerkListgroupId${groupId}merchantCode${merchantCode}` as const
  const [kept, keptVersion, version] = await Promise.all([
    load(`groupId${groupId}`),
    load(versionKey),
    staffVersion(merchantCode),
  ])
  const isUpToDate = keptVersion != null && !(version.success && version.data > keptVersion)
  if (kept?.length && isUpToDate && !fresh) return kept
  let cards = await wholeStaff(merchantCode)
  // Somebody has joined after others had begun to read it.
  if (version.success && version.data > cards.version) cards = await wholeStaff(merchantCode)
  if (!cards.success) return kept ?? []
  const staff = cards.data.map(memberOf)
  const failed = await save(`groupId${groupId}`, staff)
  if (version.success && !failed) await save(versionKey, version.data)
  return staff
}

const loadRecords = async (
  { groupId, type, merchantCode }: ImGroup,
  fresh: boolean,
): Promise<GroupMember[] | null> => {
  if (type === ImGroupType.partners) {
    const { success, data } = await api.HuanXinImGroupMembersList(groupId)
    if (!success) return (await load(`groupId${groupId}`)) ?? []
    const partners = data.map(member => ({ ...member, name: member.nickname }))
    await save(`groupId${groupId}`, partners)
    return partners
  }
  const [page, staff] = await Promise.all([
    wholePages(index => api.getMultipleGroupsGroupUserPage({ index, limit: 10_000, groupId })),
    type === ImGroupType.enterprise && merchantCode ? loadStaff(groupId, merchantCode, fresh) : [],
  ])
  if (isLost(page) && !staff.length) return null
  return [...(page.success ? page.data : []), ...staff]
}

/** The members of a group of any type; null when they cannot be had. `fresh` distrusts the kept staff. */
export const loadGroupMembers = async (
  group: ImGroup,
  { fresh = false } = {},
): Promise<GroupMember[] | null> => {
  const keptKey = `groupMembersDataList${ofUser(group.groupId)}` as const
  const [ids, records] = await Promise.all([
    api.HuanXinImGroupMembers(group.groupId),
    loadRecords(group, fresh),
  ])
  if (!ids.success || !records) return null
  const members = getGroupMemberInfoList([...records, ...ids.data.map(userId => ({ userId }))], ids.data)
  save(keptKey, members)
  return members
}
