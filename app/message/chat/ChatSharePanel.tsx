import { SharePanel } from '../../component/shareModule/SharePanel'
import { d } from '../../core/state'
import type { ImShareMessage } from '../../core/types/im'
import type { ShareContentType, ShareSubject } from '../../core/types/share'

const CHANNELS = ['微信', '朋友圈', '链接']

const fields = (share: ImShareMessage, names: string) =>
  Object.fromEntries(names.split(' ').map(name => [name, share[name] ?? '']))

/** The props for sharing the content of a message again. */
const subjectOf = (share: ImShareMessage): Omit<ShareSubject, 'type'> => {
  switch (share.shareType) {
    case 'shareGoods':
      return {
        data: { ...fields(share, 'eventCode'), product: share.product, merchant: share.merchant },
        merchantCode: share.merchant?.code ?? '',
      }
    case 'shareMerchant':
      return { data: share }
    case 'shareCard': {
      const card = share.data ?? {}
      return {
        data: card,
        extraData: {
          ...fields(card, 'id userCode'),
          cover: 0,
          dataList: card,
          codeString: card.merchantCode ?? '',
        },
      }
    }
    case 'shareLive':
      return {
        data: fields(
          share,
          'merchantUserId merchantCode channelCode watchNumber chatroomId chatRoomBgUrl chatRoomName enterpriseName',
        ),
        extraData: { ...fields(share, 'roomId itemString merchantCode'), bShowPoster: true },
      }
    case 'shareDynamic':
      return {
        data: share,
        extraData: { ...fields(share, 'merchantCode userId'), codeString: d.user?.merchantCode },
      }
    case 'shareLearn':
      return { data: { ...fields(share, 'title id'), data: share } }
    default:
      return {}
  }
}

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
      bottomArray={CHANNELS}
      isStaff={data.staff}
      relationSelectStore={data.relationSelectStore ?? ''}
      onClose={onClose}
    />
  )
}
