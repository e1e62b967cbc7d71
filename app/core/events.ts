/**
 * The app-wide event bus. `AppEvents` maps every event to its payload. Here stand the events of the core,
 * the kit and the shell; a feature adds its own in its `events.ts` (see `app/wallet/events.ts`).
 */
import type { ContactForm } from './contactsStandIn'
import type { StandInPayment } from './payStandIn'
import { reportError } from './reportError'
import type { Toast } from './toast'
import type { MessageCounterEvents, OlderCounters } from './types/counters'
import type { ImMessageNotice } from './types/groups'
import type { ImMessageRecord } from './types/im'
import type { SharedRoom } from './types/live'
import type { NavView, SharedPage } from './types/navigation'
import type { CustomerDots, StoreDots } from './types/orderDots'
import type { City, LocationRecord } from './types/places'
import type { PushEvents } from './types/pushes'
import type { User } from './types/user'
import type { WechatQuestion, WechatSending } from './types/wechat'

export interface AppEvents extends MessageCounterEvents, OlderCounters, PushEvents, StoreDots, CustomerDots {
  // Layers that the app draws above all screens
  toast: Toast
  /** Other dialogs wait to be answered. */
  dialogs: null
  /** The stand-in for the WeChat app asks whether this app may know its user. */
  wechatAuthorise: WechatQuestion
  /** The stand-in for the WeChat app got a message to send. */
  wechatSend: WechatSending
  /** The network is poor. */
  isWeaknet: null
  /** State of the footer of some list that loads more. */
  loadingFooter: string
  /** Another text to search for stands in `d.search`. */
  search: null

  /** Bytes of the local file that is being uploaded. */
  uploadProgress: { path: string; currentSize: number; totalSize: number }

  // Navigation
  NavView: NavView
  TabJump: { tabName: string }
  MainHomeToTop: null
  ChooseClient: { notSwitchClient?: boolean } | null
  switchModeEvent: { modeName: string }
  switchModeCompleteEvent: { modeName: string }
  /** A shared link asks for a page. */
  SharePageJump: SharedPage
  PageJump: SharedPage
  PageJumpWxMin: SharedPage
  /** Shows the card tab, in business. */
  mainTabJumpTo: null
  MainCardRefresh: null

  // Start-up and the clock
  MainLoadFinish: null
  FocusStore: null
  /** The user no longer follows an enterprise. */
  cancelFocus: null
  /** The user has taken goods or a post out of the favourites. */
  cancelCollection: null
  advertReload: null
  hotReload: null
  biddingReload: null
  tableTaskReload: null

  // Places
  /** The phone has a new position. */
  locationChange: null
  locationCityChange: null
  /** The city of the whole client was chosen. */
  citySelected: City
  cityOnSelect: { city: City }
  /** The place picker has closed. */
  mapShowEvent: boolean
  /** A place was picked for whoever listens. */
  locationSelect: LocationRecord

  // Session
  user: null
  messageRefresh: null
  taskRefresh: null
  /** JSON text of {status, resultCode, message}. */
  http: string
  Logout: null
  logoutClean: null
  onLoginSuccess: null
  loginOther: { ssdid?: string; time?: { time: number } }
  /** The push line is open again after a break. What was pushed meanwhile never comes. */
  pushesMissed: null
  getUserWorkSuccess: User
  emptyImList: null
  /** The user has chosen a role after signing in. */
  loginChooseClientCompleteEvent: null

  // Enterprises, cards and groups
  /** A small shop's check-in is paid or submitted. */
  '365StoreEnter': null
  /** An action needs the user's own enterprise, which has expired. */
  showPastDuePay: null
  /** Data of the user's enterprise was handed in. */
  MerchantManageEdit: null
  GroupCreatedSuccessfully: null
  /** A request to join the group of this id has become an application. */
  HuanXinImGroupApplyPost: string
  /** Name, picture or members of a group have changed. */
  groupNameChange: { groupId: string; headimg?: string } | null
  /** A login to the messenger has ended, whether it succeeded or not. */
  ringLetterLoginSuccess: null
  /** The user has read, sent, recalled or deleted messages. */
  MessageCallbackRefresh: null
  /** A message of the user's has gone out into the conversation with this id. */
  messageSent: { id: string; record: ImMessageRecord }
  /** Portraits of group members have come to the phone. */
  LocalImageLoadComplete: null
  IMPushEvent: ImMessageNotice[]
  /** A private live room asks for its password. */
  showAlertInputPopups: RoomPassword

  // Orders
  /** The user has placed an order. */
  merchantTaskNew: null
  /** An order of the user's, as buyer or seller, has changed. */
  taskMerchantManage: null

  // Payments
  payStandIn: StandInPayment
  /** The stand-in for the phone's contacts is to show its form. */
  contactsStandIn: ContactForm
  /** An open payment for the user's enterprise was given up. */
  mainMineUserInfo: null
}

export interface RoomPassword {
  item: object
  /** The share that led the user to the room. */
  shareData?: SharedRoom
  userId: string
  code: string
  title: string
  placeholder: string
  pageType: 'live'
}

export type EventName = keyof AppEvents
type Listener<K extends EventName> = (payload: AppEvents[K]) => void

const listeners = new Map<EventName, Set<Listener<any>>>()

/** Adds a listener and answers the function that removes it. Components use `useListen`. */
export const listen = <K extends EventName>(event: K, listener: Listener<K>): (() => void) => {
  const own: Listener<K> = payload => listener(payload)
  const all = listeners.get(event) ?? new Set()
  listeners.set(event, all.add(own))
  return () => all.delete(own)
}

/** Calls the listeners in the order in which they were added; one that fails does not stop the others. */
export const emit = <K extends EventName>(
  event: K,
  ...[payload]: null extends AppEvents[K] ? [payload?: AppEvents[K]] : [payload: AppEvents[K]]
): void => {
  for (const listener of [...(listeners.get(event) ?? [])]) {
    try {
      listener(payload ?? null)
    } catch (error) {
      reportError(`a listener of ${event}`, error)
    }
  }
}
