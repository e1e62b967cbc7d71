import { BUYER, demoGoods } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { demoProjects } from '../../server/estate/demoProjects'
import type { estatePageRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    RealEstateGoodDetail: { params: ({ world }) => ({ eventCode: demoProjects(world)[0].code }) },
    LayoutDetail: {
      params: demo => ({
        estateUnitInfo: demoGoods(demo, demoProjects(demo.world)[0].code).orderRealEstateAttach!
          .estateUnitInfos![0],
      }),
    },
    ProjectDetail: {
      params: demo => ({
        orderRealEstateAttach: demoGoods(demo, demoProjects(demo.world)[0].code).orderRealEstateAttach,
      }),
    },
  },
} satisfies Samples<typeof estatePageRoutes>
