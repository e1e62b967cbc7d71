import { Page } from '../../../component/layout/Page'
import { PagedRows } from '../../list/PagedRows'
import { AgencyApplyItem } from '../agency/AgencyApplyItem'
import { useLessonPages } from './useLessonPages'

export default function AgencyApplyListSample() {
  const pages = useLessonPages()
  return (
    <Page title="申请列表" back scroll={false}>
      <PagedRows {...pages} renderItem={() => <AgencyApplyItem state="ApplyList" />} />
    </Page>
  )
}
