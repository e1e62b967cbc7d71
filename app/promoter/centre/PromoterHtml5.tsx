import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { WebFrame } from '../../component/web/WebFrame'
import { LEARNING_PAGES } from '../../core/config'
import { d } from '../../core/state'
import { BaseScreen } from '../../shell/BaseScreen'
import { ExpandTeamButton } from './ExpandTeamButton'

/** The platform's page on how promoters earn. */
export default class PromoterHtml5 extends BaseScreen<{ relationAble?: boolean }> {
  renderContentView() {
    return (
      <Page back={this.getBackView()} title="汀岚玩法" scroll={false} backgroundColor={colors.surface}>
        <WebFrame url={`${LEARNING_PAGES}/myIncome?userId=${d.user?.id ?? ''}`} />
        {this.params.relationAble && <ExpandTeamButton />}
      </Page>
    )
  }
}
