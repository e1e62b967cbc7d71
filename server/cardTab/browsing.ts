import { browsingRecordCalls } from '../../app/pages/mainClerk/calls'
import { livingCard, showCard } from '../cards/cards'
import { browsings, holds } from '../cards/holder'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'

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
})
