import { Page } from '../../component/layout/Page'
import { ask } from '../../core/dialog'
import { useListen } from '../../core/hooks/lifetime'
import { service } from '../../core/service'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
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

const renderRecord = (record: FeedbackRecord) => <FeedbackRecordRow data={record} onPress={showFeedback} />

/** The list of feedback that the user has sent. */
export default function FeedbackList() {
  const { pager, paging } = usePager(async page => loadedOf(await feedbackPage(page)))
  useListen('feedbackReply', () => pager.reload())
  return (
    <Page title="我的反馈" back scroll={false}>
      <PagerList pager={pager} paging={paging} renderItem={renderRecord} emptyText="还没有提交过反馈" />
    </Page>
  )
}
