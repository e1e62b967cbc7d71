import { Page } from '../../component/layout/Page'
import { ask } from '../../core/dialog'
import { service } from '../../core/service'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { begin, type Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { type FeedbackRecord, feedbackCalls } from './calls'
import { FeedbackRecordRow } from './FeedbackRecordRow'

const { feedbackPage } = service(feedbackCalls)

const showFeedback = ({ typeName, content, replyContent }: FeedbackRecord) =>
  ask({
    title: typeName,
    description: content,
    subDescription: replyContent ? `客服回复：${replyContent}` : '客服还没有回复',
    buttons: [{ label: '确定' }],
    onDismiss() {},
  })

interface State {
  paging: Paging<FeedbackRecord>
}

/** The feedback that the user has sent. */
export default class FeedbackList extends BaseScreen<object, State> {
  state: State = { paging: begin() }

  private pager = new Pager<FeedbackRecord>(
    async page => loadedOf(await feedbackPage(page)),
    paging => this.setState({ paging }),
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('feedbackReply', () => this.pager.refresh())
  }

  renderContentView() {
    return (
      <Page title="我的反馈" back={this.getBackView()} scroll={false}>
        <PagerList
          pager={this.pager}
          paging={this.state.paging}
          renderItem={record => <FeedbackRecordRow data={record} onPress={showFeedback} />}
          emptyText="还没有提交过反馈"
        />
      </Page>
    )
  }
}
