import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { PeopleList } from './PeopleList'

/** The people directly under a person, or under the signed-in user. */
export default gated(function MinePromoterTeamPromoter({ userId }: { userId?: string }) {
  return (
    <Page back title="旗下推广员" scroll={false}>
      <PeopleList userId={userId} />
    </Page>
  )
})
