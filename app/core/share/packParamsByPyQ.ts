import { APP_NAME } from '../appConstants'
import { d } from '../state'
import type { ShareContentType, ShareParamsRecord, ShareSubject } from '../types/share'
import { miniProgramUrls } from './miniProgramUrls'

interface Pack {
  props: ShareSubject
  /** The user code that the share credits. */
  clerkCode: string
  wxMinId: string
  shareQrigin: string
  wxRouter: string
}

type Packer = (props: ShareSubject, clerkCode: string) => ShareParamsRecord

const goods: Packer = ({ eventCode, merchantCode }, clerkCode) => ({
  eventCode,
  merchantCode: d.user?.merchantCode || merchantCode,
  clerkCode,
})

const enterprise: Packer = ({ merchantCode }, clerkCode) => ({
  shareCtx: APP_NAME,
  sharePath: 'index',
  merchantCode,
  homeTemplate: 'streamline',
  clerkCode,
})

const learning =
  (type: string): Packer =>
  ({ data }) => ({
    type,
    sharePath: 'learningCorner',
    shareCtx: APP_NAME,
    pageId: data?.id,
    id: data?.id,
    title: data?.title,
    url: miniProgramUrls.MARCHANTURLS.learning_voice,
  })

const packers: Partial<Record<ShareContentType, Packer>> = {
  shopProduct: goods,
  estateProject: goods,
  layout: ({ extraData, eventCode }, clerkCode) => ({ id: extraData?.id, eventCode, clerkCode }),
  source: ({ data }, clerkCode) => ({ productCode: data?.code, clerkCode }),
  /** A card credits its holder. */
  clerk: ({ extraData }) => ({
    shareCtx: APP_NAME,
    sharePath: 'cardsIndex',
    cardId: extraData?.id,
    shearId: extraData?.extendId,
    installApp: true,
    clerkCode: extraData?.userCode,
    promoterCode: d.user?.promoterCode,
  }),
  // The host's panel has her enterprise, a chat only the room that was shared into it.
  pushLive: ({ data, extraData }, clerkCode) => ({
    roomId: extraData?.roomId,
    channelCode: data?.code ?? data?.channelCode,
    merchantCode: data?.code ?? data?.merchantCode,
    clerkCode,
  }),
  pullLive: ({ data, extraData }, clerkCode) => ({
    roomId: extraData?.roomId,
    channelCode: data?.channelCode,
    merchantCode: data?.merchantCode,
    clerkCode,
  }),
  estate: enterprise,
  merchant: enterprise,
  learning_voice: learning('voice'),
  learning_url: learning('href'),
  dynamic: ({ data }) => ({ newsId: data?.id }),
  helpCancer: ({ data }) => ({ pageId: data?.pageId }),
  presowing: ({ data, merchantCode }) => ({ merchantCode, roomId: data?.chatroomId ?? '' }),
}

/** What a web page needs to show something shared as a link. Null for what is shared in other ways only. */
export const packParamsByPyQ = ({ props, clerkCode, ...more }: Pack): ShareParamsRecord | null => {
  const pack = packers[props.type]
  return pack ? { ...pack(props, clerkCode), ...more } : null
}
