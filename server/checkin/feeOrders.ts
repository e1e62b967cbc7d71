import { getMerchantTypeName } from '../../app/core/merchantTypeNames'
import type { FeeKind, FeeLine, FeeStep, PayStepInfo, PayWay } from '../../app/core/types/fees'
import { DAY } from '../../app/core/utils/dates'
import { piece, type World } from '../core/world'

export const PAID = 1
export const UNPAID = -1

const TITLES: Record<FeeKind, string> = {
  checkin: '入驻费',
  renew: '续费',
  upgrade: '升级费',
  service: '增值服务',
  merchantTypeBuy: '',
}

export interface FeeOrder {
  code: string
  userId: string
  merchantCode: string
  kind: FeeKind
  merchantType: string
  way: PayWay
  createdTime: number
  list: FeeLine[]
  steps: FeeStep[]
  packages: string[]
  promoterId?: string
  /** The main store whose branch the order founds. */
  mainStoreCode?: string
  /** What the applicant for a smart card wrote on it. */
  card?: { name: string; headimg: string; phone: string; wx: string; position: string }
}

export const stepsOf = (code: string, fees: number[]): FeeStep[] =>
  fees.map((fee, place) => ({ code: `${code}-${place + 1}`, step: place + 1, fee, status: UNPAID }))

/** Somebody has paid the first of three parts. */
export const demoOrder = piece((world): FeeOrder => {
  const createdTime = world.now() - DAY
  const steps = stepsOf('F1007', [294_000, 294_000, 392_000])
  Object.assign(steps[0], { status: PAID, modifiedTime: createdTime })
  return {
    code: 'F1007',
    userId: '1007',
    merchantCode: 'M1025',
    kind: 'checkin',
    merchantType: 'channel',
    way: 'stepOnlineMore',
    createdTime,
    list: [{ name: '品牌厂家入驻', fee: 980_000, text: '/年' }],
    steps,
    packages: [],
  }
})

/** The open fee orders by their user's id: nobody has more than one. */
export const feeOrders = piece(world => new Map([['1007', demoOrder(world)]]))

export const dueStep = (order: FeeOrder) => order.steps.find(step => step.status === UNPAID)
export const paidSteps = (order: FeeOrder) => order.steps.filter(step => step.status === PAID)
export const paidSum = (order: FeeOrder) => paidSteps(order).reduce((sum, { fee }) => sum + fee, 0)

/** An online order of which nothing is paid gives way to a new one. */
export const isReplaceable = (order: FeeOrder) => order.way !== 'stepOfflineOnce' && !paidSum(order)

export const awaitsTransfer = (order: FeeOrder) =>
  order.way === 'stepOfflineOnce' || (order.way === 'stepDeposit' && paidSum(order) > 0)

export const openOrderOf = (world: World, userId: string): FeeOrder | undefined =>
  feeOrders(world).get(userId)

/** An order that is paid at once is a payment and no more: the client cannot continue it. */
export const isContinuable = (order: FeeOrder): boolean =>
  order.way === 'stepOnlineMore' || awaitsTransfer(order)

export const titleOf = ({ merchantType, kind }: FeeOrder): string =>
  getMerchantTypeName(merchantType) + TITLES[kind]

/** The open order as the client sees it. One that no screen could continue is not reported. */
export const stepInfoOf = (world: World, userId: string): PayStepInfo | null => {
  const order = openOrderOf(world, userId)
  if (!order || !isContinuable(order)) return null
  const fee = order.steps.reduce((sum, step) => sum + step.fee, 0)
  const step = dueStep(order)!
  return {
    status: 0,
    stepType: order.way,
    merchantType: order.merchantType,
    payType: order.kind,
    createdTime: order.createdTime,
    fee,
    text: '',
    feePay: paidSum(order),
    feeUnpay: fee - paidSum(order),
    list: order.list,
    steps: order.steps.length,
    stepIndex: step.step,
    step,
    stepList: order.steps,
  }
}
