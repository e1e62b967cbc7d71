import { guessCalls } from '../../app/core/calls/orders'
import { isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import { listIn } from '../core/received'
import { showListed } from '../directory/query'
import { enterprises } from '../enterprises/enterprises'
import { openRooms } from '../live/rooms'

/** What somebody who has just bought may like next. */
export const guessEndpoints = answers(guessCalls, {
  guessMerchants({ size, tagCodes }, context) {
    const tags = listIn(tagCodes) ?? []
    const open = [...enterprises(context.world).values()].filter(one => one.status === 1 && !one.hidden)
    const fitting = open.filter(({ tagCode }) => tags.some(tag => isWithin(tagCode, tag)))
    return (fitting.length ? fitting : open)
      .sort((one, other) => other.hot - one.hot)
      .slice(0, Number(size))
      .map(one => showListed(context, one))
  },
  guessChatRooms: ({ size }, { world }) => openRooms(world).slice(0, Number(size)),
})
