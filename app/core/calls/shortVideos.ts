import { get, gives, givesNothing, givesPage, params, post, REMOTE_URL } from '../call'
import type { ShortVideoPublishRequest, ShortVideoRecord } from '../types/shortVideo'

/** An enterprise's own short videos. The public list is among the `feedCalls`. */
export const shortVideoCalls = {
  shortVideoPublish: post(
    `${REMOTE_URL}/biz/video/publishVideo`,
    params<ShortVideoPublishRequest>,
    givesNothing,
  ),
  shortVideoEdit: post(`${REMOTE_URL}/biz/video/editVideo`, params<ShortVideoPublishRequest>, givesNothing),
  /** Several ids are joined by commas. */
  shortVideoDelete: post(`${REMOTE_URL}/biz/video/delete`, params<{ ids: string }>, givesNothing),
  /** How many drafts the enterprise has. */
  getMerchantDraftVideoInfo: get(
    `${REMOTE_URL}/biz/video/getStoreDraftVideoInfo`,
    params<{ merchantCode: string; isDraft: 0 }>,
    gives<{ count: number }>,
  ),
  getMerchantVideoList: get(
    `${REMOTE_URL}/biz/video/getBVideoList`,
    params<{ pageIndex: number; pageLimit: number; merchantCode: string; isDraft: 0 | 1 }>,
    givesPage<ShortVideoRecord>,
  ),
  getVideoInfoById: get(
    `${REMOTE_URL}/biz/video/getVideoInfoById`,
    params<{ id: number | string }>,
    gives<ShortVideoRecord>,
  ),
}
