import { Page } from '../../component/layout/Page'
import { MemberScreen } from './MemberScreen'

/** One promoter under the user. */
export default class MinePromoterPromoter extends MemberScreen {
  renderContentView() {
    return (
      <Page back={this.getBackView()} title="推广员详情" scroll={false}>
        {this.renderMember(this.params.data ?? {})}
        {this.renderEnterprises()}
      </Page>
    )
  }
}
