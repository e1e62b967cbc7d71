import { useState } from 'react'
import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { TopTabBar, tabsOf } from '../../../component/tabs/TopTabBar'
import { toast } from '../../../core/toast'
import { format } from '../../../core/utils/dates'
import { PagerList } from '../../../large_list/PagerList'
import { RULED_FOOTER } from '../../../large_list/PagingFooter'
import { quietPage } from '../../../large_list/paging'
import { usePager } from '../../../large_list/usePager'
import { EMPTY_LIST, ownStoreCode } from '../../lists'
import { companyCustomerApi } from '../api'
import { listLook } from '../listLook'
import { ProfileInfo } from '../ProfileInfo'
import type { CompanyClient, LinkedPartner } from '../types'
import { toggleBinding } from './binding'
import { ClientGoodsTab } from './ClientGoodsTab'
import { CopartnerBindRow } from './CopartnerBindRow'

const TABS = tabsOf(['关联合伙人', '关联商品'])

/** One customer of the enterprise. The partners stay loaded; the goods start anew whenever their tab is chosen. */
export default function ClientDetailByCompany({ item }: { item: CompanyClient }) {
  const customerCode = item.code
  const [tab, setTab] = useState(0)
  const { pager, paging } = usePager<LinkedPartner>(async pageIndex => {
    const query = { storeCode: ownStoreCode(), customerCode, pageIndex, pageLimit: 10 }
    const answer = await companyCustomerApi.getPartnerByCustomer(query)
    if (answer.success && !answer.data) toast('请稍后再试!')
    return quietPage(answer)
  })
  const renderPartner = (partner: LinkedPartner) => (
    <View style={listLook.line}>
      <CopartnerBindRow partner={partner} onToggle={() => toggleBinding(pager, customerCode, partner)} />
    </View>
  )
  return (
    <Page title="客户详情" back scroll={false}>
      <ProfileInfo {...item} note={item.createdTime ? format(item.createdTime, 'YYYY年MM月DD日') : ''} />
      <View style={listLook.panel}>
        <TopTabBar tabs={TABS} selected={tab} onSelect={setTab} />
        {tab === 0 ? (
          <PagerList
            pager={pager}
            paging={paging}
            emptyText={EMPTY_LIST}
            footerTexts={RULED_FOOTER}
            renderItem={renderPartner}
          />
        ) : (
          <ClientGoodsTab customerCode={customerCode} />
        )}
      </View>
    </Page>
  )
}
