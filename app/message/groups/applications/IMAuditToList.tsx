import { Page } from '../../../component/layout/Page'
import { usePager } from '../../../large_list/usePager'
import { applicationPages, GroupApplyList, PROCESSED } from './GroupApplyList'

/** The applications that were accepted or refused. */
export default function IMAuditToList({ merchantCode = '' }: { merchantCode?: string }) {
  return (
    <Page back title="已处理的申请" scroll={false}>
      <GroupApplyList {...usePager(applicationPages(merchantCode, PROCESSED))} />
    </Page>
  )
}
