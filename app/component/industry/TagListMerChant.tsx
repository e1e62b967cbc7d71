import { catalogueCalls } from '../../core/calls/catalogue'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import type { Tag } from '../../core/types/basics'
import { BaseScreen } from '../../shell/BaseScreen'
import { Page } from '../layout/Page'
import { CategoryTwoPanePicker } from './CategoryTwoPanePicker'

const { taskTagMerchantList } = service(catalogueCalls)

export interface IndustryParams {
  select?: (industry: Tag) => void
  bIsExitViewAfterSelect?: boolean
  /** Offers only public affairs; or everything else. */
  bOnlyOffice?: boolean
  bNotOffice?: boolean
  title?: string
}

/** The choice of an enterprise's industry. */
export default class TagListMerChant extends BaseScreen<IndustryParams, { mains: Tag[] | null }> {
  state = { mains: null as Tag[] | null }

  async componentDidMount() {
    const answer = await this.latest(taskTagMerchantList())
    if (!answer) return
    if (!answer.success) toast('获取分类列表失败！')
    this.setState({ mains: (answer.success && answer.data?.subs) || [] })
  }

  private choose = (industry: Tag) => {
    this.params.select?.(industry)
    if (this.params.bIsExitViewAfterSelect) this.exitView()
  }

  renderContentView() {
    const { title, bOnlyOffice, bNotOffice } = this.params
    const { mains } = this.state
    const subs = mains?.filter(({ code }) =>
      code === 'official' ? bOnlyOffice || !bNotOffice : !bOnlyOffice,
    )
    return (
      <Page
        title={title || '经营行业'}
        back={this.getBackView()}
        status={mains ? 'content' : 'loading'}
        scroll={false}
      >
        <CategoryTwoPanePicker data={{ subs }} onPress={this.choose} />
      </Page>
    )
  }
}
