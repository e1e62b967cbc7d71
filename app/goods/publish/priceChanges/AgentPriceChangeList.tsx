import { useState } from 'react'
import { Page } from '../../../component/layout/Page'
import { whyFailed } from '../../../core/answer'
import { goodsCalls } from '../../../core/calls/goods'
import { useListen, useUnmount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { service } from '../../../core/service'
import { d, save } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { GoodsEvent } from '../../../core/types/goods'
import { OFF_SHELF, ON_SHELF } from '../../../core/types/source'
import { goodsCover } from '../../../core/utils/goodsMedia'
import { priceRange } from '../../../core/utils/priceNumberUtils'
import { isManagedInApp } from '../../agency/agencyCommands'
import { shelfCalls } from '../../calls'
import { deleteGoods, openGoodsPage } from '../../goodsCommands'
import { PagedRows, usePages } from '../../list/PagedRows'
import { GoodHeaderView } from '../../row/GoodHeaderView'
import { GoodInfoView } from '../../row/GoodInfoView'
import { GoodsRow, goodsRowHeight } from '../../row/GoodsRow'
import { OptionButtonView } from '../../row/OptionButtonView'
import { rowMenu } from '../../row/RowMenu'
import { PlayTag } from '../../row/RowTag'
import { deadlineText, goodsStateText, shelfWord } from '../../row/rowFacts'
import { editCalls } from '../calls'
import { SkuChangesDialog } from './SkuChangesDialog'
import { type SkuChanges, skuChanges } from './skuChanges'

const api = service({ ...goodsCalls, ...shelfCalls, ...editCalls })

const CHANGED = { priceChanged: 1, stockChanged: 1 } as const
const heightOf = () => goodsRowHeight(0)

interface Shown {
  changeItemData: GoodsEvent
  skuLogList: SkuChanges[]
}

/** The user's goods whose source has changed its price or stock. Leaving the list marks them as read. */
export default function AgentPriceChangeList() {
  const { latest } = useScreen()
  const pages = usePages(
    async pageIndex =>
      d.user &&
      api.eventStorePage({ pageIndex, pageLimit: 20, statuses: '[1,2]', userId: d.user.id, ...CHANGED }),
    { firstIndex: 0 },
  )
  const { pager, paging } = pages
  const [isBusy, setBusy] = useState(false)
  const [openMenu, setOpenMenu] = useState<string | null>(null)
  /** The goods whose changes the dialog shows. */
  const [shown, setShown] = useState<Shown | null>(null)

  useListen('ActivityEditSuccess', () => pager.renew())
  useUnmount(() => {
    // Nothing else leads here: whoever has not seen the list is asked again.
    if (paging.answered) save('updateProductPriceNotRead', false)
    const codes = paging.items.map(goods => goods.onshelfCode)
    if (codes.length && d.user) api.setPriceChangedReaded({ onshelfCodes: JSON.stringify(codes) })
  })

  const showChanges = async (goods: GoodsEvent) => {
    const { storeCode, productCode } = goods
    setBusy(true)
    setOpenMenu(null)
    const answer = await latest(api.getSkulogOnshelfList({ storeCode, productCode, ...CHANGED }))
    if (!answer) return
    if (!answer.success) toast(`获取价格变动记录失败 ${whyFailed(answer.message)}`)
    setBusy(false)
    setShown(answer.success ? { changeItemData: goods, skuLogList: skuChanges(answer.data) } : null)
  }

  const edit = (data: GoodsEvent) => {
    setShown(null)
    setOpenMenu(null)
    if (!isManagedInApp(data.product)) return
    const isAgent = data.product.storeCode !== data.storeCode
    openView('ActivityEdit', { data, editeType: isAgent ? '代理商品' : '自卖商品' })
  }

  const changeStatus = async (goods: GoodsEvent) => {
    const word = shelfWord(goods.status)
    const status = goods.status === ON_SHELF ? OFF_SHELF : ON_SHELF
    setOpenMenu(null)
    setBusy(true)
    const { success, message } = await api.eventUpdateStatus(goods.code, status)
    setBusy(false)
    toast(success ? `${word}成功` : `${word}失败，${whyFailed(message)}`)
    if (success)
      pager.setItems(pager.paging.items.map(one => (one.code === goods.code ? { ...one, status } : one)))
  }

  const remove = (goods: GoodsEvent) => {
    setOpenMenu(null)
    deleteGoods(
      goods,
      () => setBusy(true),
      () => pager.renew().then(() => setBusy(false)),
      '是否删除此活动',
    )
  }

  const renderRow = (goods: GoodsEvent) => (
    <GoodsRow
      onPress={() => openGoodsPage(goods)}
      head={<GoodHeaderView product={goods.product} />}
      figure={goods.product.store?.name}
      buttons={<OptionButtonView pas="main" status="查看变化" optionHandle={() => showChanges(goods)} />}
      menu={rowMenu(goods.code, openMenu, setOpenMenu)}
      menuEntries={[
        { label: '编辑', onPress: () => edit(goods) },
        { label: `${shelfWord(goods.status)}商品`, onPress: () => changeStatus(goods) },
        { label: '删除商品', isDanger: true, onPress: () => remove(goods) },
      ]}
    >
      <GoodInfoView
        image={goodsCover(goods.fileJson)}
        strStatus={goodsStateText(goods.status)}
        title={goods.title}
        stringPrice={priceRange(goods.minPrice, goods.maxPrice)}
        strEndTime={deadlineText(goods.endTime)}
        tags={<PlayTag text={goods.typeCodeName} />}
      />
    </GoodsRow>
  )

  return (
    <>
      <Page title="代理价格变化商品" back status={isBusy ? 'loading' : 'content'} scroll={false}>
        <PagedRows {...pages} heightOf={heightOf} renderItem={renderRow} />
      </Page>
      <SkuChangesDialog
        changes={shown?.skuLogList ?? null}
        onClose={() => setShown(null)}
        onEdit={() => shown && edit(shown.changeItemData)}
      />
    </>
  )
}
