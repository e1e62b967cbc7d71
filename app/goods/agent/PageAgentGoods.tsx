import { createRef } from 'react'
import { Page } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { agencyCalls } from '../../core/calls/agency'
import { goodsCalls } from '../../core/calls/goods'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { service } from '../../core/service'
import { d } from '../../core/state'
import type { ProductAgent } from '../../core/types/agency'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'
import { type ActingParams, actingCode, followEnterprise, isReadyToSell } from '../acting'
import { BottomButtons } from '../list/BottomButtons'
import { type ListQuery, ManagedList, PAGE_SIZE, type RowHost } from '../list/ManagedList'
import type { StatusTab } from '../list/StatusTabRow'
import { goodsRowHeight } from '../row/GoodsRow'
import { goodsNotes } from '../row/rowFacts'
import { AgentApplicationItem } from './AgentApplicationItem'
import { AgentGoodsItem } from './AgentGoodsItem'

const calls = service({ ...agencyCalls, ...goodsCalls })

type Row = GoodsEvent | ProductAgent

interface Tab extends StatusTab {
  /** Of goods, or of agency records where the tab lists applications. */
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

const RELOAD_EVENTS = [
  'ActivityEditSuccess',
  'ActivityNewSuccess',
  'agentGoodEditeSuccess',
  'exitAgentGoodSuccess',
  'GroupForAgency',
  'productAgentAccepted',
] as const

const heightOf = (row: Row, tab: Tab) =>
  goodsRowHeight(
    tab.listsApplications ? 0 : goodsNotes(row as GoodsEvent, true).length,
    Boolean(row.product?.store),
  )

/** The goods that an enterprise sells as an agent, and its applications that have not become goods yet. */
export default class PageAgentGoods extends BaseScreen<ActingParams> {
  private storeCode = actingCode(this.params)
  private merchantData: Enterprise | null = null
  private list = createRef<ManagedList<Row, Tab>>()

  componentDidMount() {
    followEnterprise(this, this.storeCode, record => {
      this.merchantData = record
    })
    for (const event of RELOAD_EVENTS) this.listen(event, this.reload)
  }

  private reload = () => {
    messageReq()
    this.list.current?.reload()
  }

  private applicationQuery = ({ statuses }: Tab) => ({
    agentCode: this.storeCode,
    statuses,
    productStatuses: '[1,2,4]',
    self: 0,
  })

  private categoryQuery = ({ statuses }: Tab) => ({
    storeCode: this.storeCode,
    countEvent: 1,
    excludeEmpty: 1,
    statuses,
    sourceType: 'agent',
  })

  private loadPage = async ({ tab, categoryCode, keyword }: ListQuery<Tab>, pageIndex: number) => {
    const { storeCode } = this
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, keyword }
    const { success, data } = await (tab.listsApplications
      ? calls.productAgentMyPage({
          ...page,
          ...this.applicationQuery(tab),
          tagCodes: categoryCode ? JSON.stringify([categoryCode]) : null,
        })
      : calls.eventStorePage({
          ...page,
          statuses: tab.statuses,
          userId: this.params.permissionData?.userId ?? d.user?.id,
          storeCode,
          sortType: 'store',
          sourceType: 'agent',
          productStoreCodeExc: storeCode,
          categoryCode,
        }))
    return success ? (data.list as Row[]) : null
  }

  private loadCategories = async (tab: Tab) => {
    if (!this.storeCode) return null
    if (tab.listsApplications) {
      const tags = await calls.eventType_agentTagListget(this.applicationQuery(tab))
      return tags.success ? tags.data : null
    }
    const { success, data } = await calls.eventType_eventTypeListget(this.categoryQuery(tab))
    return success ? data.typeList : null
  }

  private pickerParams = (tab: Tab) => ({
    merchantCode: this.storeCode,
    bShowNoneCategory: !tab.listsApplications,
    eventTypeParams: {
      ...this.categoryQuery(tab),
      ...(tab.listsApplications && { agentCode: this.storeCode, awaitStatuses: tab.statuses }),
    },
  })

  private enterTab = async ({ counter }: Tab) => {
    if (counter !== 'waitingReleaseEventCount') return
    const { success, message } = await calls.updateIsDraftReaded({ storeCode: this.storeCode })
    if (success) messageReq()
    else console.warn(`marking accepted agencies as seen: ${message}`)
  }

  private openPlaza = () => {
    if (isReadyToSell(this.merchantData))
      this.openView('GroupCommanderSourcePlaza', { permissionCode: this.params.permissionCode })
  }

  private renderRow = (row: Row, tab: Tab, host: RowHost) =>
    tab.listsApplications ? (
      <AgentApplicationItem data={row as ProductAgent} acting={this.params} />
    ) : (
      <AgentGoodsItem data={row as GoodsEvent} host={{ ...host, reload: this.reload }} />
    )

  renderContentView() {
    const { showTitle, permissionCode } = this.params
    return (
      <Page
        {...(showTitle && { title: '代理商品', back: this.getBackView() })}
        header={<UpdateCountBanner count={d.msgCenter_unread_agentSellPriceChangeCount} />}
        scroll={false}
        foot={<BottomButtons buttons={[{ label: '前往企业货源广场', onPress: this.openPlaza }]} />}
      >
        <ManagedList
          ref={this.list}
          tabs={TABS}
          showsCounts={!permissionCode}
          onTab={this.enterTab}
          loadPage={this.loadPage}
          loadCategories={this.loadCategories}
          pickerParams={this.pickerParams}
          heightOf={heightOf}
          renderRow={this.renderRow}
        />
      </Page>
    )
  }
}
