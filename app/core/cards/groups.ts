import { isLost } from '../answer'
import { groupCalls } from '../calls/groups'
import { myCardCalls } from '../calls/myCards'
import { enterpriseGroupOf, foundGroup } from '../groups/founding'
import { ImGroupJoinMode, ImGroupType } from '../groups/groupRights'
import { leaveGroup } from '../im'
import {
  hasIMPermission,
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../merchantTypes'
import { openView } from '../routing/open'
import { withSign } from '../routing/slowOpening'
import { startOpening } from '../routing/startOpening'
import { service } from '../service'
import { d, save } from '../state'
import { storage } from '../storage'
import { toast } from '../toast'
import type { ClerkCard } from '../types/card'
import type { ImGroup } from '../types/groups'
import { AlertDialog } from '../utils/alerts'
import { jsonParse } from '../utils/json'

const {
  HuanXinImGroupInfo,
  ImGroupAddmembedr,
  huanXinImGroupJoinedgroups,
  postMultipleGroupsMerchantGroupApplyAdd,
} = service(groupCalls)
const { getClerkMineListByFilter } = service(myCardCalls)

interface Enterprise extends Partial<Pick<ClerkCard, 'merchantCode' | 'clerkId'>> {
  groupId?: string
  merchantName?: string
  name?: string
  merchantBgUrls?: string[]
}

/** What the chat screen gets beside the group. */
interface Visit {
  enterprise: Enterprise
  images?: string[]
  callback?: () => void
  history?: any[]
  /** The user still waits for the chat. */
  isWanted: () => boolean
}

const OWN = 0
const MAY_CREATE = [MERCHANT_STATUS_AUDIT, MERCHANT_STATUS_PASTDUE, MERCHANT_STATUS_PSAA]

const openChat = async (group: ImGroup, visit: Visit) => {
  const { enterprise, images, callback, history = [] } = visit
  const members = jsonParse(await storage.get(`groupId${group.groupId}`))
  if (!visit.isWanted()) return
  openView('IMGroupChatPage', {
    data: group,
    MerchantData: enterprise,
    imageArr: images,
    checkListArr: members ?? [],
    messageHistory: history,
    onSessionChange: callback,
  })
}

const whyShut = (message: string) => (message === '无此群信息!' ? '该群已解散，请刷新后重试！' : message)

/** One creation at a time: a second tap must not make a second group. */
let creating = false

const createGroup = async ({ enterprise, callback, isWanted }: Visit) => {
  if (!hasIMPermission(d.user?.merchantType)) return toast('当前企业角色暂无权限创建企业群')
  if (!MAY_CREATE.includes(Number(d.user?.merchantTypeStatus))) return toast('您还未入驻，无法创建企业群')
  const name = enterprise.merchantName || enterprise.name || '我的企业群'
  const groupId = await foundGroup({
    name,
    type: ImGroupType.enterprise,
    headimg: enterprise.merchantBgUrls?.[0],
  })
  if (!groupId) return
  await save('mainGroupId', groupId)
  if (!isWanted()) return toast('创建群成功')
  openView('IMGroupChatPage', {
    data: { groupId, name },
    MerchantData: enterprise,
    onSessionChange: callback,
  })
}

const openOwnGroup = async (visit: Visit) => {
  if (visit.enterprise.groupId) {
    const answer = await HuanXinImGroupInfo(visit.enterprise.groupId)
    return answer.success ? openChat(answer.data, visit) : toast(whyShut(answer.message))
  }
  if (creating) return
  creating = true
  try {
    await createGroup(visit)
  } finally {
    creating = false
  }
}

/** Applies for the group with one of the user's own cards, if possible of the same enterprise. */
const applyForGroup = async (merchantCode: string, clerkId: string) => {
  const mine = await getClerkMineListByFilter({ filter: null })
  // Without them, the application would name somebody else's card.
  if (!mine.success) return toast(mine.message)
  const own = mine.data ?? []
  const card = own.find(one => one.merchantCode === merchantCode) ?? own[0]
  const { success, message } = await postMultipleGroupsMerchantGroupApplyAdd({
    merchantCode,
    clerkId: card?.id ?? clerkId,
  })
  toast(success ? '申请成功' : message)
}

/** Offers to apply for the group of a card's enterprise. */
export const offerApplication = ({ merchantCode = '', clerkId = '' }: Partial<ClerkCard>): void =>
  AlertDialog('温馨提示', '您还未入群，申请加入群！', () => applyForGroup(merchantCode, clerkId))

const isMember = (group: ImGroup) => Boolean(d.user && group.affiliations?.includes(d.user.id))

const openOtherGroup = async (visit: Visit) => {
  const { groupId } = visit.enterprise
  if (!groupId) return toast('该企业暂无企业群')
  const answer = await HuanXinImGroupInfo(groupId)
  if (!answer.success) return toast(whyShut(answer.message))
  if (!d.user || !answer.data.affiliations?.length) return
  if (isMember(answer.data)) return openChat(answer.data, visit)
  // Whoever has taken his tap back does not come into the group.
  if (!visit.isWanted()) return
  const joined = await ImGroupAddmembedr(groupId, d.user.id)
  if (!joined.success) {
    if (answer.data.verify !== ImGroupJoinMode.onRequest || isLost(joined)) return toast('入群失败')
    if (visit.isWanted()) offerApplication(visit.enterprise)
    return
  }
  const again = await HuanXinImGroupInfo(groupId)
  if (again.success && isMember(again.data)) openChat(again.data, visit)
}

/** Enters the group chat of an enterprise; the own one (kind 0) is created when there is none yet. */
export const businessCardGroup = async (
  kind: number,
  enterprise?: Enterprise | null,
  images?: string[],
  callback?: () => void,
  history?: any[],
): Promise<void> => {
  if (!enterprise) return
  const isWanted = startOpening(enterprise.groupId ?? enterprise.merchantCode)
  const visit = { enterprise, images, callback, history, isWanted }
  await withSign(kind === OWN ? openOwnGroup(visit) : openOtherGroup(visit), isWanted)
}

/** Adds somebody to the signed-in user's own enterprise group, when it is open to joining. */
export const queryThereEnterpriseGroup = async (userId: string): Promise<void> => {
  if (!d.user) return
  const answer = await huanXinImGroupJoinedgroups(d.user.id)
  if (!answer.success) return
  const own = enterpriseGroupOf(answer.data, d.user?.id)
  if (own?.verify !== 0) return
  const added = await ImGroupAddmembedr(own.groupId, userId)
  toast(added.success ? '加入群成功' : '入群失败')
}

/** Takes the user out of an enterprise's group after his card there was deleted. */
export const leaveGroupManager = (groupId?: string | null): void => {
  if (groupId) leaveGroup(groupId)
}
