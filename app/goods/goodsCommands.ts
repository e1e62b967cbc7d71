import { whyFailed } from '../core/answer'
import { branchStoreApi } from '../core/branches'
import { goodsCalls } from '../core/calls/goods'
import { openView } from '../core/routing/open'
import { withSign } from '../core/routing/slowOpening'
import { startOpening } from '../core/routing/startOpening'
import { service } from '../core/service'
import { d } from '../core/state'
import { toast } from '../core/toast'
import type { Enterprise } from '../core/types/enterprise'
import type { GoodsEvent, PlayType } from '../core/types/goods'
import { ON_SHELF } from '../core/types/source'
import { AlertDialog } from '../core/utils/alerts'
import { judgeIsEstate } from '../core/utils/productLabels'
import { shelfCalls } from './calls'
import { nextShelfStatus, sourceRefusal } from './row/rowFacts'

const calls = service({ ...shelfCalls, getEventProductInfo: goodsCalls.getEventProductInfo })

const CANCEL_CALLS: Partial<Record<PlayType, typeof calls.originalEventCancel>> = {
  original: calls.originalEventCancel,
  inreward: calls.inrewardEventCancel,
  universalRebate: calls.rebateEventCancel,
  reward: calls.rewardEventCancel,
  discount: calls.discountEventCancel,
}

/** A branch may sell goods of its own unless its main store forbids it. What cannot be asked forbids it silently. */
export const maySellOwnGoods = async (): Promise<boolean> => {
  if (d.user?.merchantType !== 'branchStore') return true
  const merchantCode = d.user.merchantCode ?? ''
  const setting = await branchStoreApi.allBrachStoreList({ merchantCode }).catch(() => undefined)
  if (setting === undefined) return false
  const isForbidden = setting?.value === '0'
  if (isForbidden) toast('总店已控制旗下子店不允许自卖，请联系总店开放权限。')
  return !isForbidden
}

/** Whether the source of the goods is on the shelf; says why not. */
export const hasUsableSource = ({ product }: GoodsEvent): boolean => {
  const refusal = sourceRefusal(product.status)
  toast(refusal)
  return !refusal
}

export const openGoodsPage = (data: GoodsEvent): void => {
  const kind = data.product.typeCode
  openView(judgeIsEstate(kind), {
    data,
    ...(kind === 'estate' && { eventCode: data.code, typeCode: data.typeCode }),
  })
}

/** Puts goods on the shelf or takes them off, and tells the outcome. Answers whether it worked. */
export const changeShelf = async (goods: GoodsEvent): Promise<boolean> => {
  const status = nextShelfStatus(goods.status)
  const word = status === ON_SHELF ? '上架' : '下架'
  const { success, message } = await calls.eventUpdateStatus(goods.code, status)
  toast(success ? message || `${word}成功` : `${word}失败，${whyFailed(message)}`)
  return success
}

/**
 * Deletes goods after a question; the list shows that it loads meanwhile. There is no call for some play types: their
 * goods stay. The list reloads after a failure too: only the answer may have been lost.
 */
export const deleteGoods = (
  { code, typeCode }: GoodsEvent,
  showLoading: () => void,
  reload: () => void,
  question = '是否删除此商品',
): void =>
  AlertDialog('提示', question, async () => {
    const cancel = CANCEL_CALLS[typeCode]
    if (!cancel) return
    showLoading()
    const { success } = await cancel(code)
    toast(success ? '删除成功' : '删除失败')
    reload()
  })

export const editOwnGoods = async (data: GoodsEvent): Promise<void> => {
  const isWanted = startOpening(`edit ${data.code}`)
  if ((await withSign(maySellOwnGoods(), isWanted)) && isWanted() && hasUsableSource(data))
    openView('ActivityEdit', { data, isSelfSell: true })
}

/** Leads through the choice of a play type to the form for a copy. Answers whether the choice has opened. */
export const copyGoods = async (
  goods: GoodsEvent,
  merchantData?: Partial<Enterprise> | null,
): Promise<boolean> => {
  const isWanted = startOpening(`copy ${goods.code}`)
  const load = async () =>
    (await maySellOwnGoods()) && hasUsableSource(goods) ? calls.getEventProductInfo(goods.code) : null
  const answer = await withSign(load(), isWanted)
  if (!answer?.success || !answer.data || !isWanted()) return false
  const { data } = answer
  openView('ActivityTypeSelect', {
    onChosen: (activityType, go_back_key) =>
      openView('ProductActivityNew', {
        go_back_key,
        merchantData,
        activityType,
        productData: data.product,
        onshelf: data.onshelf,
        originalEventProducts: data.originalEventProducts,
        inRewardEventProduct: data.inRewardEventProduct,
        rebateEventProduct: data.rebateEventProducts,
        isSelfSellCopy: true,
        currentHandle: 'copy_handle',
        editType: 'copy',
        addressType: data.addressType,
      }),
  })
  return true
}
