import { d } from '../../core/state'
import type { ImShareMessage } from '../../core/types/im'
import type { ShareSubject } from '../../core/types/share'

const fields = (share: ImShareMessage, names: string) =>
  Object.fromEntries(names.split(' ').map(name => [name, share[name] ?? '']))

/** The props for sharing the content of a message again. A chat makes the next message of them. */
export const subjectOf = (share: ImShareMessage): Omit<ShareSubject, 'type'> => {
  switch (share.shareType) {
    case 'shareGoods':
      return {
        data: {
          ...fields(share, 'eventCode code title minPrice typeCodeName'),
          depositPrice: share.depositPrice,
          product: share.product,
          merchant: share.merchant,
        },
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
        extraData: {
          ...fields(share, 'merchantCode userId headimg'),
          name: share.merchantName ?? '',
          codeString: d.user?.merchantCode,
        },
      }
    case 'shareLearn':
      return { data: { ...fields(share, 'title id'), data: share } }
    default:
      return {}
  }
}
