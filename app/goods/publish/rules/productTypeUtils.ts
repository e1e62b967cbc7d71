import { isSale365 } from '../../../core/merchantTypes'
import { d } from '../../../core/state'
import type { Enterprise } from '../../../core/types/enterprise'

/** Forms name the in-store pathway by a number, a key or its label. */
const IN_STORE: unknown[] = [0, '0', 'service_service', '到店商品']

export const getProductType = (pathway?: string | number) =>
  IN_STORE.includes(pathway)
    ? ({ productTypeCode: 'service', addressType: 'merchant' } as const)
    : ({ productTypeCode: 'logistics', addressType: 'user' } as const)

/** Whether new goods of the user's enterprise carry partner commissions. */
export const asksPartners = (): boolean => Boolean(d.user) && d.user?.merchantType !== '365'

/** Whether the user's enterprise edits goods, and sells sources, without partner commissions. */
export const has365 = (): boolean =>
  d.user?.merchantType === '365' || (d.user?.merchantType === '365store' && isSale365())

/** Whether the enterprise that sells is a branch: the user's own, where its type is not known. */
export const isBranchStore = (seller?: Partial<Enterprise> | null): boolean =>
  (seller?.merchantType || d.user?.merchantType) === 'branchStore'
