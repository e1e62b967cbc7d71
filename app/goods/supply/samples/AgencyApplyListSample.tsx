import { Page } from '../../../component/layout/Page'
import { PagedRows } from '../../list/PagedRows'
import { AgencyApplyItem } from '../agency/AgencyApplyItem'
import { LessonPagedSample } from './LessonPagedSample'

export default class AgencyApplyListSample extends LessonPagedSample {
  renderContentView() {
    return (
      <Page title="申请列表" back={this.getBackView()} scroll={false}>
        <PagedRows pager={this.pager} renderItem={() => <AgencyApplyItem state="ApplyList" />} />
      </Page>
    )
  }
}
