import { DAY } from '../../app/core/utils/dates'
import { piece, type World } from '../core/world'

/** One change of what a member has with an enterprise: of the balance in fen, of points, of growth. */
export interface MemberChange {
  userId: string
  storeCode: string
  value: 'balance' | 'integral' | 'growth'
  /** With its sign. */
  amount: number
  remark: string
  couponName?: string
  /** What an order gives back adds to the balance, and is no charge. */
  isRefund?: boolean
  time: number
}

/** How 许知远 came to what he has with 青禾鲜果. */
const seeds = [
  ['balance', -5000, '购买 现切水果拼盘', 9],
  ['growth', 120, '完成订单', 9],
  ['integral', 26, '每日签到', 12],
  ['balance', -10_000, '购买 中秋鲜果礼盒', 33],
  ['growth', 260, '完成订单', 33],
  ['integral', 100, '完成订单', 33],
  ['balance', 20_000, '预充值', 40],
] as const

/** All changes, the newest first. */
export const memberLog = piece<MemberChange[]>(world =>
  seeds.map(([value, amount, remark, days]) => ({
    userId: '1008',
    storeCode: 'M1001',
    value,
    amount,
    remark,
    time: world.now() - days * DAY,
  })),
)

export const noteChange = (world: World, change: Omit<MemberChange, 'time'>): void => {
  if (change.amount) memberLog(world).unshift({ ...change, time: world.now() })
}
