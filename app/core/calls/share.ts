import {
  CLOUD_URL,
  get,
  gives,
  givesNothing,
  givesOrNull,
  ORDER_URL,
  type Params,
  params,
  post,
  REMOTE_URL,
} from '../call'
import type { MerchantWxMinInfo, ShareCollectRecord, ShareParamsRecord } from '../types/share'

/** Lists and records inside a shared record travel as JSON text. */
const flat = (record: ShareParamsRecord) =>
  Object.fromEntries(
    Object.entries(record).map(([key, value]) => [
      key,
      typeof value === 'object' && value ? JSON.stringify(value) : value,
    ]),
  ) as Params

export const shareCalls = {
  /** Keeps what a share opens; answers the batch id that stands for it. */
  getBatchId: post(
    `${REMOTE_URL}/biz/params/save`,
    (record: ShareParamsRecord) => flat(record),
    givesOrNull<string>,
    'reads',
  ),
  getParamsByBatchId: get(
    `${REMOTE_URL}/biz/params/get`,
    params<{ id: string }>,
    givesOrNull<Record<string, string | undefined>>,
  ),
  /** Counts a share. */
  getCollectShareData: post(
    `${REMOTE_URL}/collect/collectShareOperation`,
    params<ShareCollectRecord>,
    givesNothing,
    'reads',
  ),
  getMerchantWxMinCode: get(
    `${REMOTE_URL}/biz/merchant/wechat/get/wechat`,
    params<{ key: 'merchantCode'; value: string; type: 'wxml' }>,
    givesOrNull<MerchantWxMinInfo>,
  ),
  aliyun_short_url_captcha: post(
    `${REMOTE_URL}/shortUrl/new`,
    (url: string) => ({ url }),
    gives<string>,
    'reads',
  ),
  /** Address of the web page that shows something to people without the app. */
  getShareProductPyqH5Url: get(
    `${REMOTE_URL}/share/h5Url`,
    params<{ shareCtx: string; sharePath: string; higherLevelCode: string } & Params>,
    gives<string>,
  ),
  /** The long link of goods, for a text message. `id` is the code of their offer. */
  getShareProductPyqUrl: get(
    `${REMOTE_URL}/share/productUrl`,
    params<{ type: 'merchantProduct'; id?: string; userId?: string; inviteCode?: string }>,
    givesOrNull<string>,
  ),
  clerk_update_share: post(`${CLOUD_URL}/share`, (cardId: string) => ({ cardId }), givesNothing, 'reads'),
  /** The page of goods in the mini program, with its query. */
  getEventWxShareParams: get(
    `${ORDER_URL}/event/wxShareParams`,
    (eventCode: string, activityType: string) => ({ eventCode, activityType }),
    gives<{ path: string }>,
  ),
  /** The page of a card in the mini program, with its query. */
  wxmlShareCodeV2: post(
    `${REMOTE_URL}/wxml/shareCode`,
    (record: ShareParamsRecord) => flat(record),
    gives<{ path: string }>,
    'reads',
  ),
  /** Makes the code of a page in a mini program; answers the address of its picture. */
  wxmlQrcodeMapWithId: get(
    `${REMOTE_URL}/wxml/qrcode`,
    params<{
      userId: string
      merchantCode: string | null
      width: number
      scene: string
      page: string
      appId: string
    }>,
    gives<string>,
  ),
  /** The code by which others accept a user's invitation; answers the address of its picture. */
  wechatInviteQrcode: get(`${REMOTE_URL}/invite/qrcode`, (code: string) => ({ code }), gives<string>),
}
