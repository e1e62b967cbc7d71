import { type Ref, useImperativeHandle, useState } from 'react'
import { groupCalls } from '../../core/calls/groups'
import { collectApi } from '../../core/favourites'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'
import { statusMessage, submitCheckDetail } from '../purchaseCheck'
import { type PurchaseAction, PurchaseBar } from './PurchaseBar'
import type { Referral } from './referral'
import { SaleStrip } from './SaleStrip'

const { HuanXinImUserInfo } = service({ HuanXinImUserInfo: groupCalls.HuanXinImUserInfo })

export interface ProductBottomBarHandle {
  press(action: PurchaseAction): void
}

interface Props {
  ref?: Ref<ProductBottomBarHandle>
  data: GoodsEvent
  selection: SkuSelection
  /** Opens the choice of what goes into the cart. */
  skuSelectPopCall: () => void
  videoRefPause: () => void
  openMerchant: () => void
  referral: Referral
}

/** The ways on from a product page: to its seller, to the favourites, into the cart, to the order. */
export function ProductBottomBar({ ref, data, selection, referral, videoRefPause, ...page }: Props) {
  const [isCollection, setCollection] = useState(data.isFavorites === 1)
  const refusal = statusMessage(submitCheckDetail(data, selection))

  const actions: Record<PurchaseAction, () => unknown> = {
    openMerchant: page.openMerchant,
    async chat() {
      videoRefPause()
      if (!d.user) return open('Login')
      const { success, message, data: person } = await HuanXinImUserInfo(data.merchant.userId)
      if (!success) toast(message)
      else if (person) open('IMSingleChatPage', { data: person })
    },
    async collect() {
      if (!d.user) return open('Login')
      const change = isCollection ? collectApi.cancelCollect : collectApi.addToMyCollect
      const { success } = await change({ contentCode: data.code, type: 'event' })
      if (!success) return
      setCollection(!isCollection)
      toast(isCollection ? '取消成功' : '收藏成功')
    },
    addToCart() {
      if (refusal) toast(refusal)
      else if (d.user) page.skuSelectPopCall()
      else open('Login')
    },
    buy() {
      if (refusal) return toast(refusal)
      videoRefPause()
      open('ProductOrderInputView', { data, ...referral })
    },
  }
  const press = (action: PurchaseAction) => void actions[action]()
  useImperativeHandle(ref, () => ({ press }))

  return (
    <PurchaseBar
      onPress={press}
      hasHome={checkIsShowEnter(data.merchant)}
      isCollection={isCollection}
      isPale={Boolean(refusal)}
    >
      <SaleStrip data={data} />
    </PurchaseBar>
  )
}
