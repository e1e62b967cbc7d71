import { Component } from 'react'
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

interface Props {
  data: GoodsEvent
  selection: SkuSelection
  /** Opens the choice of what goes into the cart. */
  skuSelectPopCall: () => void
  videoRefPause: () => void
  openMerchant: () => void
  referral: Referral
}

/** The ways on from a product page: to its seller, to the favourites, into the cart, to the order. */
export class ProductBottomBar extends Component<Props, { isCollection: boolean }> {
  state = { isCollection: this.props.data.isFavorites === 1 }

  private refusal = () => statusMessage(submitCheckDetail(this.props.data, this.props.selection))

  private addToCart = () => {
    const refusal = this.refusal()
    if (refusal) toast(refusal)
    else if (d.user) this.props.skuSelectPopCall()
    else open('Login')
  }

  private buy = () => {
    const { data, referral, videoRefPause } = this.props
    const refusal = this.refusal()
    if (refusal) return toast(refusal)
    videoRefPause()
    open('ProductOrderInputView', { data, ...referral })
  }

  private collect = async () => {
    if (!d.user) return open('Login')
    const { isCollection } = this.state
    const change = isCollection ? collectApi.cancelCollect : collectApi.addToMyCollect
    const { success } = await change({ contentCode: this.props.data.code, type: 'event' })
    if (!success) return
    this.setState({ isCollection: !isCollection })
    toast(isCollection ? '取消成功' : '收藏成功')
  }

  private chat = async () => {
    this.props.videoRefPause()
    if (!d.user) return open('Login')
    const { success, message, data } = await HuanXinImUserInfo(this.props.data.merchant.userId)
    if (!success) toast(message)
    else if (data) open('IMSingleChatPage', { data })
  }

  private actions: Record<PurchaseAction, () => void> = {
    openMerchant: () => this.props.openMerchant(),
    chat: this.chat,
    collect: this.collect,
    addToCart: this.addToCart,
    buy: this.buy,
  }

  press = (action: PurchaseAction): void => this.actions[action]()

  render() {
    const { data } = this.props
    return (
      <PurchaseBar
        onPress={this.press}
        hasHome={checkIsShowEnter(data.merchant)}
        isCollection={this.state.isCollection}
        isPale={Boolean(this.refusal())}
      >
        <SaleStrip data={data} />
      </PurchaseBar>
    )
  }
}
