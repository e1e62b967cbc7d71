import type { MerchantQuery } from '../../../../core/calls/directory'
import type { MerchantOrder } from '../../../../core/types/directory'
import { merchantPages } from '../../merchantPages'
import { directoryApi } from '../directoryApi'

export interface NationwideQuery extends Required<Pick<MerchantQuery, 'filter' | 'tagCodeType'>> {
  orderBy: MerchantOrder
}

export const NEAREST_ENTERPRISES: NationwideQuery = {
  orderBy: 'distance',
  filter: '',
  tagCodeType: 'nonOfficial',
}

export const nationwidePages = (query: NationwideQuery) =>
  merchantPages(
    ({ skip, limit, lng, lat }) =>
      directoryApi.merchantList({ type: 'country', ...query, skip, limit, lng, lat }),
    { limit: 20 },
  )
