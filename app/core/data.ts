/**
 * The fields of the global data record. Those marked "Kept" survive a restart: they are written through `save`
 * (see state.ts). Money is integer fen, times are epoch milliseconds.
 */

import type { AdvertRecord } from './calls/feeds'
import type { PlaceTag } from './calls/places'
import type { PublicKey } from './cipher'
import { SERVER_NAME, SHOPPING, VERSION } from './config'
import { reservedFields } from './reservedFields'
import type { Tag } from './types/basics'
import type { ClerkCard } from './types/card'
import type { MessageCounters, MessageTotals, UserMessage } from './types/counters'
import type { AuditedEnterprise, Enterprise } from './types/enterprise'
import type { GoodsEvent } from './types/goods'
import type { LearningType } from './types/learning'
import type { Scene } from './types/navigation'
import type { CustomerDots, StoreDots } from './types/orderDots'
import type { AreaTree, City, Position } from './types/places'
import type { OrderPush } from './types/pushes'
import type { SourceRecord } from './types/source'
import type { Credentials, User } from './types/user'

export const initialData = () => ({
  // Session and identity
  /** Null means logged out. Kept. */
  user: null as User | null,
  /** Kept in the vault. */
  http: null as Credentials | null,
  rsa: null as PublicKey | null,
  rsaKey: undefined as PublicKey | undefined,
  /** Id of this login; a login elsewhere announces another one. Kept with the session. */
  ssdid: null as string | null,
  /** Id of this installation, 16 random characters. Kept. */
  uniqueId: '',
  loginTime: 0,
  /** The login screen is open. */
  showLogin: false,
  showLoginOther: false,
  showChoose: false,
  isCustomer: 0,
  /** Whom the messaging service has let in last. Kept. */
  imUserId: null as string | null,
  inviteCode: null as string | null,
  shareUserCode: {} as Record<string, any>,
  certIdStatus: 0,
  certIdStatusAdv: 0,
  certPhoneStatus: 0,
  deviceVersion: VERSION,
  wxAppId: null as string | null,
  wxInstalled: false,
  collect_merchant: undefined as boolean | undefined,

  // Mode, navigation and display
  switchMode: SHOPPING as string,
  /** The navigation stack, bottom first. Only the navigation host writes it. */
  scenes: [] as Scene[],
  MainHomeTabProps: null as object | null,
  /** The conversation now open; its messages do not count as unread. */
  sessionId: null as string | null,
  restartTime: 0,
  WWIDTH: 0,
  WHEIGHT: 0,
  fontDisplay: 1,
  /** Seconds left of running countdowns, by counter key. */
  actionCounter: {} as Record<string, number>,

  // Location and city
  lng: null as number | null,
  lat: null as number | null,
  /** The position as the map facility answered it. */
  location: null as Position | null,
  /** The chosen city, from the position only while none is chosen. Kept. */
  city: null as City | null,
  /** The city in which the phone is. Kept. */
  locationCity: null as City | null,
  searchCity: null as City | null,
  cityDefault: null as City | null,
  cityList: null as City[] | null,
  /** Cities chosen lately, oldest first. Kept. */
  historyCity: [] as City[],
  /** The area tree of provinces, cities and districts. */
  shippingAddress01: null as AreaTree | null,

  // Caches of catalogue and home
  /** Kinds of places. Kept. */
  tagAllList: null as PlaceTag[] | null,
  tagMerchantList: null as { subs: Tag[] } | null,
  tagMerchantHomeList: null as Tag[] | null,
  tagMap: {} as Record<string, string>,
  merchantTagCode: null as string | null,
  isPublicTagCode: null as boolean | null,
  merchantDragonList: null as Enterprise[] | null,
  advertMerchantList: null as AdvertRecord[] | null,
  /** Adverts of the shopping screens. Kept. */
  advertProductList: null as AdvertRecord[] | null,
  advertPlazaList: null as AdvertRecord[] | null,
  /** The first goods of the home, and of the list of all goods. Kept. */
  productHomeList: null as GoodsEvent[] | null,
  productList: null as GoodsEvent[] | null,
  hotMerchantHomeCountryList: [] as Enterprise[],
  hotMerchantHomeProvinceList: [] as Enterprise[],
  hotMerchantHomeLocalList: [] as Enterprise[],
  hotMerchantHomeRecommendList: [] as GoodsEvent[],
  LearningTypeData: null as LearningType | null,
  liveDemandCacheList: null as any,
  userTagList: null as any,
  userTagTree: null as any,
  userTagUnselectedTree: null as any,
  userTagListAll: null as any,

  // Search
  search: null as string | null,
  /** What the user saved on an application for a card; `role` is the position. */
  clerk_template: null as Record<
    'name' | 'role' | 'phone' | 'email' | 'headimg' | 'qq' | 'wx',
    string
  > | null,
  searchRecords: null as string[] | null,
  favoriteSearchRecords: [] as string[],
  searchHotList: null as { keyword: string }[] | null,
  selectedTag: null as Tag | null,

  // The user's enterprise
  merchantInfo: {} as Partial<AuditedEnterprise> | null,
  merchantOrderNotice: {} as Record<string, { e: OrderPush; time: number }>,
  selfMerchantName: '',
  productRemoveNotice: false,
  updateProductPriceNotRead: false,
  CategorySelectPageMerchantCode: null as string | null,
  CategorySelectPageIsStaff: false,
  MerchantClertInvateBtnY: null as number | null,
  mainGroupId: '',
  /** The user's cards in enterprises, as the card hub last loaded them. */
  mineMerchantClerkList: null as ClerkCard[] | null,
  ableEditeEndTime: true,
  esignSubmitData: null as any,
  esignTimesTipPopList: null as { userId: string; times: number }[] | null,
  /** Portraits of the first members, by occasion. Kept. */
  OccasionListUserDataMap: {} as Record<string, string[]>,
  relevantData: undefined as SourceRecord | undefined,

  // Wallet and settlement, fen or counts
  balance: 0,
  income: 0,
  bufferIncome: 0,
  token: 0,
  personalWalletCutRadio: null as number | null,
  merchant_withdraw: 0,
  merchant_waiting: 0,
  merchant_incomeWait: 0,
  merchant_pending: 0,
  paying: 0,
  settled: 0,
  bankCards: 0,
  merchantBankCard: 0,
  order_waiting: 0,
  order_pending: 0,
  OutstandingOrdersIncome: 0,
  bHaveShowMineWalletPop: 0,
  cartCount: undefined as number | undefined,

  // Messages and counters
  personalMsgTipsData: {} as Partial<MessageCounters>,
  allMessageCount: 0,
  /** The team income that a promoter was last told, in fen. Kept. */
  msgCenter_unread_minePromoterTeamSumIncomeLocal: 0,
  /** The check-ins of a year against which a promoter is measured; the promoter centre sets it. */
  minYearCount: undefined as number | undefined,
  /** Messages of the older kind. Kept. */
  messageSystemList: [] as UserMessage[],
  messageUserList: [] as UserMessage[],
  messageBiddingList: [] as UserMessage[],
  newMessageSystemCount: 0,
  newMessageUserCount: 0,
  newMessageBiddingCount: 0,
  newMessageCount: 0,
  newTaskCount: 0,
  task_ds_active: 0,
  task_d_finished: 0,
  task_s_finished: 0,
  task_ds_matter: 0,
  msgSetting: null as Record<string, number> | null,
  biddingChannelEnable: true,

  // Media, live and display options
  event_hidden: SERVER_NAME === 'test' ? 0 : 1,
  /** Longest video in seconds that the enterprise may upload. */
  videoTime: 0,
  videoUploadTime: 1,
  LivePushRoomSoundSettingList: [
    { name: '订单音效', value: 1 },
    { name: '红包音效', value: 1 },
  ],
  /** Targets in enterprises' own mini programs, by enterprise code and page. */
  wechatRouteStorage: null as Record<string, { userName?: string; path?: string }> | null,
  checkVersionTime: undefined as number | undefined,

  ...reservedFields(),
})

/**
 * All fields of `d`. A feature adds its own in its `data.ts` (see `app/shell/data.ts`); they have no
 * initial value, so they are optional.
 */
export interface Data
  extends ReturnType<typeof initialData>,
    Partial<StoreDots & CustomerDots & MessageTotals> {}

/** The fields of `d` that hold a number. */
export type CountField = keyof {
  [Key in keyof Data as Data[Key] extends number | null | undefined ? Key : never]: Key
}
