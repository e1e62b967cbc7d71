/** Identities, names and links of the product. All are settings of the build. */
import { HOST, OBJECTS, PAGES, SHARE_PAGES } from './config'

export const APP_NAME = '汀岚云集'
export const APP_NAME_STRING = APP_NAME
export const APP_SHORT_NAME = '汀岚'
export const Customer_NAME = `${APP_SHORT_NAME}客服`

/** Contacts of the customer service. */
export const hotline = process.env.EXPO_PUBLIC_HOTLINE ?? '400-800-1234'
export const serviceWechats = (
  process.env.EXPO_PUBLIC_SERVICE_WECHATS ?? 'tinglan-kefu1,tinglan-kefu2'
).split(',')
export const serviceQQs = (process.env.EXPO_PUBLIC_SERVICE_QQS ?? '800012345').split(',')

/** WeChat: the app itself, and the mini programs for consumers and enterprises. */
export const wxAppId = process.env.EXPO_PUBLIC_WX_APP ?? 'wx-local-app'
export const wxMinId = process.env.EXPO_PUBLIC_WX_MINI ?? 'gh-local'
export const wxMinAppIdTLYJ = process.env.EXPO_PUBLIC_WX_MINI_APP_TLYJ ?? 'wx-local-tlyj'
export const wxMinIdTLYJ = process.env.EXPO_PUBLIC_WX_MINI_TLYJ ?? 'gh-local-tlyj'
export const wxMinAppIdMerchant = process.env.EXPO_PUBLIC_WX_MINI_APP_MERCHANT ?? 'wx-local-merchant'
/** The mini program that takes payments. */
export const wxMinIdPay = process.env.EXPO_PUBLIC_WX_MINI_PAY ?? 'gh-local-pay'
/** The exclusive mini program: the id that a code names, and the user name that a card names. */
export const wxMinAppIdExclusive = process.env.EXPO_PUBLIC_WX_MINI_APP_EXCLUSIVE ?? 'wx-local-exclusive'
export const wxMinIdExclusive = process.env.EXPO_PUBLIC_WX_MINI_EXCLUSIVE ?? 'gh-local-exclusive'
/** The mini program in which stores write off orders. */
export const wxMerchantAppId = process.env.EXPO_PUBLIC_WX_MERCHANT_APP ?? wxMinAppIdMerchant

/** Pages behind the codes that people scan; a query names what they open. */
export const minCode_home = `${SHARE_PAGES}/merchantHome`
export const minCode_sceneJoin = `${SHARE_PAGES}/sceneJoin`
export const minCode_promoter = `${SHARE_PAGES}/promoter`
export const minCode_clerkApply = `${SHARE_PAGES}/clerkApply`

/** Pictures of the customer service, and of a group that has none. */
export const customerServiceAvatar =
  process.env.EXPO_PUBLIC_SERVICE_AVATAR ?? `${HOST}/pictures/portrait/headphone/0.png`
export const defaultGroupImage = `${HOST}/pictures/logo/speech-balloon/0.png`

/** Ground of the goods posters, 297 × 528 units. */
export const productPoster1 = process.env.EXPO_PUBLIC_PRODUCT_POSTER ?? `${OBJECTS}/goodsPoster.jpg`

/** Root of the industry tree, shown as "全部". */
export const ROOT_TAG = 'merchant'

/** The code of the goods with which an enterprise buys its place among the benchmark enterprises. */
export const BENCHMARK_OFFER = '2035727062074107798'

const page = (name: string) => `${PAGES}/pages/${name}.html`

export const link_useAgree = page('agreement')
export const link_aboutUs = page('about')
export const privacy_policy = page('privacy')
export const link_auditStandard = page('audit-standard')
export const link_groupIntroduce = page('groups')
export const link_merchantEnter = page('checkin')
export const link_playIntroduce = page('play-types')
export const link_publicIntroduce = page('publishing-rules')
export const link_howToPlay = `${PAGES}/static/brightloom/protocol/how_to_play.html`
export const link_promoterGuide = page('promoter-guide')
export const link_promoterIntroduce = page('promoter')
export const promoter_wallet_money = page('promoter-amounts')
export const link_services = page('services')
export const link_agentAgreement = page('agent-agreement')
export const link_commitmentLetter = page('commitment')
/** The model of the letter with which an enterprise lets somebody collect its money. */
export const licenseTemplate_n = page('authorization-letter')
export const RechargeRule = page('recharge-rule')
/** What the amounts of the wallet mean. */
export const wallet_money = page('wallet-amounts')

/** How each way of selling works, for goods that are sent and for those that are not. */
const playPages = (name: string) => ({ entityGood: page(name), virtualGood: page(`${name}-virtual`) })
export const link_originUrl = playPages('play-original')
export const link_universalRebateUrl = playPages('play-rebate')
export const link_inrewardUrl = playPages('play-inreward')

/** The check-in of enterprises; pages named "Test" belong to test builds. */
export const upgradeCosttime = page('checkin-rules')
export const checkinServices = page('checkin-services')
export const checkinServicesTest = page('checkin-services-test')
export const checkinServicesDetail = page('checkin-service')
export const checkinServicesDetailTest = page('checkin-service-test')
export const checkin_payment_explain = page('checkin-payment')
export const checkinProtocolFile = page('checkin-contract')
/** The letter of invitation for public offices, to read and to fill in. */
export const checkinOfficeDocHtml = page('office-invitation')
export const checkinOfficeDocWord = `${OBJECTS}/office-invitation.docx`

const invitation = (name: string) => `${OBJECTS}/invitations/${name}.jpg`

/** Thumbnails of a promoter's invitations in a WeChat chat. */
export const link_365Invite = invitation('card-thumb')
export const link_personalInvite = invitation('exclusive-thumb')
export const link_merchantInvite = invitation('business-thumb')
export const link_channelInvite = invitation('channel-thumb')
export const link_ultimateInvite = invitation('ultimate-thumb')

/** Grounds of a promoter's posters; each leaves a place free for the code. */
export const invitationMerchant = invitation('business')
export const invitationChannel = invitation('channel')
export const invitationUltimate = invitation('ultimate')
export const invite365 = invitation('card')
export const inviteExclysive = invitation('exclusive')
/** Ground of the picture that invites people to the app. */
export const downAppBg = invitation('app')
