import { Page } from '../../component/layout/Page'
import { GatedScreen } from '../../shell/GatedScreen'
import { PeopleList } from './PeopleList'

/** The agents directly under a person, or under the signed-in user. */
export default class MinePromoterTeamPartner extends GatedScreen<{ userId?: string }> {
  renderContentView() {
    return (
      <Page back={this.getBackView()} title="旗下代理" scroll={false}>
        <PeopleList userId={this.params.userId} partner={1} />
      </Page>
    )
  }
}
