import { LOGOUT } from '../calls/session'
import { forgetPartners } from '../cards/partnerCache'
import { addressOfCall } from '../config'
import { type Data, initialData } from '../data'
import { emit } from '../events'
import { encode, signedHeaders, USERAGENT } from '../httpClient'
import { forgetImAccount } from '../im'
import { forgetUserGlobals } from '../interfaceGlobals'
import { cleanAllUnRead } from '../messageCenter/msgTipsCenter'
import { files } from '../native/files'
import { imNative } from '../native/im'
import { netSocket } from '../native/netSocket'
import { pagedCache } from '../pagedCache'
import { pushService } from '../pushService'
import { isCurrent, nextSession, sessionNumber } from '../session'
import { d, type Field, type FieldPair, saves } from '../state'
import {
  agreementListAction,
  cartCountAction,
  configureStore,
  forgetProductsAction,
  merchantInfoAction,
  settlementSumAction,
  userInfoAction,
} from '../store'
import { forgetFields, forgetTraces } from './forgetTraces'

/** Milliseconds that a logout waits for the platform's answer. */
const PATIENCE = 5000

const STORED = ['http', 'user', 'userTagList', 'userTagTree', 'userTagListAll'] as const

/** The session's own fields, and the counters, which have a way of their own to begin anew. */
const SPARED = [...STORED, 'personalMsgTipsData']

/** Fields that a logout resets in `d` and in the storage. */
const PERSONAL_KEPT = [
  'ssdid',
  'messageSystemList',
  'messageUserList',
  'messageBiddingList',
  'esignSubmitData',
  'clerk_template',
  'merchantInfo',
  'merchantOrderNotice',
  'isPublicTagCode',
  'videoTime',
  'mainGroupId',
  'OccasionListUserDataMap',
  'selfMerchantName',
  'cartCount',
  'merchant_withdraw',
  'merchant_waiting',
  'merchant_incomeWait',
  'merchant_pending',
  'paying',
  'settled',
  'bankCards',
  'merchantBankCard',
  'order_waiting',
  'order_pending',
  'OutstandingOrdersIncome',
  'msgCenter_unread_minePromoterTeamSumIncomeLocal',
] as const

/** Tells the platform of the logout. The local session ends whatever it answers. */
const tellPlatform = async () => {
  const query = encode({ principal: d.user?.username, ssdid: d.ssdid })
  const url = addressOfCall(LOGOUT) + (query && `?${query}`)
  const headers = { ...signedHeaders('GET', url), 'user-agent': USERAGENT }
  const stop = new AbortController()
  const timer = setTimeout(() => stop.abort(), PATIENCE)
  d.http = null
  await fetch(url, { headers, signal: stop.signal }).catch(() => null)
  clearTimeout(timer)
}

const initialValues = (fields: readonly Field[]) => {
  const fresh: Data = initialData()
  return fields.map(field => [field, fresh[field]] as FieldPair)
}

/** Resets fields in `d` and in the storage. Answers true when the storage has failed; `d` is reset even then. */
const reset = async (fields: readonly Field[]) => {
  const pairs = initialValues(fields)
  const failed = await saves(pairs)
  if (failed) Object.assign(d, Object.fromEntries(pairs))
  return failed
}

/** A module of the host application that fails must not stop a logout. */
const tellHost = (tell: () => void) => {
  try {
    tell()
  } catch (error) {
    console.warn('the host application did not hear of the logout', error)
  }
}

const forgetUser = async (session: number) => {
  forgetFields(SPARED)
  forgetUserGlobals()
  await reset(PERSONAL_KEPT)
  await pagedCache.set('工作台', null)?.catch(() => null)
  await pagedCache.set('自己的企业名片', null)?.catch(() => null)
  await pagedCache.set('通讯录类别', null)?.catch(() => null)
  await forgetPartners()
  cleanAllUnRead()
  tellHost(netSocket.destInit)
  emit('emptyImList')
  tellHost(pushService.unbindAccount)
  // Pictures and recordings of messages that have not been sent.
  files.forget()
  await forgetTraces(session, SPARED)
}

const leave = async (clearStored: boolean) => {
  const session = nextSession()
  const userId = d.user?.id
  const { dispatch } = configureStore()
  const told = tellPlatform()
  dispatch(userInfoAction(null))
  dispatch(merchantInfoAction(null))
  dispatch(agreementListAction(null))
  dispatch(cartCountAction(0))
  dispatch(settlementSumAction({}))
  dispatch(forgetProductsAction)
  await told
  // Somebody signed in meanwhile: the new session is not ours to clear.
  if (!isCurrent(session)) return
  tellHost(imNative.imLogOut)
  emit('logoutClean')
  if (clearStored && (await reset(STORED))) emit('user')
  await forgetUser(session)
  if (userId && isCurrent(session)) await forgetImAccount(userId)
}

let leaving: { session: number; done: Promise<void> } | null = null

/**
 * Ends the session. Any number of callers may ask at once: the first one's logout serves them all. It
 * never fails: `callback` gets false when the local data is cleared.
 */
export const logout = async (callback?: (failed: false) => void, clearStored = true): Promise<void> => {
  if (!leaving || !isCurrent(leaving.session)) {
    const done = leave(clearStored)
    const mine = { session: sessionNumber(), done }
    leaving = mine
    done.finally(() => {
      if (leaving === mine) leaving = null
    })
  }
  await leaving.done
  callback?.(false)
}

/** True from the first request for a logout to its end. */
export const isLeaving = (): boolean => leaving !== null && isCurrent(leaving.session)
