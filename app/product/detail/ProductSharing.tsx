import { type Ref, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import { ShareCover } from '../../component/shareModule/ShareCover'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { emit } from '../../core/events'
import { useUnmount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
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
  ref?: Ref<ProductSharingHandle>
  event: GoodsEvent
  referral: Referral
  /** Whether the card through which the sharer came is his own. */
  isMineClerk?: boolean
}

export interface ProductSharingHandle {
  share(): void
}

/** Shares the goods of a product page, and brings the sharer what that earns. */
export function ProductSharing({ ref, event, referral, ...props }: Props) {
  const screen = useScreen()
  const [isOpen, setOpen] = useState(false)
  /** Whether the share was counted. The panel may report one share twice. */
  const isCounted = useRef(false)
  const role = roleIn(present(), event)
  const { code, typeCode, title, description, fileJson, merchant } = event

  const choose = () => {
    rewardEvent_attend(code)
    isCounted.current = false
    setOpen(true)
  }
  useImperativeHandle(ref, () => ({
    share() {
      // The role may have arrived since the last render.
      const reward = shareReward(event, roleIn(present(), event))
      if (!reward) return choose()
      const text = `分享给好友，Ta购买成功后您最多可获得佣金¥${fen2yuan(reward)}`
      AlertDialog('分享佣金', text, choose)
    },
  }))

  /**
   * Takes part in the offer, which brings its discount. Whoever has done so before can order, as soon as he
   * is back from a poster that he may be making.
   */
  const attend = async () => {
    if (isCounted.current) return
    isCounted.current = true
    emit('shareCoupons')
    const answer = await eventAttend(event)
    if (answer?.success) loadShares(event)
    else if (answer?.resultCode === 'duplicate_error') {
      const order = { data: event, clerk_code: referral.clerk_code, go_back_key: screen.key }
      screen.whenOnTop(() => open('EventOrderConfirm', order))
    }
  }

  const goods = {
    titleString: title,
    descriptionString: description,
    imgUrl: goodsCover(fileJson),
    eventCode: code,
    activityType: typeCode,
    userId: merchant?.userId,
    isStaff: role,
    onPressShareSuccess: attend,
  }
  // Only the commissions of card goods are for the enterprise's people alone.
  const isCredited = role >= 0 || typeCode !== 'inreward'
  const shared = { ...goods, productCode: code, codeString: isCredited ? ownCode() : undefined }
  const [worker] = useState(() => new ProductShareWorker(shared))
  useLayoutEffect(() => {
    worker.goods = shared
  })
  useUnmount(worker.stop)

  return (
    <>
      <SharePanel
        {...goods}
        isShow={isOpen}
        type="shopProduct"
        data={event}
        merchantCode={merchant?.code}
        isMineClerk={props.isMineClerk ?? role >= 0}
        bottomArray={CHANNELS}
        onClose={() => setOpen(false)}
        sendMessage={worker.shareByText}
      />
      <ShareCover view={worker.cover} withRange content={{ type: 'shopProduct', data: event }} />
    </>
  )
}
