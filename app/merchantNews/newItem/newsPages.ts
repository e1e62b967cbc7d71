import { merchantCalls, type NewsQuery } from '../../core/calls/merchants'
import { type EnterpriseNewsQuery, newsCalls } from '../../core/calls/news'
import { service } from '../../core/service'
import type { NewsRecord } from '../../core/types/news'
import { type Loaded, quietPage } from '../../large_list/paging'

const { bizUserMerchantNewPage, bizUserMerchantNewList } = service({
  bizUserMerchantNewPage: merchantCalls.bizUserMerchantNewPage,
  bizUserMerchantNewList: newsCalls.bizUserMerchantNewList,
})

const PAGE = 10

/** A page, or the message of its failure. */
export type NewsPage = Loaded<NewsRecord> | { failure: string }

/** Published posts of all enterprises. Pages count from 1; 0 is the first too. */
export const feedPage = async (pageIndex: number, query: NewsQuery): Promise<NewsPage> => {
  const answer = await bizUserMerchantNewPage({
    pageIndex,
    pageLimit: PAGE,
    setMerchant: true,
    hidden: 1,
    ...query,
  })
  return quietPage(answer) ?? { failure: answer.message }
}

/** Posts of one enterprise. Pages count from 1. */
export const enterprisePage = async (
  pageIndex: number,
  query: Omit<EnterpriseNewsQuery, 'skip' | 'limit'>,
): Promise<NewsPage> => {
  const paging = { skip: (pageIndex - 1) * PAGE, limit: PAGE }
  const { success, message, data } = await bizUserMerchantNewList({
    ...paging,
    setMerchant: true,
    cache: false,
    ...query,
  })
  return success ? { rows: data, last: data.length < PAGE } : { failure: message }
}
