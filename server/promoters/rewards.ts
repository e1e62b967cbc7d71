import type { PromoterIncomeItem } from '../../app/wallet/promoterIncomeCalls'
import { piece, type World } from '../core/world'
import { type Booking, book } from '../wallet/ledger'

export const LIMITED = -1
export const OBTAINED = 1
const EXPIRED = 0

export interface Reward extends Pick<PromoterIncomeItem, 'name' | 'income' | 'timeST' | 'timeIT' | 'timeET'> {
  id: string
  userId: string
}

export const rewards = piece((): Reward[] => [])

const STATUS_NAMES = { [LIMITED]: '限时', [OBTAINED]: '已获得', [EXPIRED]: '已过期' }

const statusOf = (world: World, { timeIT, timeET }: Reward) =>
  timeIT ? OBTAINED : world.now() < timeET ? LIMITED : EXPIRED

/** A person's rewards as he sees them, the newest first. */
export const rewardsOf = (world: World, ownId: string): PromoterIncomeItem[] =>
  rewards(world)
    .filter(one => one.userId === ownId)
    .sort((a, b) => b.timeST - a.timeST)
    .map(reward => {
      const { id, userId, ...shown } = reward
      const status = statusOf(world, reward)
      const waitDetail = status === LIMITED ? '过期前再邀请一家企业付费入驻，即可获得这笔奖励金' : undefined
      return { ...shown, status, statusName: STATUS_NAMES[status], waitDetail }
    })

export const rewardSum = (all: PromoterIncomeItem[], status: number): number =>
  all.reduce((sum, one) => sum + (one.status === status ? one.income : 0), 0)

export const waitingRewardSum = (world: World, userId: string): number =>
  rewardSum(rewardsOf(world, userId), LIMITED)

export const rewardBooking = ({ id, userId, name, income, timeIT }: Reward): Booking => ({
  userId,
  type: 'type_income',
  relationType: 'relation_type_merchant_pay',
  relationCode: id,
  batchNum: 'promoter_income',
  amount: income,
  summary: name,
  tradingTime: timeIT,
})

/** A check-in turns all of a promoter's time-limited rewards into income. */
export const obtainRewards = (world: World, userId: string): void => {
  for (const reward of rewards(world)) {
    if (reward.userId !== userId || statusOf(world, reward) !== LIMITED) continue
    reward.timeIT = world.now()
    book(world, rewardBooking(reward))
  }
}
