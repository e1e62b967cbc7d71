import { feedCalls } from '../core/calls/feeds'
import { shortVideoCalls } from '../core/calls/shortVideos'
import { service } from '../core/service'
import { d } from '../core/state'
import { configureStore } from '../core/store'

export const shortVideoApi = service({
  ...shortVideoCalls,
  getVideoList: feedCalls.getVideoListAsync,
  getVideoInfoByIdAsync: shortVideoCalls.getVideoInfoById,
})

/** The code of the user's present enterprise. */
export const ownMerchantCode = (): string =>
  configureStore().getState().MerchantInfoReducer?.code ?? d.user?.merchantCode ?? ''
