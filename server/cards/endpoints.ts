import { cardCalls } from '../../app/core/calls/cards'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { sliceOf } from '../core/paging'
import { refuse } from '../core/refusal'
import { cards, livingCard, livingCards, type StoredCard, showCard, TEMPORARY, validCardsAt } from './cards'
import { roleIn } from './staff'

const DELETED = '-1'
const named = (filter: string | undefined) => (card: StoredCard) => says(filter, card.name, card.position)

export const cardEndpoints = answers(cardCalls, {
  clerk_info({ id = '' }, { world, visitor }) {
    const stored = cards(world).get(id)
    const card = stored?.isVoid ? stored : livingCard(world, id)
    return card ? showCard(world, card, visitor) : DELETED
  },

  get_clerk_mine_info({ merchantCode }, { world, user }) {
    const card = livingCards(world).find(one => one.userId === user.id && one.merchantCode === merchantCode)
    return card ? showCard(world, card, user) : null
  },

  clerk_mine_list({ skip, limit, filter }, { world, user }) {
    const own = livingCards(world)
      .filter(card => card.userId === user.id)
      .filter(named(filter))
    return sliceOf(own, { skip, limit }).map(card => showCard(world, card, user))
  },

  clerk_apply_check_status: ({ merchantCode, userId }, { world }) => roleIn(world, merchantCode, userId),

  merchantClerkGetClerkInfo({ userId, merchantCode }, { world, visitor }) {
    const card = livingCards(world).find(one => one.userId === userId && one.merchantCode === merchantCode)
    return showCard(world, card ?? refuse('名片不存在', 'clerk.unknown'), visitor)
  },

  im_clerk_list({ skip, limit, filter, merchantCode }, { world, visitor }) {
    // Temporary cards belong to no enterprise, so their holders are no colleagues.
    const staff = merchantCode === TEMPORARY ? [] : validCardsAt(world, merchantCode)
    return sliceOf(staff.filter(named(filter)), { skip, limit }).map(card => showCard(world, card, visitor))
  },
})
