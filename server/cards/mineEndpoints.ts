import { myCardCalls } from '../../app/core/calls/myCards'
import { answers } from '../core/answers'
import { pageFromZero } from '../core/paging'
import { validCardsAt } from './cards'
import { cardsOf, selectCards } from './mine'

export const myCardEndpoints = answers(myCardCalls, {
  getClerkMineListByFilter({ filter, pageIndex, pageSize, ...query }, { world, user }) {
    const found = selectCards(cardsOf(world, user), { tagCode: filter, ...query })
    return pageSize ? pageFromZero(found, { pageIndex, limit: pageSize }).list : found
  },

  clerk_user_count: ({ merchantCode }, { world }) => validCardsAt(world, merchantCode).length,
})
