import { route } from '../../../core/routing/route'
import type { Tag } from '../../../core/types/basics'
import type { Scope } from '../../../core/types/directory'
import type { TagSelectParams } from './industry/MerChantBankTagListSelect'

export const directoryRoutes = {
  MerchantDiscoveryPage: route(() => import('./discovery/MerchantDiscoveryPage')),
  MerchantRecommendSearch: route(() => import('./discovery/MerchantRecommendSearch')),
  RecommendMerchantList: route(() => import('./discovery/RecommendMerchantList')),
  MerChantBankTagList: route<{ tag?: Pick<Tag, 'code'> }>(() => import('./industry/MerChantBankTagList')),
  MerChantBankTagListSelect: route<TagSelectParams, Tag>(
    () => import('./industry/MerChantBankTagListSelect'),
  ),
}

export const benchmarkMerchantRoutes = {
  RecommendMerchant: route(() => import('./benchmark/RecommendMerchant')),
  RecommendMerchantExample: route(() => import('./benchmark/RecommendMerchantExample')),
  MerchantTagList: route<{ tag?: Tag }>(() => import('./industry/MerchantTagList')),
  MerChantRankList: route<{ type?: Scope }>(() => import('./ranking/MerChantRankList')),
}
