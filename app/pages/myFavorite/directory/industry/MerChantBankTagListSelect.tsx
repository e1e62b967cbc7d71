import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { colors } from '../../../../component/theme'
import { ROOT_TAG } from '../../../../core/appConstants'
import { d } from '../../../../core/state'
import type { Tag } from '../../../../core/types/basics'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { fetchIndustryTree, taskTagList } from '../directoryApi'
import { IndustryGrid } from './IndustryGrid'

export interface TagSelectParams {
  /** Makes the screen a picker. */
  onPress?: (tag: Tag) => void
  /** Which tree it shows; by default the industries. */
  tagParams?: { rootCode: string; mainStoreCode?: string }
}

/** The top categories of a tree: to pick one, or to list its enterprises. */
export default class MerChantBankTagListSelect extends BaseScreen<TagSelectParams, { list: Tag[] }> {
  state = { list: [] as Tag[] }

  async componentDidMount() {
    d.tagMerchantList = null
    const list = await this.latest(this.fetchTags())
    if (list) this.setState({ list })
  }

  private async fetchTags() {
    const { tagParams } = this.params
    if (tagParams?.rootCode === ROOT_TAG) return fetchIndustryTree()
    const answer = await taskTagList(tagParams ?? {})
    return answer.success ? answer.data.subs : null
  }

  private choose = (tag: Tag) => {
    const { onPress } = this.params
    if (!onPress) return this.openView('MerchantTagList', { tag })
    onPress(tag)
    this.exitView()
  }

  renderContentView() {
    return (
      <Page
        title="企业分类选择"
        back={this.getBackView()}
        backgroundColor={colors.surface}
        contentStyle={{ paddingBottom: w1(50) }}
      >
        <IndustryGrid tags={this.state.list} onPress={this.choose} />
      </Page>
    )
  }
}
