import { myCardCalls } from '../../app/core/calls/myCards'
import { answers } from '../core/answers'
import { pageFromZero } from '../core/paging'
import { cardsOf, selectCards } from './mine'
import { staffOf } from './staff'

export const myCardEndpoints = answers(myCardCalls, {
  getClerkMineListByFilter({ filter, pageIndex, pageSize, ...query }, { world, user }) {
    const found = selectCards(cardsOf(world, user), { tagCode: filter, ...query })
    return pageSize ? pageFromZero(found, { pageIndex, limit: pageSize }).list : found
  },

  clerk_user_count: ({ merchantCode }, { world }) => staffOf(world, merchantCode).length,
})
