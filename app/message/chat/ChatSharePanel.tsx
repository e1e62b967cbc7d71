import { SharePanel } from '../../component/shareModule/SharePanel'
import type { ImShareMessage } from '../../core/types/im'
import type { ShareContentType } from '../../core/types/share'
import { subjectOf } from './subjectOf'

const CHANNELS = ['微信', '朋友圈', '链接']

interface Props {
  data?: ImShareMessage | null
  isOpen?: boolean
  onClose: () => void
}

export function ChatSharePanel({ data, isOpen = false, onClose }: Props) {
  if (!data) return null
  return (
    <SharePanel
      isShow={isOpen}
      type={data.type as ShareContentType}
      titleString={data.titleString ?? ''}
      imgUrl={data.imgUrl}
      merchantCode={data.code ?? ''}
      eventCode={data.eventCode ?? ''}
      data={{}}
      extraData={{}}
      {...subjectOf(data)}
      // The message lacks the photos and prices from which the card of goods would draw its picture.
      isAlone={data.shareType === 'shareGoods'}
      bottomArray={CHANNELS}
      isStaff={data.staff}
      relationSelectStore={data.relationSelectStore ?? ''}
      onClose={onClose}
    />
  )
}
