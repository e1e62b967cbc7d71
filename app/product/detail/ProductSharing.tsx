import { Component, createRef } from 'react'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { emit } from '../../core/events'
import { open } from '../../core/routing/open'
import { service } from '../../core/service'
import { eventAttend } from '../../core/share/eventAttend'
import { ownCode } from '../../core/share/sharer'
import type { GoodsEvent } from '../../core/types/goods'
import { AlertDialog } from '../../core/utils/alerts'
import { goodsCover } from '../../core/utils/goodsMedia'
import { fen2yuan } from '../../core/utils/money'
import { productCalls } from '../calls'
import { present, roleIn } from '../productState'
import { shareReward } from './commission'
import { loadShares } from './loadChoice'
import { ProductShareWorker } from './ProductShareWorker'
import type { Referral } from './referral'

const { rewardEvent_attend } = service({ rewardEvent_attend: productCalls.rewardEvent_attend })

const CHANNELS = ['海报', '微信', '朋友圈', '链接', '短信']

interface Props {
  event: GoodsEvent
  referral: Referral
  /** Whether the card through which the sharer came is his own. */
  isMineClerk?: boolean
  /** Key of the page, which closes together with an order that follows the share. */
  pageKey?: string
  /** Waits until the page is in sight. */
  whenOnTop: (work: () => void) => void
}

/** Shares the goods of a product page, and brings the sharer what that earns. */
export class ProductSharing extends Component<Props, { isShow: boolean }> {
  state = { isShow: false }
  /** The panel may tell of one share twice. */
  private isCounted = false

  private worker = createRef<ProductShareWorker>()

  private get role() {
    return roleIn(present(), this.props.event)
  }

  share = (): void => {
    const reward = shareReward(this.props.event, this.role)
    if (!reward) return this.choose()
    const text = `分享给好友，Ta购买成功后您最多可获得佣金¥${fen2yuan(reward)}`
    AlertDialog('分享佣金', text, this.choose)
  }

  private choose = () => {
    rewardEvent_attend(this.props.event.code)
    this.isCounted = false
    this.setState({ isShow: true })
  }

  private sendMessage = async () => (await this.worker.current?.shareMessege()) ?? false

  private close = () => this.setState({ isShow: false })

  /**
   * Takes part in the offer, which brings its discount. Whoever has done so before can order, as soon as he
   * is back from a poster that he may be making.
   */
  private attend = async () => {
    if (this.isCounted) return
    this.isCounted = true
    const { event, referral, pageKey, whenOnTop } = this.props
    emit('shareCoupons')
    const answer = await eventAttend(event)
    if (answer?.success) loadShares(event)
    else if (answer?.resultCode === 'duplicate_error') {
      const order = { data: event, clerk_code: referral.clerk_code, go_back_key: pageKey }
      whenOnTop(() => open('EventOrderConfirm', order))
    }
  }

  render() {
    const { role } = this
    const { event, isMineClerk = role >= 0 } = this.props
    const { code, typeCode, title, description, fileJson, merchant } = event
    const goods = {
      titleString: title,
      descriptionString: description,
      imgUrl: goodsCover(fileJson),
      eventCode: code,
      activityType: typeCode,
      userId: merchant?.userId,
      isStaff: role,
      onPressShareSuccess: this.attend,
    }
    return (
      <>
        <SharePanel
          {...goods}
          isShow={this.state.isShow}
          type="shopProduct"
          data={event}
          merchantCode={merchant?.code}
          isMineClerk={isMineClerk}
          bottomArray={CHANNELS}
          cancle={this.close}
          sendMessage={this.sendMessage}
        />
        <ProductShareWorker
          {...goods}
          ref={this.worker}
          productCode={code}
          codeString={role >= 0 ? ownCode() : undefined}
        />
      </>
    )
  }
}
