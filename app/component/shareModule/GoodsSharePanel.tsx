import { eventAttend } from '../../core/share/eventAttend'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsCover } from '../../core/utils/goodsMedia'
import type { SharePanelProps } from './SharePanel'
import { SharePanel } from './SharePanel'

const CHANNELS = ['海报', '微信', '朋友圈', '链接']

interface Props extends SharePanelProps {
  /** The panel shows while this is set. */
  goods: GoodsEvent | null
  onClose: () => void
}

/** The `SharePanel` for goods. Further props override those that it derives from the goods. */
export function GoodsSharePanel({ goods, onClose, ...rest }: Props) {
  if (!goods?.merchant) return null
  return (
    <SharePanel
      isShow
      type="shopProduct"
      data={goods}
      titleString={goods.title || '商品名称'}
      descriptionString={goods.description || '商品详情'}
      imgUrl={goodsCover(goods.fileJson)}
      bottomArray={CHANNELS}
      eventCode={goods.code}
      activityType={goods.typeCode}
      userId={goods.merchant.userId}
      merchantCode={goods.merchant.code}
      // Whoever shares goods takes part in their offer, which brings the discount that the panel names.
      onPressShareSuccess={() => eventAttend(goods)}
      onClose={onClose}
      {...rest}
    />
  )
}
