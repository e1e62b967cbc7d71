import type { StepInfo } from './user'

export type PayWay = StepInfo['stepType']
export type FeeKind = 'checkin' | 'renew' | 'upgrade' | 'service' | 'merchantTypeBuy'

/** A package of value-added services. Money is in fen. */
export interface MerchantServiceItem {
  code: string
  name: string
  fee?: number
  /** The price with an invite code. */
  feep?: number
  timeText?: string
  description?: string
  ticketCode?: string
  parent?: string
  nodes?: { code: string }[]
  /** A gift group: `size` entries of `list` are free. */
  optional?: { size: number; list: { code: string; name: string }[]; description?: string }
  /** Set by the client only. */
  isSelect?: boolean
}

/** A bought package runs between two dates (`timeCheck`) or is counted. A count below 0 is unlimited. */
export interface BoughtServiceItem {
  serviceCode: string
  serviceName: string
  timeCheck?: number
  timeST?: number
  timeET?: number
  timeUnit?: string
  timeSum?: number
  timeUsed?: number
  timeRest?: number
}

export interface FeeLine {
  name: string
  fee: number
  /** The list price. */
  feeRaw?: number
  /** Stands after the amount: a period or a unit. */
  text?: string
}

/** 1 for each way in which a fee can be paid. */
export type PayWayFlags = Partial<Record<PayWay, number | null>>

export interface MerchantFeeInfo extends PayWayFlags {
  merchantType: string
  type: string
  title: string
  fee: number
  /** The first payment when paying in steps, and when paying a deposit. */
  stepFee: number
  depositFee?: number
  text?: string
  list?: FeeLine[]
  services?: MerchantServiceItem[]
  /** Address of the purchase contract. */
  protocol?: string
  payDetail?: { roleName: string }
}

export interface CheckinTypeEntry {
  merchantType: string
  groupName?: string
  groupIcon?: string
  imgItem?: string
  protocol?: string
  online?: number
  offline?: number
  defaultSelect?: MerchantServiceItem
  /** The page of the type's functions. */
  url?: string
}

export interface TypeOption {
  merchantType: string
  title: string
  defaultSelect?: MerchantServiceItem
}

export interface TypeFunction {
  icon: string
  title: string
  countCate: number
  isNew: number
}

/** One payment of a fee order; `status` is 1 once it is paid, else -1. */
export interface FeeStep {
  code: string
  step: number
  fee: number
  status: number
  modifiedTime?: number
}

/** The user's open fee order. */
export interface PayStepInfo extends StepInfo {
  payType: FeeKind
  createdTime: number
  fee: number
  text?: string
  feePay: number
  feeUnpay: number
  list?: FeeLine[]
  steps: number
  stepIndex: number
  step?: FeeStep
  stepList: FeeStep[]
}

/** What a fee query and its payment both send. `services` is JSON text of {code, ticketCode} records. */
export interface FeeQuery {
  merchantType?: string
  buyType?: string
  promoterCode?: string | null
  ticketCode?: string | null
  services?: string
}

export interface FeeOrderParams extends FeeQuery {
  type?: string
  stepType?: PayWay
}

export interface CheckinOrderParams extends FeeOrderParams {
  checkInType?: string
  name?: string
  shortName?: string
  phone?: string
  /** JSON text of a list that holds the industry's code. */
  tagList?: string
  incharge?: string
  inchargePhone?: string
  lat?: number | null
  lng?: number | null
  addr?: string
  nature?: number
  clerkName?: string
  clerkHeadimg?: string
  clerkPhone?: string
  clerkWx?: string
  clerkPosition?: string
}
