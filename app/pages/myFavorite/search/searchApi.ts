import { ROOT_TAG } from '../../../core/appConstants'
import { directoryCalls } from '../../../core/calls/directory'
import { merchantCalls } from '../../../core/calls/merchants'
import { service } from '../../../core/service'
import { d } from '../../../core/state'

const { merchantFilterList, eventFastPageBefore } = service(directoryCalls)
const { bizUserMerchantNewPage } = service(merchantCalls)

export const findMerchants = (text: string | null, skip: number, limit: number) =>
  merchantFilterList('country', ROOT_TAG, skip, limit, text, d.searchCity?.id || d.city?.id || 1)

export const firstGoods = (keyword: string | null) =>
  eventFastPageBefore({ pageIndex: 1, pageLimit: 4, keyword, sortType: 'weight', sortOrder: 'desc' })

export const firstNews = (searchValue: string | null) =>
  bizUserMerchantNewPage({ pageIndex: 1, pageLimit: 4, searchValue, setMerchant: true, hidden: 1 })
