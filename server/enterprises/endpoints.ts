import { merchantCalls } from '../../app/core/calls/merchants'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { pageOf } from '../core/paging'
import { goodsOnSale } from '../goods/query'
import { newsFeed } from '../news/feed'
import { showNews } from '../news/store'
import { findEnterprise } from './enterprises'
import { showEnterprise } from './show'
import { takedownReason } from './takedown'

const FOR_EVERYBODY = '["original","universalRebate"]'

export const merchantEndpoints = answers(merchantCalls, {
  merchantInfo({ merchantCode }, { world, visitor }) {
    const shown = showEnterprise(world, findEnterprise(world, merchantCode), visitor)
    const isStaff = roleIn(world, shown.code, visitor?.id) !== STRANGER
    return { ...shown, reason: isStaff ? takedownReason(world, shown.code) : undefined }
  },

  merchantStatus({ merchantCode }, { world }) {
    const { code, isLive, isPrivate } = findEnterprise(world, merchantCode)
    const count = (typeCodes?: string) => goodsOnSale(world, { storeCode: code, typeCodes }).length
    return { live: isLive, isPrivate, event: count(FOR_EVERYBODY) > 0, alltypesEvent: count() > 0 }
  },

  bizUserMerchantNewPage: (query, { world, visitor }) =>
    pageOf(newsFeed(world, query), query, post => showNews(world, post, visitor)),
})
