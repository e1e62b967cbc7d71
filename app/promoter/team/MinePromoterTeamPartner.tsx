import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { PeopleList } from './PeopleList'

/** The agents directly under a person, or under the signed-in user. */
export default gated(function MinePromoterTeamPartner({ userId }: { userId?: string }) {
  return (
    <Page back title="旗下代理" scroll={false}>
      <PeopleList userId={userId} partner={1} />
    </Page>
  )
})
