import type { Answer, Page } from '../../core/call'
import { toast } from '../../core/toast'
import { NoPage, quietPage } from '../../large_list/paging'
import { teamManageApi } from '../api'
import type { PartnerKey } from '../calls'
import { NO_DAYS } from '../lists'

export type OrderState = 'ing' | 'ed'

export const SALES_TABS = [
  { key: 0, name: '关联商品' },
  { key: 1, name: '销售订单' },
]

const rowsOf = <T>(answer: Answer<Page<T> | null>) => {
  if (!answer.success) throw new NoPage(answer.message)
  if (!answer.data) toast('请稍后再试!')
  return quietPage(answer)
}

export const goodsPage = async (partner: PartnerKey, pageIndex: number, pageLimit: number) =>
  rowsOf(await teamManageApi.getGoodsByPartner({ ...partner, pageIndex, pageLimit }))

export const ordersPage = async (
  partner: PartnerKey,
  state: OrderState,
  pageIndex: number,
  pageLimit: number,
) => {
  const isFinish = state === 'ed' ? '1' : '0'
  return rowsOf(
    await teamManageApi.getOrdersByPartner({ ...partner, ...NO_DAYS, isFinish, pageIndex, pageLimit }),
  )
}
