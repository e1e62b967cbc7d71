import { useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { useListen } from '../../core/hooks/lifetime'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ProductAgent } from '../../core/types/agency'
import type { GoodsEvent } from '../../core/types/goods'
import { AGENCY_NOTICES } from '../../core/types/pushes'
import { type ActingParams, actingCode, isReadyToSell } from '../acting'
import { BottomButtons } from '../list/BottomButtons'
import { ManagedList, type ManagedListHandle, type RowHost } from '../list/ManagedList'
import { type ListQuery, PAGE_SIZE } from '../list/ManagedRows'
import type { StatusTab } from '../list/StatusTabRow'
import { goodsRowHeight } from '../row/GoodsRow'
import { goodsNotes } from '../row/rowFacts'
import { useEnterprise } from '../useEnterprise'
import { AgentApplicationItem } from './AgentApplicationItem'
import { AgentGoodsItem } from './AgentGoodsItem'

const calls = service({ ...agencyCalls, ...goodsCalls })

type Row = GoodsEvent | ProductAgent

interface Tab extends StatusTab {
  /** JSON text of the statuses of the goods, or of the agency records where the tab lists applications. */
  statuses: string
  listsApplications?: boolean
}

const APPLICATIONS = { listsApplications: true, hasNoOtherChip: true }

const TABS: Tab[] = [
  { name: '售卖中', statuses: '[1]', counter: 'onShelfEventCount' },
  { name: '待发布', statuses: '[2]', counter: 'waitingReleaseEventCount', ...APPLICATIONS },
  { name: '待审核', statuses: '[1]', counter: 'waitingEventCount', ...APPLICATIONS },
  { name: '已下架', statuses: '[2,4,5]', counter: 'offShelfByAgentEventCount' },
]

const PUSHES = [
  ...AGENCY_NOTICES,
  'closeProduct',
  'disableProduct',
  'updateProductInfo',
  'updateProductPrice',
] as const
const RELOAD_EVENTS = [
  'ActivityEditSuccess',
  'ActivityNewSuccess',
  'exitAgentGoodSuccess',
  'GroupForAgency',
] as const

export interface AgentGoodsParams extends ActingParams {
  /** The name of the tab that shows first. */
  firstTab?: string
}

const heightOf = (row: Row, tab: Tab) =>
  goodsRowHeight(
    tab.listsApplications ? 0 : goodsNotes(row as GoodsEvent, true).length,
    Boolean(row.product?.store),
  )

/** The goods that an enterprise sells as an agent, and its applications that have not become goods yet. */
export default function PageAgentGoods(params: AgentGoodsParams) {
  const { showTitle, permissionCode, permissionData, firstTab } = params
  const [storeCode] = useState(() => actingCode(params))
  const [merchantData, loadEnterprise] = useEnterprise(storeCode)
  const list = useRef<ManagedListHandle>(null)

  const reload = () => {
    messageReq()
    list.current?.reload()
  }
  useListen(RELOAD_EVENTS, reload)
  // What was published as goods is on sale now. Whoever has more to publish goes on with the next one.
  useListen('agentGoodEditeSuccess', () => list.current?.followOnlyRow(0))
  useListen(PUSHES, () => {
    messageReq()
    list.current?.follow()
  })

  const applicationQuery = ({ statuses }: Tab) => ({
    agentCode: storeCode,
    statuses,
    productStatuses: '[1,2,4]',
    self: 0,
  })

  const categoryQuery = ({ statuses }: Tab) => ({
    storeCode,
    countEvent: 1,
    excludeEmpty: 1,
    statuses,
    sourceType: 'agent',
  })

  const loadPage = async ({ tab, categoryCode, keyword }: ListQuery<Tab>, pageIndex: number) => {
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, keyword }
    const { success, data } = await (tab.listsApplications
      ? calls.productAgentMyPage({
          ...page,
          ...applicationQuery(tab),
          tagCodes: categoryCode ? JSON.stringify([categoryCode]) : null,
        })
      : calls.eventStorePage({
          ...page,
          statuses: tab.statuses,
          userId: permissionData?.userId ?? d.user?.id,
          storeCode,
          sortType: 'store',
          sourceType: 'agent',
          productStoreCodeExc: storeCode,
          categoryCode,
        }))
    return success ? (data.list as Row[]) : null
  }

  const loadCategories = async (tab: Tab) => {
    if (!storeCode) return null
    if (tab.listsApplications) {
      const tags = await calls.eventType_agentTagListget(applicationQuery(tab))
      return tags.success ? tags.data : null
    }
    const { success, data } = await calls.eventType_eventTypeListget(categoryQuery(tab))
    return success ? (data.typeList ?? []) : null
  }

  const pickerParams = (tab: Tab) => ({
    merchantCode: storeCode,
    bShowNoneCategory: !tab.listsApplications,
    eventTypeParams: {
      ...categoryQuery(tab),
      ...(tab.listsApplications && { agentCode: storeCode, awaitStatuses: tab.statuses }),
    },
  })

  const enterTab = async ({ counter }: Tab) => {
    if (counter !== 'waitingReleaseEventCount') return
    const { success, message } = await calls.updateIsDraftReaded({ storeCode })
    if (success) messageReq()
    else console.warn(`marking accepted agencies as seen: ${message}`)
  }

  const openPlaza = () => {
    if (isReadyToSell(merchantData, loadEnterprise)) openView('GroupCommanderSourcePlaza', { permissionCode })
  }

  const renderRow = (row: Row, tab: Tab, host: RowHost) =>
    tab.listsApplications ? (
      <AgentApplicationItem data={row as ProductAgent} acting={params} />
    ) : (
      <AgentGoodsItem data={row as GoodsEvent} host={{ ...host, reload }} />
    )

  return (
    <Page
      {...(showTitle && { title: '代理商品', back: true })}
      header={<UpdateCountBanner count={d.msgCenter_unread_agentSellPriceChangeCount} />}
      scroll={false}
      foot={<BottomButtons buttons={[{ label: '前往企业货源广场', onPress: openPlaza }]} />}
    >
      <ManagedList<Row, Tab>
        ref={list}
        tabs={TABS}
        showsCounts={!permissionCode}
        first={Math.max(
          0,
          TABS.findIndex(({ name }) => name === firstTab),
        )}
        onTab={enterTab}
        onPull={loadEnterprise}
        loadPage={loadPage}
        loadCategories={loadCategories}
        pickerParams={pickerParams}
        heightOf={heightOf}
        renderRow={renderRow}
      />
    </Page>
  )
}
