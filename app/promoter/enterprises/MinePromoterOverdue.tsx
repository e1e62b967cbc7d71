import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { loadedRows } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { promoterApi } from '../promoterApi'
import type { PromotedMerchant } from '../types'
import { EnterpriseRows } from './EnterpriseRows'
import { LIMIT } from './useEnterpriseList'

/** The user's enterprises whose period has ended. */
export default gated(function MinePromoterOverdue() {
  const pages = usePager<PromotedMerchant>(async page =>
    loadedRows(await promoterApi.biz_promoter_relation_user_overdue_list((page - 1) * LIMIT, LIMIT), LIMIT),
  )
  return (
    <Page back title="过期企业管理" scroll={false}>
      <EnterpriseRows {...pages} roomAbove={12} emptyText="没有过期的企业" />
    </Page>
  )
})
