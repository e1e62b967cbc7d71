import type { ChatEntry } from '../../app/core/calls/userData'
import type { ImUser } from '../../app/core/types/card'
import type { GroupMember } from '../../app/core/types/groups'
import { cards } from '../cards/cards'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { enterpriseOwnedBy } from '../enterprises/enterprises'
import { people } from '../people/people'
import { groups, type StoredGroup } from './store'

/** A person as his partners in chats see him. */
export const contactOf = (world: World, userId = ''): ImUser => {
  const person = people(world).get(userId) ?? refuse('用户不存在')
  const { nickname, headimg, code } = person.user
  const {
    code: merchantCode = '',
    name = '',
    merchantType = '',
    phone = '',
  } = enterpriseOwnedBy(world, userId) ?? {}
  const merchantPhone = [phone, SECOND_PHONES[merchantCode]].filter(Boolean).join()
  return { userId, nickname, headimg, code, merchantCode, merchantName: name, merchantType, merchantPhone }
}

/** Service lines that enterprises offer in chats beside their own number. */
const SECOND_PHONES: Record<string, string> = { M1001: '0571-88880001' }

/** A member with his card of the group's enterprise, where he has one. */
export const memberOf = (world: World, group: StoredGroup, userId: string): GroupMember => {
  const { nickname, headimg, merchantCode, merchantName } = contactOf(world, userId)
  const card = [...cards(world).values()].find(
    one => one.userId === userId && one.status === 1 && one.merchantCode === group.merchantCode,
  )
  if (!card) return { userId, name: nickname, nickname, headimg, merchantCode, merchantName }
  const { id, name, company } = card
  return {
    id,
    userId,
    name,
    nickname: name,
    headimg: card.headimg,
    merchantCode: card.merchantCode,
    merchantName: company,
  }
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
