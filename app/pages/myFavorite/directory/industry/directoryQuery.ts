import type { MerchantOrder, Scope } from '../../../../core/types/directory'
import type { City } from '../../../../core/types/places'

/** What the directory lists. All pages of a listing carry the same one. */
export interface DirectoryQuery {
  tagCode?: string
  search: string
  city: City | null
  type: Scope
  orderBy: MerchantOrder
}

/** A second tap on a scope leads back to the city. */
export const afterScopeTap = ({ type }: DirectoryQuery, tapped: Scope): Partial<DirectoryQuery> => ({
  type: tapped === type ? 'local' : tapped,
  orderBy: 'hot',
})

/** A second tap on an order leads back to the order by heat. */
export const afterOrderTap = (
  { orderBy }: DirectoryQuery,
  tapped: MerchantOrder,
): Partial<DirectoryQuery> => ({
  orderBy: tapped === orderBy ? 'hot' : tapped,
})
