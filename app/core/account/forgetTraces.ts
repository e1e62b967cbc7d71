import { initialData } from '../data'
import { isCurrent } from '../session'
import { d, type Field } from '../state'
import { storage } from '../storage'

/** Fields that nobody's logout changes: where the running client stands, and what it knows of the phone around it. */
const OF_THE_CLIENT = [
  'scenes',
  'MainHomeTabProps',
  'showLogin',
  'showLoginOther',
  'showChoose',
  'actionCounter',
  'restartTime',
  'WWIDTH',
  'WHEIGHT',
  'fontDisplay',
  'deviceVersion',
  'wxInstalled',
  'collect_merchant',
  'lng',
  'lat',
  'location',
  'cityList',
] satisfies Field[]

/** Fields that a logout keeps: settings of this phone, and catalogues that are the same for everybody. */
const OF_THE_PHONE: string[] = [
  ...OF_THE_CLIENT,
  'uniqueId',
  'rsa',
  'rsaKey',
  'wxAppId',
  'switchMode',
  'guideEnded',
  'bannersOff',
  'checkVersionTime',
  'disPlayWidth',
  'displayScreen',
  'restartScreenTime',
  'MerchantClertInvateBtnY',
  // Names the users whom this phone has reminded of their contracts.
  'esignTimesTipPopList',
  // Both name their users. Whoever pays while his session expires would otherwise pay again after the login.
  'sentPayments',
  'toldTeamIncomes',
  'beautyData',
  'event_hidden',
  'city',
  'cityDefault',
  'locationCity',
  'historyCity',
  'shippingAddress01',
  'tagAllList',
  'tagMap',
  'tagMerchantList',
  'searchHotList',
  'advertList',
  'advertMerchantList',
  'advertPlazaList',
  'advertProductList',
] satisfies Field[]

/**
 * Storage keys that are no fields of `d`: the browser's vault, the stand-in for the phone's contacts, and the ids of the
 * texts of cards, each of which only the card's owner reads.
 */
const NOT_OURS = /^(vault:|contactBook$|clerkBless)/

const isOfUser = (key: string) => !OF_THE_PHONE.includes(key) && !NOT_OURS.test(key)

/**
 * Puts back what `core/data.ts` declares, but for what is the phone's own and what is `spared`. It happens at once: the
 * next user may set the same fields before the storage is empty.
 */
export const forgetFields = (spared: readonly string[]): void => {
  const fresh = Object.entries(initialData())
  Object.assign(d, Object.fromEntries(fresh.filter(([key]) => isOfUser(key) && !spared.includes(key))))
}

/**
 * Removes all that the features have kept or put into `d`, but for what is the phone's own and what is
 * `spared`. So a new field is forgotten at a logout without anybody having to think of it.
 */
export const forgetTraces = async (session: number, spared: readonly string[]): Promise<void> => {
  const isTrace = (key: string) => isCurrent(session) && isOfUser(key) && !spared.includes(key)
  const removed = await storage.removeWhere(isTrace).catch((): string[] => [])
  const fresh: Record<string, unknown> = initialData()
  for (const key of Object.keys(d).filter(isTrace)) {
    if (!(key in fresh)) Reflect.deleteProperty(d, key)
    else if (removed.includes(key)) Object.assign(d, { [key]: fresh[key] })
  }
}
