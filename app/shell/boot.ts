import { reachUser } from '../core/account/reachUser'
import { wxAppId } from '../core/appConstants'
import { catalogueCalls } from '../core/calls/catalogue'
import { sessionCalls } from '../core/calls/session'
import { BUSINESS, SHOPPING } from '../core/config'
import { emit } from '../core/events'
import { loginIm, updateMsgSetting } from '../core/im'
import { loadPagedCache } from '../core/pagedCache'
import { pushService } from '../core/pushService'
import { reachWechat } from '../core/reachWechat'
import { service } from '../core/service'
import { d, load, save, saves } from '../core/state'
import { configureStore, merchantInfoAction, switchModeAction, userInfoAction } from '../core/store'

const { initialData, configVars } = service({
  initialData: sessionCalls.initialData,
  configVars: catalogueCalls.configVars,
})

/** Fields that the client needs before its first screen is complete. */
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
  'esignTimesTipPopList',
  'videoTime',
  'isPublicTagCode',
  'mainGroupId',
  'tagMerchantList',
  'shippingAddress01',
  'advertProductList',
  'productHomeList',
]

const MOST_TRIES = 5

/** A stored session counts only whole: without its secret the user is a guest. */
const restoreSession = async () => {
  for (const key of KEPT) await load(key)
  await loadPagedCache()
  if (d.user && !d.http) d.user = null
  const { dispatch } = configureStore()
  dispatch(userInfoAction(d.user))
  if (d.user && d.merchantInfo?.code) dispatch(merchantInfoAction(d.merchantInfo))
}

const greetUser = () => {
  pushService.init(reachUser)
  if (!d.user?.id) return
  updateMsgSetting()
  emit('FocusStore')
  loginIm()
}

/** The business mode survives a restart only for a signed-in user. */
const settleMode = async () => {
  const kept = await load('switchMode')
  const mode = kept === BUSINESS && d.user ? BUSINESS : SHOPPING
  configureStore().dispatch(switchModeAction(mode))
  d.switchMode = mode
  if (kept !== mode) save('switchMode', mode)
}

const readSwitches = async () => {
  const answer = await configVars()
  if (!answer.success) return
  const { apple_event_hidden: hidden, collect_merchant } = answer.data ?? {}
  if (hidden) save('event_hidden', Number.parseInt(hidden, 10))
  d.collect_merchant = collect_merchant === 'true'
}

const meetWechat = async () => {
  d.wxAppId ||= wxAppId
  d.wxInstalled = await reachWechat()
}

const fetchInitialData = async () => {
  for (let tries = 0; tries < MOST_TRIES; tries++) {
    const answer = await initialData()
    if (!answer.success || !answer.data?.rsa) continue
    const { rsa, cityDefault, wechatParams } = answer.data
    const failed = await saves([
      ['rsa', rsa],
      ['cityDefault', cityDefault],
      ['wxAppId', wechatParams.appId],
    ])
    return !failed
  }
  return false
}

interface Steps {
  /** The kept fields are there. */
  init?: () => void
  /** Everything has been tried; runs in every case. */
  finish?: () => void
}

const guard = async (work: () => unknown) => {
  try {
    return await work()
  } catch (error) {
    console.error('start-up', error)
    return false
  }
}

/** Runs the start-up behind the first screen; answers whether the platform's data could be had. */
export const boot = async ({ init, finish }: Steps): Promise<boolean> => {
  await guard(restoreSession)
  await guard(() => init?.())
  await guard(greetUser)
  await guard(settleMode)
  guard(readSwitches)
  guard(meetWechat)
  const complete = Boolean(await guard(fetchInitialData))
  finish?.()
  return complete
}
