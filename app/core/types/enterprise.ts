import type { Flag } from './basics'

/** The types of enterprise that the platform knows, from a single card to a chain. */
export type EnterpriseType =
  | '365'
  | '365store'
  | 'official'
  | 'merchant'
  | 'channel'
  | 'channelPro'
  | 'ultimate'
  | 'mainStore'
  | 'branchStore'

/** An enterprise as everybody sees it. */
export interface Enterprise {
  id: number
  code: string
  /** User id of the owner. */
  userId: string
  name: string
  shortName: string
  intro: string
  /** -1 not paid, 0 cancelled, 1 in force, 2 in review, 3 expired, 4 refused. */
  status: -1 | 0 | 1 | 2 | 3 | 4
  merchantType: EnterpriseType
  /** 1 for a brand maker, who can offer sources to agents. */
  channel?: Flag
  /** 0: its papers have not been approved. */
  certified?: Flag
  /** 0 hides the phone numbers and WeChat ids on its cards. */
  allowSee?: Flag
  /** The chain's main store, for its branches. */
  mainStoreCode?: string
  /** 1: taken off the platform. */
  hidden: Flag
  tagCode: string
  tagName: string
  headimg: string
  bgUrls?: string[]
  albumBg?: string[]
  /** The cover. */
  bgUrl?: string
  /** The background of its workbench. */
  mineBg?: string
  /** As in "星期一至星期日 08:00-22:00". */
  openingTime?: string
  /** Numbers joined by commas; shown unless `hiddenPhone` is 1. */
  phone: string
  hiddenPhone: Flag
  addr: string
  lng: number
  lat: number
  provinceId: string
  merchantCityId: string
  /** Visitors, and the places in the rankings by visitors and within the industry. */
  hot: number
  hotRankLocal: number
  hotRankProvince: number
  hotRankCountry: number
  tagRankLocal: number
  tagRankProvince: number
  tagRankCountry: number
  /** Metres, in answers to questions with a position. */
  distance?: number
  isFavorites: Flag
  chatroomId?: string
  isLive: Flag
  isPrivate: Flag
  template?: { templateCode: string }
  /** The user who referred it. */
  promoterId?: string
  /** Start and end of the paid period. */
  checkInST?: number
  checkInET?: number
}

/** 1 passed, 2 in review, -1 refused, 0 not looked at. */
export type AuditState = 1 | 2 | -1 | 0

/** What the platform reviews of an enterprise, item by item. */
export type AuditItem =
  | 'headimg'
  | 'name'
  | 'shortName'
  | 'tagCode'
  | 'phone'
  | 'intro'
  | 'nature'
  | 'albumBg'
  | 'docs'
  | 'incharge'
  | 'inchargePhone'
  | 'addr'

type AuditResults = Record<`${AuditItem}Audit`, AuditState> & Partial<Record<`${AuditItem}Reason`, string>>

/** The user's own enterprise with its papers and their review. */
export interface AuditedEnterprise extends Omit<Enterprise, 'status'>, AuditResults {
  /** Null while the platform looks it up. */
  status: Enterprise['status'] | null
  merchantTypeStatus: Enterprise['status']
  /** 1 for an enterprise of public affairs. */
  official?: Flag
  /** 1 a company, 0 a person. */
  nature: Flag
  /** The nature and the industry in force, while others may be under audit. */
  natureSrc?: Flag
  tagCodeSrc?: string
  docs?: string[]
  incharge: string
  inchargePhone: string
  /** Audit of the whole record. `dataStatus` 0 means that papers are missing. */
  statusAudit: AuditState
  dataStatus: AuditState
  /** A change of type is in review. */
  merchantTypeAudit: string | null
  /** Why the whole was refused, or taken down. */
  reason: string
  /** Services that the enterprise has bought. */
  products?: { code: string }[]
  /** Functions that need a purchase, with what to tell those who have not made it. */
  checkProducts?: { code: string; checkTips: string }[]
}
