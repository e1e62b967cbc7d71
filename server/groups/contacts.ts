import type { ChatEntry } from '../../app/core/calls/userData'
import { ImGroupType } from '../../app/core/groups/groupRights'
import type { ImUser } from '../../app/core/types/card'
import type { GroupMember } from '../../app/core/types/groups'
import { cards, VALID } from '../cards/cards'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import {
  enterpriseOwnedBy,
  enterprises,
  hasCheckedName,
  type StoredEnterprise,
} from '../enterprises/enterprises'
import { people } from '../people/people'
import { groups, type StoredGroup } from './store'

/** Its name in chats. */
const spokenNameOf = (shop: StoredEnterprise) => (hasCheckedName(shop) ? shop.name : '')

/** A person as his partners in chats see him. A phone number that his enterprise hides is shown in no chat. */
export const contactOf = (world: World, userId = ''): ImUser => {
  const person = people(world).get(userId) ?? refuse('用户不存在')
  const { nickname, headimg, code } = person.user
  const own = enterpriseOwnedBy(world, userId)
  const { code: merchantCode = '', merchantType = '', phone = '', hiddenPhone = 0 } = own ?? {}
  const merchantName = own ? spokenNameOf(own) : ''
  const merchantPhone = hiddenPhone ? '' : [phone, SECOND_PHONES[merchantCode]].filter(Boolean).join()
  return { userId, nickname, headimg, code, merchantCode, merchantName, merchantType, merchantPhone }
}

/** Service lines that enterprises offer in chats beside their own number. */
const SECOND_PHONES: Record<string, string> = { M1001: '0571-88880001' }

/** The card under which a member was added, else his card of the group's enterprise. Agents stand for their own. */
const cardIn = (world: World, { identities, merchantCode, type }: StoredGroup, userId: string) => {
  if (type === ImGroupType.agents) return undefined
  const own = [...cards(world).values()].filter(one => one.userId === userId && one.status === VALID)
  return (
    own.find(one => one.id === identities?.get(userId)?.cardId) ??
    own.find(one => one.merchantCode === merchantCode)
  )
}

/** A member with the name and portrait that he has chosen, else those of his card, else those of his account. */
export const memberOf = (
  world: World,
  group: StoredGroup,
  userId: string,
): GroupMember & { nickname: string; headimg: string } => {
  const account = contactOf(world, userId)
  const card = cardIn(world, group, userId)
  const { nickname, headimg } =
    group.identities?.get(userId)?.look ?? (card ? { nickname: card.name, headimg: card.headimg } : account)
  const shop = enterprises(world).get(card?.merchantCode ?? '')
  const { merchantCode, merchantName } = card
    ? { merchantCode: card.merchantCode, merchantName: shop ? spokenNameOf(shop) : card.company }
    : account
  return { id: card?.id, userId, name: nickname, nickname, headimg, merchantCode, merchantName }
}

interface Conversation {
  id: string
  /** 0 with a person, 1 in a group. */
  type: number
}

/** What lists of conversations show of the other sides; unknown ones are left out. */
export const chatEntries = (world: World, conversations: Partial<Conversation>[]): ChatEntry[] =>
  conversations.flatMap(({ id, type }): ChatEntry[] => {
    const key = String(id)
    if (type !== 1) return people(world).has(key) ? [contactOf(world, key)] : []
    const group = groups(world).get(key)
    return group
      ? [{ groupId: key, name: group.name, headimg: group.headimg, owner: group.owner, type: group.type }]
      : []
  })
