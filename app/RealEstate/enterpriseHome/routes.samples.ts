import { BUYER, OWNER, SHOP } from '../../../e2e/routes/demoRecords'
import type { Samples } from '../../../e2e/routes/samples'
import type { realEstateRoutes } from './routes'

const developer = { params: { code: 'M1017' } }

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    GuideRealEstate: { params: { code: SHOP } },
    RealEstate: developer,
    ProjectListPage: developer,
    RealEstateGoodList: developer,
    ProductListByRealEstate: { ...developer, user: OWNER },
  },
} satisfies Samples<typeof realEstateRoutes>
