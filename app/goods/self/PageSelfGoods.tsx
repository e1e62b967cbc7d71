import Package from 'lucide-react-native/icons/package'
import Ticket from 'lucide-react-native/icons/ticket'
import { useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { useListen } from '../../core/hooks/lifetime'
import { useData } from '../../core/hooks/useData'
import { useLatest } from '../../core/hooks/useLatest'
import {
  MERCHANT_STATUS_AUDIT,
  MERCHANT_STATUS_PASTDUE,
  MERCHANT_STATUS_PSAA,
} from '../../core/merchantTypes'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { openView } from '../../core/routing/open'
import { withSign } from '../../core/routing/slowOpening'
import { startOpening } from '../../core/routing/startOpening'
import { service } from '../../core/service'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import { type ActingParams, actingCode, actingRecord, isReadyToSell } from '../acting'
import { maySellOwnGoods } from '../goodsCommands'
import { BottomButtons } from '../list/BottomButtons'
import { type KindChoice, KindSheet } from '../list/KindSheet'
import { ManagedList, type ManagedListHandle } from '../list/ManagedList'
import { type ListQuery, PAGE_SIZE } from '../list/ManagedRows'
import type { StatusTab } from '../list/StatusTabRow'
import { goodsRowHeight } from '../row/GoodsRow'
import { goodsNotes } from '../row/rowFacts'
import { useEnterprise } from '../useEnterprise'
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

const RELOAD_EVENTS = ['ActivityEditSuccess', 'agentGoodEditeSuccess', 'eventTypeDelSuccess'] as const

const heightOf = (goods: GoodsEvent) => goodsRowHeight(goodsNotes(goods).length)

/** Opens the choice of a play type, and from there the form of new goods. */
const openForm = (type: PublishKind, merchantData: Enterprise | null) =>
  openView('EventType', {
    type,
    onChosen: (activityType, kind, go_back_key) =>
      openView(kind === 'VirtualProduct' ? 'ActivityAndProductNewVirtual' : 'ActivityAndProductNew', {
        activityType,
        merchantData,
        go_back_key,
      }),
  })

const newFromSource = async () => {
  const isWanted = startOpening(newFromSource)
  if (!(await withSign(maySellOwnGoods(), isWanted)) || !isWanted() || !d.merchantInfo) return
  const { status } = d.merchantInfo
  if (status === null) return toast('企业数据获取中！')
  if (status === undefined) return toast('企业数据获取失败！')
  if (status === MERCHANT_STATUS_AUDIT) return toast('企业审核中！')
  if (status !== MERCHANT_STATUS_PSAA && status !== MERCHANT_STATUS_PASTDUE) return
  save('ableEditeEndTime', false)
  openView('MerchantsChannelSourceManagement', { isShowProductStatusMenus: false, sendSourGoodType: '自卖' })
}

/** The goods that an enterprise sells of its own sources. A tab of the goods management, or a screen by itself. */
export default function PageSelfGoods(params: ActingParams) {
  const { showTitle, permissionCode } = params
  const [storeCode] = useState(() => actingCode(params))
  const isBrand = useData('merchantInfo')?.channel === 1
  const [isChoosingKind, setChoosingKind] = useState(false)
  const [merchantData, loadEnterprise] = useEnterprise(storeCode)
  const enterprise = useLatest(merchantData)
  const list = useRef<ManagedListHandle>(null)

  const reload = () => {
    messageReq()
    list.current?.reload()
  }
  useListen(RELOAD_EVENTS, reload)
  useListen('ActivityNewSuccess', () => {
    messageReq()
    list.current?.showNew()
  })

  const loadPage = async ({ tab: { statuses, draft }, ...filter }: ListQuery<Tab>, pageIndex: number) => {
    if (!storeCode) return []
    const page = { pageIndex, pageLimit: PAGE_SIZE, storeCode, productStoreCode: storeCode }
    const { success, data } = await eventStorePage({ ...page, statuses, draft, ...filter })
    return success ? data.list : null
  }

  const categoryQuery = ({ statuses }: Tab) => ({
    storeCode,
    countEvent: 1,
    excludeEmpty: 1,
    statuses,
    sourceType: 'self_sell',
  })

  const loadCategories = async (tab: Tab) => {
    if (!storeCode) return null
    const { success, data } = await eventType_eventTypeListget({ ...categoryQuery(tab), draft: tab.draft })
    return success ? (data.typeList ?? []) : null
  }

  const newGoods = async () => {
    const isWanted = startOpening('new goods')
    if (
      (await withSign(maySellOwnGoods(), isWanted)) &&
      isWanted() &&
      isReadyToSell(enterprise.current, loadEnterprise)
    )
      setChoosingKind(true)
  }

  const chooseKind = (kind: PublishKind) => {
    setChoosingKind(false)
    openForm(kind, merchantData)
  }

  const hasSources = isBrand && d.user?.merchantType !== '365'
  return (
    <>
      <Page
        {...(showTitle && { title: '自卖商品', back: true })}
        scroll={false}
        foot={
          <BottomButtons
            buttons={[
              { label: '新建商品', onPress: newGoods },
              hasSources && { label: '从已有货源新建', onPress: newFromSource },
            ]}
          />
        }
      >
        <ManagedList<GoodsEvent, Tab>
          ref={list}
          tabs={TABS}
          showsCounts={!permissionCode}
          links={<ListLinks permissionCode={permissionCode} />}
          onPull={loadEnterprise}
          loadPage={loadPage}
          loadCategories={loadCategories}
          pickerParams={tab => ({ merchantCode: storeCode, eventTypeParams: categoryQuery(tab) })}
          heightOf={heightOf}
          renderRow={(goods, tab, host) => (
            <SelfGoodsItem
              data={goods}
              isDraft={tab.draft === 1}
              permissionData={actingRecord(params)}
              {...host}
              reload={reload}
            />
          )}
        />
      </Page>
      <KindSheet
        title="发布自卖类型"
        choices={KINDS}
        visible={isChoosingKind}
        onChoose={chooseKind}
        onClose={() => setChoosingKind(false)}
      />
    </>
  )
}
