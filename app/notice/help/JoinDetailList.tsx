import { Page } from '../../component/layout/Page'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import type { HelpQuestion, HelpRole } from './calls'
import { HelpQuestionRowDivided, openQuestion } from './HelpQuestionRow'
import { helpPage } from './helpCenterApi'

export interface JoinDetailListParams {
  title?: string
  role?: HelpRole
  /** The code and the id of the type. */
  code: string
  item?: string
  /** Takes the tapped question in place of its detail. */
  itemOnPress?: (question: HelpQuestion) => void
}

interface State {
  paging: Paging<HelpQuestion>
}

/** The questions of one type. */
export default class JoinDetailList extends BaseScreen<JoinDetailListParams, State> {
  state: State = { paging: begin() }

  private pager = new Pager<HelpQuestion>(
    async index => {
      const { role = 0, code = null } = this.params
      // A failed page says nothing: the footer offers it again.
      const answer = await helpPage('data', { index, limit: 100, role, pCode: code }, () => {})
      return answer.success ? loadedOf(answer) : null
    },
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
  }

  private choose = (question: HelpQuestion) => {
    const { itemOnPress, role = 0 } = this.params
    if (!itemOnPress) return openQuestion(question, role)
    itemOnPress(question)
    this.exitView()
  }

  renderContentView() {
    return (
      <Page title={this.params.title || '更多同类问题'} back={this.getBackView()} scroll={false}>
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          renderItem={question => <HelpQuestionRowDivided data={question} onPress={this.choose} />}
        />
      </Page>
    )
  }
}
