/** The ways from cards and enterprises into chat groups, and from a chat to a card. */

import { cardCalls } from '../calls/cards'
import { groupCalls } from '../calls/groups'
import { emit } from '../events'
import { foundGroup } from '../groups/founding'
import { ImGroupType } from '../groups/groupRights'
import { openView } from '../routing/open'
import { withSign } from '../routing/slowOpening'
import { startOpening } from '../routing/startOpening'
import { touchRouterWechat } from '../routing/wechatRoute'
import { service } from '../service'
import { isCurrent, sessionNumber } from '../session'
import { d, load, save } from '../state'
import { toast } from '../toast'
import type { ClerkCard } from '../types/card'
import type { ImGroup } from '../types/groups'
import { messageBody, readEnvelope } from './envelope'
import { sendaMessage } from './messages'

const api = service(groupCalls)
const { clerk_info } = service(cardCalls)

export type GroupEntryResult<Card> =
  | { type: 'loading' | 'successful' }
  | { type: 'list'; list: ImGroup[] }
  | { type: 'create' | 'apply'; item: Card }
  | { type: 'failure'; ToastShow: string }

/** Opens a group's chat. `MerchantData` is the card or the enterprise from which the user comes. */
export const pushGroupPage = async (group: ImGroup, MerchantData?: object): Promise<void> => {
  const checkListArr = (await load(`groupId${group.groupId}`)) ?? []
  openView('IMGroupChatPage', { data: group, MerchantData, checkListArr })
}

const fetchSharedGroups = async (owner: string, userId: string) => {
  const session = sessionNumber()
  const answer = await api.getMultipleGroupsUserInGroupList({ owner, userId })
  if (answer.success && isCurrent(session)) {
    await save('groupListOwners', [...new Set([...((await load('groupListOwners')) ?? []), owner])])
    await save(`groupUserInGroupList${owner}`, answer.data ?? [])
  }
  return answer
}

/** Enters the group of a card's enterprise, or tells the caller what is left to do. Flag 0: the viewer may create it. */
export const pushGroupCard = async <Card extends { merchantUserId?: string | null }>(
  creationFlag: number,
  card: Card,
  callback?: (result: GroupEntryResult<Card>) => void,
): Promise<void> => {
  const owner = card.merchantUserId
  if (!owner || !d.user) return
  const userId = d.user.id
  const isWanted = startOpening(`group ${owner}`)
  let list = (await load(`groupUserInGroupList${owner}`)) ?? []
  if (list.length) fetchSharedGroups(owner, userId)
  else {
    callback?.({ type: 'loading' })
    const { success, message, data } = await fetchSharedGroups(owner, userId)
    if (!success) {
      toast(message)
      return callback?.({ type: 'failure', ToastShow: message })
    }
    callback?.({ type: 'successful' })
    if (!isWanted()) return
    list = data ?? []
  }
  if (list.length === 1) return pushGroupPage(list[0], card)
  callback?.(
    list.length ? { type: 'list', list } : { type: creationFlag === 0 ? 'create' : 'apply', item: card },
  )
}

/** Founds an enterprise's group. Answers its id, or null after telling why not. */
export const createGroupMerchants = async (
  groupname: string,
  merchantCode: string,
): Promise<string | null> => {
  if (!d.user || !groupname || !merchantCode) return null
  const group = { name: groupname, type: ImGroupType.enterprise, merchantCode }
  return foundGroup(group, { heading: true })
}

/** Dissolves the user's own enterprise group, if he has one. */
export const dissolutionChatting = async (): Promise<void> => {
  if (!d.user) return
  const userId = d.user.id
  const answer = await api.huanXinImGroupJoinedgroups(userId)
  const own =
    answer.success &&
    answer.data?.findLast(({ type, owner }) => type === ImGroupType.enterprise && owner === userId)
  if (own && (await api.ImGroupDelete(own.groupId)).success) emit('GroupCreatedSuccessfully')
}

/** Sends the notice that welcomes new members. Answers the sent message as JSON text, with its id, or null. */
export const joinTheGroupChat = async (
  { groupId }: { groupId: string },
  text: string,
): Promise<string | null> => {
  const envelope = readEnvelope(messageBody({ type: 'joinGroup', text, groupId }).text)
  const sent = await sendaMessage(JSON.stringify(envelope), groupId, 1)
  return sent ? JSON.stringify({ ...envelope, messageId: sent.messageId }) : null
}

/** Loads a card that is to be opened. Null when the user has gone on meanwhile, or after a toast. */
const loadCard = async (id: string, what: 'card' | 'code'): Promise<ClerkCard | null> => {
  const isWanted = startOpening(`${what} ${id}`)
  const { success, data } = await withSign(clerk_info(id), isWanted)
  if (!isWanted(success)) return null
  if (success && data && data !== '-1') return data
  toast(data === '-1' ? '该名片已删除' : '获取名片数据失败')
  return null
}

/** Opens the card of a message's sender. */
export const personalBusinessCardDetails = async (
  sender?: { cardId?: string; id?: string; userId?: string } | null,
): Promise<void> => {
  const id = sender?.cardId || sender?.id
  const card = id && (await loadCard(id, 'card'))
  if (card) touchRouterWechat(card.merchantCode, 'clerk', { ...sender, ...card })
}

/**
 * Opens the code of a card that somebody has sent. The card is loaded, because its sender can write another phone
 * number into the message.
 */
export const openCardCode = async (id: string): Promise<void> => {
  const data = id && (await loadCard(id, 'code'))
  if (data) openView('MerchantClerkQrcode', { data })
}
