import { CategoryTwoPanePicker } from '../../../../component/industry/CategoryTwoPanePicker'
import { Page } from '../../../../component/layout/Page'
import { catalogueCalls } from '../../../../core/calls/catalogue'
import { merchantCalls } from '../../../../core/calls/merchants'
import { service } from '../../../../core/service'
import { d, save } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import type { Tag } from '../../../../core/types/basics'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { offeredIndustries } from './offeredIndustries'

const { taskTagMerchantList } = service(catalogueCalls)
const { merchantInfo } = service(merchantCalls)

export interface IndustryEditParams {
  select?: (industry: Tag) => void
  /** The current industry, or its group. */
  tagCode?: string
  /** Offers every group, whatever the current industry is. */
  isShowTagCode?: boolean
}

interface State {
  status: 'content' | 'loading'
  groups: Tag[]
}

/** The choice of another industry, within the group of the enterprise's current one. */
export default class MerchantIndustryEdit extends BaseScreen<IndustryEditParams, State> {
  state: State = { status: 'content', groups: [] }

  async componentDidMount() {
    const { tagCode } = this.params
    if (!d.tagMerchantList) return this.loadTree()
    if (tagCode || !d.user) return this.offer(tagCode)
    const answer = await this.latest(merchantInfo(d.user.merchantCode ?? ''))
    if (answer?.success) this.offer(answer.data.tagCode)
  }

  private async loadTree() {
    this.setState({ status: 'loading' })
    const answer = await this.latest(taskTagMerchantList())
    if (!answer) return
    this.setState({ status: 'content' })
    if (!answer.success) return toast('获取分类列表失败！')
    await save('tagMerchantList', answer.data)
    this.offer(this.params.tagCode)
  }

  private offer(tagCode?: string) {
    this.setState({
      groups: offeredIndustries(d.tagMerchantList?.subs ?? [], tagCode, this.params.isShowTagCode),
    })
  }

  private choose = (industry: Tag) => {
    if (!this.params.select) return
    this.params.select(industry)
    this.exitView()
  }

  renderContentView() {
    return (
      <Page title="经营行业" back={this.getBackView()} status={this.state.status} scroll={false}>
        <CategoryTwoPanePicker data={{ subs: this.state.groups }} onPress={this.choose} />
      </Page>
    )
  }
}
