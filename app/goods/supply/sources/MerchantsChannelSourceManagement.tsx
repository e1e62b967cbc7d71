import { useRef, useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { UpdateCountBanner } from '../../../component/lists/UpdateCountBanner'
import { gated } from '../../../component/states/LoginGate'
import { PastDueRenewPrompt } from '../../../component/states/PastDueRenewPrompt'
import { agencyCalls } from '../../../core/calls/agency'
import { sourceCalls } from '../../../core/calls/sources'
import { promptForPublicTraffic } from '../../../core/enterpriseSettings'
import { useListen, useMount, useUnmount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { save } from '../../../core/state'
import type { Enterprise } from '../../../core/types/enterprise'
import { AGENCY_NOTICES } from '../../../core/types/pushes'
import type { SourceRecord } from '../../../core/types/source'
import { actingCode, actingRecord, isReadyToSell } from '../../acting'
import { BottomButtons } from '../../list/BottomButtons'
import { ManagedList, type ManagedListHandle } from '../../list/ManagedList'
import { type ListQuery, PAGE_SIZE } from '../../list/ManagedRows'
import type { StatusTab } from '../../list/StatusTabRow'
import { useEnterprise } from '../../useEnterprise'
import { SourceKindSheet } from './SourceKindSheet'
import { SUPPLY_ROW_HEIGHT, SupplyGoodsItem } from './SupplyGoodsItem'
import { categoryPicker, categoryQuery } from './sourceCategories'

const calls = service({ ...sourceCalls, ...agencyCalls })

export interface SourceManagementParams {
  merchantData?: Enterprise | null
  permissionCode?: string | null
  /** False lists the sources on the shelf only, to choose one for publishing. */
  isShowProductStatusMenus?: boolean
  /** Passed on to the publishing form; "代理" by default. */
  sendSourGoodType?: string
}

interface Tab extends StatusTab {
  statuses: string
  draft?: number
  hidden?: number
}

const TABS: Tab[] = [
  { name: '已发布', statuses: '[1]', counter: 'publishedProductCount' },
  { name: '已下架', statuses: '[2,4]', draft: 0, counter: 'offShelfProductCount' },
  { name: '未发布', statuses: '[2]', draft: 1, counter: 'unpublishedProductCount' },
  { name: '公开', statuses: '[1,2,4]', hidden: 0 },
  { name: '私密', statuses: '[1,2,4]', hidden: 1 },
]

const RELOAD_EVENTS = [
  'productUpdateAgent',
  'productAgentSuccess',
  'ActivityNewSuccess',
  'GroupForAgency',
] as const

/** The sources that a brand offers to agents. */
export default gated(function MerchantsChannelSourceManagement(params: SourceManagementParams) {
  const { permissionCode, sendSourGoodType = '代理', isShowProductStatusMenus: isManaging = true } = params
  const { latest } = useScreen()
  const storeCode = actingCode(params)
  const [merchantData, loadEnterprise] = useEnterprise(storeCode, params.merchantData)
  const [bannerText, setBannerText] = useState('')
  /** The step of the new-source popup that is shown. */
  const [popup, setPopup] = useState<'origin' | 'kind' | null>(null)
  const closePopup = () => setPopup(null)
  const list = useRef<ManagedListHandle>(null)

  const loadBanner = async () => {
    if (!isManaging || !storeCode) return
    const answer = await latest(calls.productAgentUnreadCount(storeCode))
    if (!answer?.success) return
    const { productCount, agentCount } = answer.data
    setBannerText(productCount && agentCount ? `您有${productCount}条货源${agentCount}个商家申请代理` : '')
  }

  const refresh = () => {
    loadBanner()
    loadEnterprise()
  }

  useMount(() => {
    promptForPublicTraffic('product')
    loadBanner()
  })
  useListen(RELOAD_EVENTS, () => {
    list.current?.reload()
    loadBanner()
  })
  useListen('ProductSourceNew', () => {
    list.current?.showNew()
    loadBanner()
  })
  useListen(AGENCY_NOTICES, () => {
    list.current?.follow()
    loadBanner()
  })
  useUnmount(() => {
    // Choosing a source to publish locks the deadline in the form. Leaving without publishing unlocks it for
    // the next form.
    if (!isManaging) save('ableEditeEndTime', true)
  })

  const loadPage = async (
    { tab: { statuses, draft, hidden }, ...filter }: ListQuery<Tab>,
    pageIndex: number,
  ) => {
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, storeCode, sourceTypes: '["agent"]' }
    const { success, data } = await calls.productStorePage({ ...page, statuses, draft, hidden, ...filter })
    messageReq()
    return success ? data.list : null
  }

  const loadCategories = async ({ statuses }: Tab) => {
    if (!storeCode) return null
    const { success, data } = await calls.eventType_productTypeListget(categoryQuery(storeCode, statuses, 1))
    return success ? (data.typeList ?? []) : null
  }

  const newSource = () => isReadyToSell(merchantData, loadEnterprise) && setPopup('origin')

  const chooseOrigin = (index: number) => {
    setPopup(index === 0 ? 'kind' : null)
    if (index === 1) openView('ProductSourceUpdateAgentList')
  }

  const openWarehouse = () => openView('WarehouseManage', { merchantData, permissionCode })

  return (
    <>
      <Page
        title="货源管理"
        back
        right={isManaging && <BarButton onPress={openWarehouse}>仓储</BarButton>}
        header={<UpdateCountBanner key={bannerText} content={bannerText} />}
        scroll={false}
        foot={<BottomButtons buttons={[isManaging && { label: '新建货源', onPress: newSource }]} />}
      >
        <ManagedList<SourceRecord, Tab>
          ref={list}
          tabs={TABS}
          hidesTabs={!isManaging}
          showsCounts={!permissionCode}
          keepsCategory
          onPull={refresh}
          loadPage={loadPage}
          loadCategories={loadCategories}
          pickerParams={() => categoryPicker(categoryQuery(storeCode, '[1,2,4]', 1))}
          heightOf={() => SUPPLY_ROW_HEIGHT}
          renderRow={(source, _, { menu, showLoading, reload }) => (
            <SupplyGoodsItem
              data={source}
              host={isManaging ? { menu, onStart: showLoading, onEnd: reload } : undefined}
              permissionCode={permissionCode}
              merchantData={merchantData ?? actingRecord(params)}
              sendSourGoodType={sendSourGoodType}
            />
          )}
        />
      </Page>
      <PastDueRenewPrompt merchantData={merchantData} />
      <BottomPopup visible={popup === 'origin'} onClose={closePopup}>
        <ActionSheet
          mText={permissionCode ? ['新增货源'] : ['新增货源', '从仓储选择']}
          timeOut={300}
          callback={chooseOrigin}
        />
      </BottomPopup>
      <SourceKindSheet
        visible={popup === 'kind'}
        onClose={closePopup}
        merchantData={merchantData}
        permissionCode={permissionCode}
        sourceTypes="agent"
      />
    </>
  )
})
