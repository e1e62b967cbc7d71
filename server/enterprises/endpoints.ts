import { merchantCalls } from '../../app/core/calls/merchants'
import { isWithin } from '../catalogue/industries'
import { answers } from '../core/answers'
import { isOf, says } from '../core/filters'
import { pageOf } from '../core/paging'
import { goodsOnSale } from '../goods/query'
import { news, showNews } from '../news/store'
import { findEnterprise, showEnterprise } from './enterprises'

const FOR_EVERYBODY = '["original","universalRebate"]'

export const merchantEndpoints = answers(merchantCalls, {
  merchantInfo: ({ merchantCode }, { world, visitor }) =>
    showEnterprise(world, findEnterprise(world, merchantCode), visitor),

  merchantStatus({ merchantCode }, { world }) {
    const { code, isLive, isPrivate } = findEnterprise(world, merchantCode)
    const count = (typeCodes?: string) => goodsOnSale(world, { storeCode: code, typeCodes }).length
    return { live: isLive, isPrivate, event: count(FOR_EVERYBODY) > 0, alltypesEvent: count() > 0 }
  },

  bizUserMerchantNewPage(query, { world, visitor }) {
    const found = news(world).filter(post => {
      const { tagCode, name } = findEnterprise(world, post.merchantCode)
      return (
        post.status === 1 &&
        isOf(query.merchantCode, post.merchantCode) &&
        isOf(query.type, post.type) &&
        (!query.tagCodeBig || isWithin(tagCode, query.tagCodeBig)) &&
        says(query.searchValue, post.description, name)
      )
    })
    return pageOf(found, query, post => showNews(world, post, visitor))
  },
})
