import { promotionBillCalls } from '../../app/promoter/calls'
import { type PromoterCouponRecord, promoterRewardCalls } from '../../app/wallet/promoterIncomeCalls'
import { type Ticket, tickets } from '../checkin/codes'
import { answers } from '../core/answers'
import { isOf } from '../core/filters'
import { pageOf } from '../core/paging'
import type { World } from '../core/world'
import { enterprises } from '../enterprises/enterprises'
import { billRows } from './annualFees'
import { inDays } from './days'
import { LIMITED, OBTAINED, rewardSum, rewardsOf } from './rewards'

export const promotionBillEndpoints = answers(promotionBillCalls, {
  promoter_pay_count_detail_mine({ startDay, endDay, ...paging }, { world, user }) {
    const rows = billRows(world)
      .filter(one => one.userId === user.id && inDays(startDay, endDay, one.time))
      .sort((a, b) => b.time - a.time)
    return pageOf(rows, paging, ({ userId, time, ...row }) => row)
  },
})

const showCoupon = (world: World, code: string, { amount, used }: Ticket): PromoterCouponRecord => ({
  code,
  name: `${amount / 100}元充值券`,
  status: used ? 2 : 1,
  statusName: used ? '已使用' : '未使用',
  channel: '入驻、续费、升级和增值服务可用',
  targetValue: `最多抵扣¥${amount / 100}`,
  usedTime: used?.time,
  merchantName: used && enterprises(world).get(used.merchantCode)?.name,
})

export const rewardEndpoints = answers(promoterRewardCalls, {
  getIncomePage({ status, timeType, startTime, endTime, ...paging }, { world, user }) {
    const field = timeType === 'timeIT' || timeType === 'timeET' ? timeType : 'timeST'
    const fitting = rewardsOf(world, user.id).filter(
      one => isOf(status, one.status) && inDays(startTime, endTime, one[field]),
    )
    return pageOf(fitting, paging).list
  },

  getIncomeCount({ startTime, endTime }, { world, user }) {
    const fitting = rewardsOf(world, user.id).filter(one => inDays(startTime, endTime, one.timeST))
    return { income: rewardSum(fitting, OBTAINED), incomeWait: rewardSum(fitting, LIMITED) }
  },

  getPromoterCoupons({ status, ...paging }, { world, user }) {
    const own = [...tickets(world)]
      .filter(([, { ownerId }]) => ownerId === user.id)
      .map(([code, ticket]) => showCoupon(world, code, ticket))
    return pageOf(
      own.filter(one => isOf(status, one.status)),
      paging,
    )
  },
})
