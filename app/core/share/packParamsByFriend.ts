import { APP_NAME, wxAppId } from '../appConstants'
import { d } from '../state'
import type { ShareContentType, ShareParamsRecord, ShareSubject } from '../types/share'
import { miniProgramUrls } from './miniProgramUrls'

interface Pack {
  props: ShareSubject
  /** The user code that the share credits. */
  clerk_code: string
  wxMinId: string
  /** Path of the page that opens in the mini program. */
  path: string
}

type Packer = (pack: Pack) => ShareParamsRecord

/** The mini programs read the credited code under either name. */
const credit = (code: string) => ({ clerk_code: code, clerkCode: code })

const goods: Packer = ({ props, clerk_code, wxMinId, path }) => ({
  code: props.eventCode,
  eventCode: props.eventCode,
  activityType: props.activityType,
  merchantCode: d.user?.merchantCode || props.merchantCode,
  ...credit(clerk_code),
  wxMinId,
  path,
  key: 'goodsDetail',
})

const enterprise: Packer = ({ props, clerk_code, wxMinId, path }) => ({
  shareId: null,
  shareType: props.type,
  appUrl: `&merchantCode=${props.merchantCode ?? ''}`,
  userId: props.userId || d.user?.id || '',
  merchantCode: props.merchantCode,
  ...credit(clerk_code),
  wxMinId,
  path,
  key: 'merchantHome',
})

const learning =
  (type: string): Packer =>
  ({ props: { data }, wxMinId, path }) => ({
    type,
    sharePath: 'learningCorner',
    shareCtx: APP_NAME,
    pageId: data?.id,
    id: data?.id,
    title: data?.title,
    url: miniProgramUrls.MARCHANTURLS.learning_voice,
    wxMinId,
    path,
    key: 'learning',
  })

const clerk: Packer = ({ props: { extraData = {}, merchantCode }, wxMinId, path }) => ({
  workId: extraData.id,
  workerId: extraData.id,
  clerkCode: extraData.userCode,
  merchantCode: merchantCode || extraData.codeString,
  key: 'businessCardDetail',
  shareId: extraData.extendId,
  appUrl: 'merchant',
  shareType: 'merchant_clerk_shop',
  wxMinId,
  path,
  promoterCode: d.user?.promoterCode,
  ...(extraData.cover === 1 && { cover: 'phone' }),
  ...(extraData.customMessage && { customMessage: extraData.customMessage }),
})

const packers: Partial<Record<ShareContentType, Packer>> = {
  shopProduct: goods,
  estateProject: goods,
  layout: ({ props, clerk_code, wxMinId, path }) => ({
    id: props.extraData?.id,
    eventCode: props.eventCode,
    ...credit(clerk_code),
    wxMinId,
    path,
  }),
  source: ({ props: { data }, clerk_code, wxMinId, path }) => ({
    productCode: data?.code,
    ...credit(clerk_code),
    wxMinId,
    path,
    key: 'supplyDetails',
  }),
  clerk,
  // The host's panel has her enterprise, a chat only the room that was shared into it.
  pushLive: ({ props: { data, extraData }, clerk_code, wxMinId, path }) => ({
    roomId: extraData?.roomId,
    channelCode: data?.code ?? data?.channelCode,
    merchantCode: data?.code ?? data?.merchantCode,
    clerk_code,
    wxMinId,
    path,
    key: 'liveRoom',
  }),
  pullLive: ({ props: { data, extraData }, clerk_code, wxMinId, path }) => ({
    roomId: extraData?.roomId,
    channelCode: data?.channelCode,
    merchantCode: data?.merchantCode,
    ...credit(clerk_code),
    wxMinId,
    path,
    key: 'liveRoom',
  }),
  learning_voice: learning('voice'),
  learning_href: learning('href'),
  merchant: enterprise,
  estate: enterprise,
  dynamic: ({ props, clerk_code, wxMinId, path }) => ({
    newsId: props.data?.id,
    ...credit(clerk_code),
    wxMinId,
    path,
    merchantCode: props.merchantCode,
    key: 'dynamicDetails',
  }),
  invite: ({ props: { extraData }, clerk_code, wxMinId, path }) => ({
    merchantCode: extraData?.merchantCode,
    invite: true,
    role: extraData?.role,
    fromApp: true,
    clerkCode: clerk_code,
    wxAppId,
    wxMinId,
    path,
    key: 'applyPartner',
  }),
  helpCancer: ({ props }) => ({ pageId: props.data?.pageId }),
  presowing: ({ props, wxMinId, path }) => ({
    merchantCode: props.merchantCode,
    roomId: props.data?.chatroomId ?? '',
    wxAppId,
    wxMinId,
    path,
  }),
  temporaryClerk: ({ props, wxMinId, path }) => ({
    key: 'tempCardDetail',
    ...props.data,
    wxAppId,
    wxMinId,
    path,
  }),
}

/** What a mini program needs to open something shared as a card in a chat; empty for other types. */
export const packParamsByFriend = (pack: Pack): ShareParamsRecord => packers[pack.props.type]?.(pack) ?? {}
