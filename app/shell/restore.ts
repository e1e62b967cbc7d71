import { BUSINESS, SHOPPING } from '../core/config'
import { loadPagedCache } from '../core/pagedCache'
import { reportError } from '../core/reportError'
import { d, load, save } from '../core/state'
import { configureStore, merchantInfoAction, switchModeAction, userInfoAction } from '../core/store'
import type { AuditedEnterprise } from '../core/types/enterprise'

/** Fields that screens read from `d` without loading them first. */
const KEPT = [
  'user',
  'http',
  'ssdid',
  'rsa',
  'uniqueId',
  'loginTime',
  'merchantInfo',
  'city',
  'locationCity',
  'cityDefault',
  'historyCity',
  'wxAppId',
  'event_hidden',
  'merchantOrderNotice',
  'LivePushRoomSoundSettingList',
  'updateProductPriceNotRead',
  'bHaveShowMineWalletPop',
  'esignSubmitData',
  'videoTime',
  'isPublicTagCode',
  'mainGroupId',
  'tagMerchantList',
  'shippingAddress01',
  'advertProductList',
  'productHomeList',
  'searchRecords',
  'searchHotList',
  'favoriteSearchRecords',
] as const

/** A stored session counts only whole: without its secret the user is a guest. */
const restoreSession = async () => {
  // All at once: on a phone each answer comes from another thread, and the first screen waits for the last one.
  await Promise.all([...KEPT.map(key => load(key)), loadPagedCache()])
  if (d.user && !d.http) d.user = null
  const { dispatch } = configureStore()
  dispatch(userInfoAction(d.user))
  if (d.user && d.merchantInfo?.code) dispatch(merchantInfoAction(d.merchantInfo as AuditedEnterprise))
}

/** The business mode survives a restart only for a signed-in user. */
const settleMode = async () => {
  const kept = await load('switchMode')
  const mode = kept === BUSINESS && d.user ? BUSINESS : SHOPPING
  configureStore().dispatch(switchModeAction(mode))
  d.switchMode = mode
  if (kept !== mode) save('switchMode', mode)
}

/** Brings back what the phone has kept; then the main tabs show. */
export const restore = async (): Promise<void> => {
  await restoreSession().catch(error => reportError('the kept session', error))
  await settleMode()
}
