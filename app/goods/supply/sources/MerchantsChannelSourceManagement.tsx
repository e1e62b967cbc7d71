import { createRef } from 'react'
import { ActionSheet } from '../../../component/dialogs/ActionSheet'
import { BottomPopup } from '../../../component/dialogs/BottomPopup'
import { Page } from '../../../component/layout/Page'
import { UpdateCountBanner } from '../../../component/lists/UpdateCountBanner'
import { LoginGate } from '../../../component/states/LoginGate'
import { PastDueRenewPrompt } from '../../../component/states/PastDueRenewPrompt'
import { agencyCalls } from '../../../core/calls/agency'
import { sourceCalls } from '../../../core/calls/sources'
import { promptForPublicTraffic } from '../../../core/enterpriseSettings'
import { messageReq } from '../../../core/messageCenter/msgTipsCenter'
import { service } from '../../../core/service'
import { d, save } from '../../../core/state'
import type { Enterprise } from '../../../core/types/enterprise'
import type { SourceRecord } from '../../../core/types/source'
import { BaseScreen } from '../../../shell/BaseScreen'
import { actingCode, actingRecord, followEnterprise, isReadyToSell } from '../../acting'
import { BottomButtons } from '../../list/BottomButtons'
import { type ListQuery, ManagedList, PAGE_SIZE, type RowHost } from '../../list/ManagedList'
import type { StatusTab } from '../../list/StatusTabRow'
import { SourceKindSheet } from './SourceKindSheet'
import { SUPPLY_ROW_HEIGHT, SupplyGoodsItem } from './SupplyGoodsItem'
import { categoryPicker, categoryQuery } from './sourceCategories'

const calls = service({ ...sourceCalls, ...agencyCalls })

export interface SourceManagementParams {
  merchantData?: Enterprise | null
  permissionCode?: string | null
  /** False lists the sources on the shelf only, to choose one for publishing. */
  isShowProductStatusMenus?: boolean
  /** Handed to the publishing form; "代理" by default. */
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
  'ProductSourceNew',
  'productUpdateAgent',
  'productAgentSuccess',
  'newProductAgent',
  'ActivityNewSuccess',
  'GroupForAgency',
] as const

interface State {
  merchantData: Enterprise | null
  /** Which face of the new-source popup shows. */
  popup: 'origin' | 'kind' | null
  bannerText: string
}

/** The sources that a brand offers to agents. */
export default class MerchantsChannelSourceManagement extends BaseScreen<SourceManagementParams, State> {
  state: State = { merchantData: this.params.merchantData ?? null, popup: null, bannerText: '' }
  private isManaging = this.params.isShowProductStatusMenus !== false
  private list = createRef<ManagedList<SourceRecord, Tab>>()

  componentDidMount() {
    this.start()
    this.listen('onLoginSuccess', this.start)
    for (const event of RELOAD_EVENTS) this.listen(event, this.reload)
  }

  /** Whoever leaves without publishing must find the deadline of the next form open again. */
  componentWillUnmount() {
    if (!this.isManaging) save('ableEditeEndTime', true)
  }

  private get storeCode() {
    return actingCode(this.params)
  }

  private start = () => {
    if (!d.user) return
    followEnterprise(this, this.storeCode, merchantData => this.setState({ merchantData }))
    promptForPublicTraffic('product')
    this.loadBanner()
  }

  private reload = () => {
    this.list.current?.reload()
    this.loadBanner()
  }

  private async loadBanner() {
    if (!this.isManaging || !this.storeCode) return
    const answer = await this.latest(calls.productAgentUnreadCount(this.storeCode), 'banner')
    if (!answer?.success) return
    const { productCount, agentCount } = answer.data
    d.msgCenter_unread_agentProductCount = productCount
    d.msgCenter_unread_agentCount = agentCount
    this.setState({
      bannerText: productCount && agentCount ? `您有${productCount}条货源${agentCount}个商家申请代理` : '',
    })
  }

  private loadPage = async (
    { tab: { statuses, draft, hidden }, ...filter }: ListQuery<Tab>,
    pageIndex: number,
  ) => {
    const { storeCode } = this
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, storeCode, sourceTypes: '["agent"]' }
    const { success, data } = await calls.productStorePage({ ...page, statuses, draft, hidden, ...filter })
    messageReq()
    return success ? data.list : null
  }

  private loadCategories = async ({ statuses }: Tab) => {
    if (!this.storeCode) return null
    const { success, data } = await calls.eventType_productTypeListget(
      categoryQuery(this.storeCode, statuses, 1),
    )
    return success ? data.typeList : null
  }

  private newSource = () => isReadyToSell(this.state.merchantData) && this.setState({ popup: 'origin' })
  private closePopup = () => this.setState({ popup: null })

  private chooseOrigin = (index: number) => {
    this.setState({ popup: index === 0 ? 'kind' : null })
    if (index === 1) this.openView('ProductSourceUpdateAgentList')
  }

  private openWarehouse = () =>
    this.openView('WarehouseManage', {
      merchantData: this.state.merchantData,
      permissionCode: this.params.permissionCode,
    })

  private renderRow = (source: SourceRecord, _: Tab, { menu, showLoading, reload }: RowHost) => {
    const { permissionCode, sendSourGoodType = '代理' } = this.params
    return (
      <SupplyGoodsItem
        data={source}
        host={this.isManaging ? { menu, onStart: showLoading, onEnd: reload } : undefined}
        permissionCode={permissionCode}
        merchantData={this.state.merchantData ?? actingRecord(this.params)}
        sendSourGoodType={sendSourGoodType}
      />
    )
  }

  private renderScreen = () => {
    const { isManaging } = this
    const { permissionCode } = this.params
    const { merchantData, popup, bannerText } = this.state
    return (
      <>
        <Page
          title="货源管理"
          back={this.getBackView()}
          right={isManaging && this.getPressView('仓储', this.openWarehouse)}
          header={<UpdateCountBanner key={bannerText} content={bannerText} />}
          scroll={false}
          foot={<BottomButtons buttons={[isManaging && { label: '新建货源', onPress: this.newSource }]} />}
        >
          <ManagedList
            ref={this.list}
            tabs={TABS}
            hidesTabs={!isManaging}
            showsCounts={!permissionCode}
            keepsCategory
            loadPage={this.loadPage}
            loadCategories={this.loadCategories}
            pickerParams={() => categoryPicker(categoryQuery(this.storeCode, '[1,2,4]', 1))}
            heightOf={() => SUPPLY_ROW_HEIGHT}
            renderRow={this.renderRow}
          />
        </Page>
        <PastDueRenewPrompt merchantData={merchantData} />
        <BottomPopup visible={popup === 'origin'} onClose={this.closePopup}>
          <ActionSheet
            mText={permissionCode ? ['新增货源'] : ['新增货源', '从仓储选择']}
            timeOut={300}
            callback={this.chooseOrigin}
          />
        </BottomPopup>
        <SourceKindSheet
          visible={popup === 'kind'}
          onClose={this.closePopup}
          merchantData={merchantData}
          permissionCode={permissionCode}
          sourceTypes="agent"
        />
      </>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderScreen} />
  }
}
