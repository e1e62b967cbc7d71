import { SharePanel } from '../../component/shareModule/SharePanel'
import type { ClerkRole } from '../../core/types/card'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'

interface Props {
  event: GoodsEvent
  /** What the sharer is in the selling enterprise; -1 for nothing. */
  role: ClerkRole | -1
  /** Whether the card through which he came is his own. */
  isMineClerk?: boolean
  isShow: boolean
  onClose: () => void
  /** The goods went out; may be called twice for one share. */
  onShared: () => void
}

const CHANNELS = ['海报', '微信', '朋友圈', '链接', '短信']

/** Shares the goods of a product page. */
export function GoodsSharePanel({ event, role, isMineClerk = role >= 0, isShow, onClose, onShared }: Props) {
  const { code, typeCode, title, description, fileJson, merchant } = event
  return (
    <SharePanel
      isShow={isShow}
      type="shopProduct"
      data={event}
      titleString={title}
      descriptionString={description}
      imgUrl={goodsCover(fileJson)}
      eventCode={code}
      activityType={typeCode}
      userId={merchant?.userId}
      merchantCode={merchant?.code}
      isStaff={role}
      isMineClerk={isMineClerk}
      bottomArray={CHANNELS}
      cancle={onClose}
      onPressShareSuccess={onShared}
    />
  )
}
