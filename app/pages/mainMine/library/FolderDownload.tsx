import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { colors } from '../../../component/theme'
import { BaseScreen } from '../../../shell/BaseScreen'

const TABS = tabsOf(['正在上传', '正在下载'])

/** The transfers of the file library. Nothing starts one, so both lists are empty. */
export default class FolderDownload extends BaseScreen<object, { tab: number }> {
  state = { tab: 0 }

  renderContentView() {
    return (
      <Page
        back={this.getBackView()}
        title={
          <TopTabBar
            tabs={TABS}
            selected={this.state.tab}
            onSelect={tab => this.setState({ tab })}
            fontSize={18}
            style={{ width: w1(220) }}
          />
        }
        backgroundColor={colors.surface}
      />
    )
  }
}
