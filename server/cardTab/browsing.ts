import { browsingRecordCalls } from '../../app/pages/mainClerk/calls'
import { livingCard, livingCards, showCard } from '../cards/cards'
import { browsings, holds } from '../cards/holder'
import { answers } from '../core/answers'
import { isOf, sorted } from '../core/filters'
import { pageOf } from '../core/paging'
import { people } from '../people/people'
import { visits } from '../radar/visits'

export const browsingRecordEndpoints = answers(browsingRecordCalls, {
  getClerkCommunityList(paging, { world, user }) {
    const seen = browsings(world)
      .filter(one => one.userId === user.id)
      .flatMap(one => livingCard(world, one.clerkId) ?? [])
    return pageOf(seen, paging, card => ({
      ...showCard(world, card, user),
      focus: holds(world, user.id, card.id),
    })).list
  },

  getClerkCustomerList({ merchantCode, ...paging }, { world, user }) {
    const own = livingCards(world)
      .filter(card => card.userId === user.id && isOf(merchantCode, card.merchantCode))
      .map(card => card.id)
    const received = visits(world).filter(
      ({ kind, thingId, visitorId }) => kind === 'clerk' && own.includes(thingId) && visitorId !== user.id,
    )
    const visitorIds = new Set(
      sorted(received, visit => visit.lastTime, 'desc').map(visit => visit.visitorId),
    )
    return pageOf(
      [...visitorIds].flatMap(id => people(world).get(id)?.user ?? []),
      paging,
      ({ id, nickname, headimg }) => ({ id, customer: nickname, customerHeadimg: headimg }),
    )
  },
})
