import { myCardCalls } from '../../app/core/calls/myCards'
import { answers } from '../core/answers'
import { says } from '../core/filters'
import { showRows } from '../core/paging'
import { livingCards, showCard } from './cards'
import { staffOf } from './staff'

export const myCardEndpoints = answers(myCardCalls, {
  getClerkMineListByFilter({ filter }, { world, user }) {
    const own = livingCards(world).filter(
      card => card.userId === user.id && says(filter, card.name, card.company),
    )
    return showRows(own, card => showCard(world, card, user))
  },

  clerk_user_count: ({ merchantCode }, { world }) => staffOf(world, merchantCode).length,
})
