import { SharePanel } from '../../component/shareModule/SharePanel'
import { getDataFormJson } from '../../core/mediaContentUtils'
import { d } from '../../core/state'
import { type FeedVideo, sharedGoods } from '../feed/feedVideo'

const CHANNELS = ['微信', '朋友圈', '链接']

/** The share panel of a video. It shares the goods of the video with the cover of the video. */
export function VideoSharePanel({ data, onClose }: { data: FeedVideo; onClose: () => void }) {
  return (
    <SharePanel
      isShow
      type="shopProduct"
      titleString={data.orderEvent?.name || data.title}
      descriptionString={data.description}
      imgUrl={getDataFormJson(data).videoImg}
      data={sharedGoods(data)}
      bottomArray={CHANNELS}
      eventCode={data.orderEvent?.code}
      activityType={data.typeCode}
      userId={d.user?.id}
      merchantCode={data.merchantCode}
      goBackKey="MerchantProduct"
      onClose={onClose}
    />
  )
}
