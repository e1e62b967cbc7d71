import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { d } from '../../core/state'
import { MemberEnterprises } from './MemberEnterprises'
import { MemberHeader } from './MemberHeader'
import { type MemberParams, useMember } from './useMember'

/** One promoter under the user. */
export default gated(function MinePromoterPromoter({ data }: MemberParams) {
  const { list, summary, reload } = useMember(data)
  return (
    <Page back title="推广员详情" scroll={false}>
      <MemberHeader member={data ?? {}} summary={summary} target={d.minYearCount} />
      <MemberEnterprises list={list} onRefresh={reload} />
    </Page>
  )
})
