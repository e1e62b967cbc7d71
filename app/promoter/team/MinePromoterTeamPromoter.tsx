import { Page } from '../../component/layout/Page'
import { GatedScreen } from '../../shell/GatedScreen'
import { PeopleList } from './PeopleList'

/** The people directly under a person, or under the signed-in user. */
export default class MinePromoterTeamPromoter extends GatedScreen<{ userId?: string }> {
  renderContentView() {
    return (
      <Page back={this.getBackView()} title="旗下推广员" scroll={false}>
        <PeopleList userId={this.params.userId} />
      </Page>
    )
  }
}
