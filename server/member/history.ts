/*
 * Turns the log of member changes into records for the app, either flat or grouped by month. All
 * of them select through `allChanges`. Paging comes before grouping, so a month can be split over
 * two pages, and `balanceMonths` goes back to the unpaged changes for its totals.
 */
import type { BalanceMonth, MemberBalanceRecord, MemberHistoryMonth } from '../../app/core/types/member'
import { format } from '../../app/core/utils/dates'
import { pageOf } from '../core/paging'
import type { World } from '../core/world'
import { iconPhoto } from '../pictures/address'
import { type MemberChange, memberLog } from '../trade/memberLog'

interface Wanted {
  userId: string
  storeCode?: string
  value: MemberChange['value']
  /** What changed it. */
  isWanted?: (change: MemberChange) => boolean
}

type Paging = { index?: string; limit?: string }

/**
 * The store is compared strictly: a query without `storeCode` finds only changes that have none,
 * not those of all stores.
 */
const allChanges = (world: World, { userId, storeCode, value, isWanted = () => true }: Wanted) =>
  memberLog(world).filter(
    one => one.userId === userId && one.storeCode === storeCode && one.value === value && isWanted(one),
  )

const changesOf = (world: World, wanted: Wanted, paging: Paging) =>
  pageOf(allChanges(world, wanted), paging).list

/**
 * A Map keeps the order in which its keys first appear, so the months stand in the order of the
 * changes given.
 */
const byMonth = (changes: MemberChange[]) => {
  const months = new Map<string, MemberChange[]>()
  for (const change of changes) {
    const month = format(change.time, 'YYYY年MM月')
    months.set(month, [...(months.get(month) ?? []), change])
  }
  return [...months]
}

const recordOf = ({ time, amount, remark, couponName }: MemberChange): MemberBalanceRecord => ({
  time,
  type: amount < 0 ? 'consume' : 'recharge',
  remark,
  amount: Math.abs(amount),
  couponName,
})

export const balanceRecords = (...wanted: Parameters<typeof changesOf>): MemberBalanceRecord[] =>
  changesOf(...wanted).map(recordOf)

/**
 * Adds up one direction as a positive number: of 1000 and -300, sign 1 gives 1000 and sign -1
 * gives 300.
 */
const sum = (changes: MemberChange[], sign: 1 | -1) =>
  changes.reduce((all, { amount, isRefund }) => all + (isRefund ? 0 : Math.max(0, sign * amount)), 0)

/**
 * One page of records. The totals are those of the whole month, also of its records on other pages. Refunds are in
 * neither, as on the bills of the wallet.
 */
export const balanceMonths = (world: World, wanted: Wanted, paging: Paging): BalanceMonth[] => {
  // Covers every month that a page can show, since the page is cut from the same selection. The
  // lookups below rely on that.
  const whole = new Map(byMonth(allChanges(world, wanted)))
  return byMonth(changesOf(world, wanted, paging)).map(([keyName, changes]) => ({
    keyName,
    value: changes.map(recordOf),
    recharge: sum(whole.get(keyName)!, 1),
    expend: sum(whole.get(keyName)!, -1),
  }))
}

export const valueMonths = (...wanted: Parameters<typeof changesOf>): MemberHistoryMonth[] =>
  byMonth(changesOf(...wanted)).map(([keyName, changes]) => ({
    keyName,
    value: changes.map(({ time, amount, remark }) => ({
      iconUrl: iconPhoto(remark === '每日签到' ? 'calendar' : 'shopping-bags'),
      remarks: remark,
      createdTime: format(time, 'YYYY-MM-DD HH:mm:ss'),
      valueStr: String(amount),
    })),
  }))
