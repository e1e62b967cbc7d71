import { BUYER, SHOP } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { findEnterprise } from '../../../server/enterprises/enterprises'
import { adverts } from '../../../server/recruiting/adverts'
import type { recruitRoutes } from './routes'

const TEA = 'M1002'

const advert = ({ world }: Demo) => {
  const merchant = findEnterprise(world, TEA)
  return { data: { ...adverts(world).get(TEA)!, merchant, merchantName: merchant.name, orderSum: 1 } }
}

const asOwner = {
  user: '2002',
  mode: 'BUSINESS',
  params: ({ world }: Demo) => ({ merchantInfo: findEnterprise(world, TEA) }),
} as const

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    MerchantClertApply: { params: ({ world }) => ({ data: findEnterprise(world, SHOP) }) },
    TeamRecruitDynamicDetail: { params: advert },
    TeamRecruitManage: asOwner,
    TeamRecruitShare: { params: advert },
    TeamSalesmanRecruitPublic: asOwner,
  },
} satisfies Samples<typeof recruitRoutes>
