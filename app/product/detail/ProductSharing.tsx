import { useLayoutEffect, useState } from 'react'
import { useSelector } from 'react-redux'
import { ShareCover } from '../../component/shareModule/ShareCover'
import { SharePanel } from '../../component/shareModule/SharePanel'
import { useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { ownCode } from '../../core/share/sharer'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import { roleIn } from '../productState'
import type { OfferSharing } from './OfferSharing'
import { ProductShareWorker } from './ProductShareWorker'

const CHANNELS = ['海报', '微信', '朋友圈', '链接', '短信']

interface Props {
  sharing: OfferSharing
  event: GoodsEvent
  /** Whether the card through which the sharer came is his own. */
  isMineClerk?: boolean
}

/** The panel that shares the goods of a product page. */
export function ProductSharing({ sharing, event, isMineClerk }: Props) {
  const [{ isOpen, isPrepared }] = useModel(sharing)
  const role = useSelector((state: State) => roleIn(state, event))
  const { code, typeCode, title, description, fileJson, merchant } = event

  const goods = {
    titleString: title,
    descriptionString: description,
    imgUrl: goodsCover(fileJson),
    eventCode: code,
    activityType: typeCode,
    userId: merchant?.userId,
    merchantCode: merchant?.code,
    // A role that is not known yet is asked for by the share.
    isStaff: role >= 0 ? role : undefined,
    onPressShareSuccess: () => sharing.attend(event),
  }
  const shared = { ...goods, productCode: code }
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
        isMineClerk={isMineClerk ?? role >= 0}
        bottomArray={CHANNELS}
        onClose={sharing.close}
        // Only the commissions of card goods are for the enterprise's people alone.
        sendMessage={credited => worker.shareByText(typeCode === 'inreward' ? credited : ownCode())}
      />
      {(isOpen || isPrepared) && (
        <ShareCover view={worker.cover} withRange content={{ type: 'shopProduct', data: event }} />
      )}
    </>
  )
}
