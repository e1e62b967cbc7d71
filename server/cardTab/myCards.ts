import { clerkListCalls } from '../../app/pages/mainClerk/calls'
import { TEMPORARY } from '../cards/cards'
import { cardsOf, industriesOf, selectCards } from '../cards/mine'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { sliceOf } from '../core/paging'

export const clerkListEndpoints = answers(clerkListCalls, {
  pageClerkMineListByFilter(query, { world, user }) {
    const others = cardsOf(world, user).filter(card => card.merchantCode !== query.mineMerchantCode)
    return sliceOf(selectCards(others, query), query)
  },

  getMineClerk: ({ merchantCode }, { world, user }) =>
    cardsOf(world, user).find(card => card.merchantCode === merchantCode) ?? {},

  getClerkTagCodeList: (_, { world, user }) => industriesOf(cardsOf(world, user)),

  getSearchString: ({ keyWord }, { world, user }) =>
    cardsOf(world, user)
      .filter(card => says(keyWord, card.name, card.merchantName))
      .map(({ name, merchantName }) => ({ name, merchantName })),

  clerk_user_mine_count: (_, { world, user }) =>
    cardsOf(world, user).filter(card => card.merchantCode !== TEMPORARY).length,
})
