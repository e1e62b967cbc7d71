import { shareCalls } from '../../app/core/calls/share'
import { findCard } from '../cards/cards'
import { answers } from '../core/answers'
import { refuse } from '../core/refusal'
import { miniProgramOf } from '../enterprises/miniPrograms'
import { findGoods } from '../goods/store'
import { people } from '../people/people'
import { noteShare } from '../radar/shares'
import { codePicture } from './codePictures'
import { keepRecord, recordOf } from './records'
import { shorten } from './shortLinks'

type Query = Record<string, string | undefined>

const queryOf = (params: Query): string =>
  new URLSearchParams(
    Object.entries(params).filter((one): one is [string, string] => Boolean(one[1])),
  ).toString()

/** The web page that shows what a mini-program code opens, by the key of its record. */
const webPages: Record<string, string> = {
  index: 'index',
  merchantHome: 'index',
  businessCardDetail: 'cardsIndex',
  goodsDetail: 'commodityShare',
  supplyDetails: 'supplyDetails',
  liveRoom: 'liveRoom',
  waitVerification: 'waitVerification',
}

export const shareEndpoints = answers(shareCalls, {
  getBatchId: (record, { world }) => keepRecord(world, record),
  getParamsByBatchId: ({ id }, { world }) => recordOf(world, id) ?? refuse('分享已失效', 'batch.unknown'),
  getCollectShareData(record, { world, visitor }) {
    noteShare(world, visitor?.id, record)
    return null
  },
  getMerchantWxMinCode: ({ value }) => miniProgramOf(value),
  aliyun_short_url_captcha: ({ url }, { world, origin }) => origin + shorten(world, url),

  getShareProductPyqH5Url: ({ sharePath, ...query }, { pages }) =>
    `${pages}/share/${sharePath}?${queryOf(query)}`,

  /** Without an invitation code the link credits the user who is named. */
  getShareProductPyqUrl({ id, userId = '', inviteCode }, { world, pages }) {
    const clerk_code = inviteCode || people(world).get(userId)?.user.code
    return `${pages}/share/commodityShare?${queryOf({ eventCode: findGoods(world, id).code, clerk_code })}`
  },

  clerk_update_share({ cardId = '' }, { world, visitor }) {
    noteShare(world, visitor?.id, { shareType: 'clerk', clerkId: findCard(world, cardId).id })
    return null
  },

  getEventWxShareParams({ eventCode, activityType }, { world }) {
    const { code } = findGoods(world, eventCode)
    return { path: `goodsPackage/pages/goods/goods?${queryOf({ eventCode: code, activityType })}` }
  },

  wxmlShareCodeV2: record => ({ path: `clerkPackage/pages/card/card?${queryOf(record)}` }),

  /** Stands in for WeChat's round codes: a scanner reads the web page of the same thing. */
  wxmlQrcodeMapWithId({ scene = '', page, width, appId }, { world, origin, pages }) {
    const [, batchId] = /^batchId=(\w+)$/.exec(scene) ?? []
    // A code without a record is known by the name of its page.
    const { key = page?.split('/').at(-1) ?? '' } = recordOf(world, batchId) ?? {}
    const target = Object.hasOwn(webPages, key) ? webPages[key] : 'miniProgram'
    const query = batchId ? { batchId } : { scene, page, appId }
    return origin + codePicture(`${pages}/share/${target}?${queryOf(query)}`, Number(width))
  },

  /** This client's scanner takes the code for an invitation. */
  wechatInviteQrcode: ({ code: inviteCode }, { origin }) =>
    origin + codePicture(JSON.stringify({ type: 'inviteCode', inviteCode }), 600, 'H'),
})
