import Package from 'lucide-react-native/icons/package'
import Ticket from 'lucide-react-native/icons/ticket'
import { createRef } from 'react'
import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import {
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../../core/merchantTypes'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent, PlayType } from '../../core/types/goods'
import { BaseScreen } from '../../shell/BaseScreen'
import { type ActingParams, actingCode, actingRecord, followEnterprise, isReadyToSell } from '../acting'
import { maySellOwnGoods } from '../goodsCommands'
import { BottomButtons } from '../list/BottomButtons'
import { type KindChoice, KindSheet } from '../list/KindSheet'
import { type ListQuery, ManagedList, PAGE_SIZE, type RowHost } from '../list/ManagedList'
import type { StatusTab } from '../list/StatusTabRow'
import { goodsRowHeight } from '../row/GoodsRow'
import { goodsNotes } from '../row/rowFacts'
import { ListLinks } from './ListLinks'
import { SelfGoodsItem } from './SelfGoodsItem'

const { eventStorePage, eventType_eventTypeListget } = service(goodsCalls)

interface Tab extends StatusTab {
  statuses: string
  draft: 0 | 1
}

const TABS: Tab[] = [
  { name: '已发布', statuses: '[1]', draft: 0, counter: 'publishedEventCount' },
  { name: '已下架', statuses: '[2,4]', draft: 0, counter: 'offShelfEventCount' },
  { name: '未发布', statuses: '[2,4]', draft: 1, counter: 'unpublishedEventCount' },
  { name: '待审核', statuses: '[5]', draft: 0, counter: 'selfSellingWaitingEventCount' },
]

type PublishKind = 'entityGood' | 'virtualGood'

const KINDS: KindChoice<PublishKind>[] = [
  { kind: 'entityGood', label: '实体商品', Icon: Package, color: colors.main },
  { kind: 'virtualGood', label: '虚拟商品', Icon: Ticket, color: colors.warning },
]

const heightOf = (goods: GoodsEvent) => goodsRowHeight(goodsNotes(goods).length)

/** The goods that an enterprise sells of its own sources. A tab of the goods management, or a screen by itself. */
export default class PageSelfGoods extends BaseScreen<ActingParams, { isChoosingKind: boolean }> {
  state = { isChoosingKind: false }
  private storeCode = actingCode(this.params)
  private isBrand = d.merchantInfo?.channel === 1
  private merchantData: Enterprise | null = null
  private list = createRef<ManagedList<GoodsEvent, Tab>>()

  componentDidMount() {
    followEnterprise(this, this.storeCode, record => {
      this.merchantData = record
    })
    this.listen('ActivityNewSuccess', this.reload)
    this.listen('ActivityEditSuccess', this.reload)
    this.listen('agentGoodEditeSuccess', this.reload)
    this.listen('eventTypeDelSuccess', this.reload)
  }

  private reload = () => {
    messageReq()
    this.list.current?.reload()
  }

  private loadPage = async ({ tab: { statuses, draft }, ...filter }: ListQuery<Tab>, pageIndex: number) => {
    const { storeCode } = this
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, storeCode, productStoreCode: storeCode }
    const { success, data } = await eventStorePage({ ...page, statuses, draft, ...filter })
    return success ? data.list : null
  }

  private categoryQuery = ({ statuses }: Tab) => ({
    storeCode: this.storeCode,
    countEvent: 1,
    excludeEmpty: 1,
    statuses,
    sourceType: 'self_sell',
  })

  private loadCategories = async (tab: Tab) => {
    if (!this.storeCode) return null
    const { success, data } = await eventType_eventTypeListget({
      ...this.categoryQuery(tab),
      draft: tab.draft,
    })
    return success ? data.typeList : null
  }

  private newGoods = async () => {
    if ((await maySellOwnGoods()) && isReadyToSell(this.merchantData)) this.setState({ isChoosingKind: true })
  }

  private closeKinds = () => this.setState({ isChoosingKind: false })

  private chooseKind = (type: PublishKind) => {
    this.closeKinds()
    this.openView('EventType', {
      type,
      onPress: (activityType: PlayType, kind: string, go_back_key?: string) =>
        this.openView(kind === 'VirtualProduct' ? 'ActivityAndProductNewVirtual' : 'ActivityAndProductNew', {
          activityType,
          merchantData: this.merchantData,
          go_back_key,
        }),
    })
  }

  private newFromSource = async () => {
    if (!(await maySellOwnGoods()) || !d.merchantInfo) return
    const { status } = d.merchantInfo
    if (status === null) return toast('企业数据获取中！')
    if (status === undefined) return toast('企业数据获取失败！')
    if (status === MERCHANT_STATUS_AUDIT) return toast('企业审核中！')
    if (status !== MERCHANT_STATUS_PSAA && status !== MERCHANT_STATUS_PASTDUE) return
    save('ableEditeEndTime', false)
    this.openView('MerchantsChannelSourceManagement', {
      isShowProductStatusMenus: false,
      sendSourGoodType: '自卖',
    })
  }

  private renderRow = (goods: GoodsEvent, tab: Tab, host: RowHost) => (
    <SelfGoodsItem
      data={goods}
      isDraft={tab.draft === 1}
      permissionData={actingRecord(this.params)}
      {...host}
      reload={this.reload}
    />
  )

  renderContentView() {
    const { showTitle, permissionCode } = this.params
    const hasSources = this.isBrand && d.user?.merchantType !== '365'
    return (
      <>
        <Page
          {...(showTitle && { title: '自卖商品', back: this.getBackView() })}
          scroll={false}
          foot={
            <BottomButtons
              buttons={[
                { label: '新建商品', onPress: this.newGoods },
                hasSources && { label: '从已有货源新建', onPress: this.newFromSource },
              ]}
            />
          }
        >
          <ManagedList
            ref={this.list}
            tabs={TABS}
            showsCounts={!permissionCode}
            links={<ListLinks permissionCode={permissionCode} />}
            loadPage={this.loadPage}
            loadCategories={this.loadCategories}
            pickerParams={tab => ({ merchantCode: this.storeCode, eventTypeParams: this.categoryQuery(tab) })}
            heightOf={heightOf}
            renderRow={this.renderRow}
          />
        </Page>
        <KindSheet
          title="发布自卖类型"
          choices={KINDS}
          visible={this.state.isChoosingKind}
          onChoose={this.chooseKind}
          onClose={this.closeKinds}
        />
      </>
    )
  }
}
