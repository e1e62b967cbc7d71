import { demoGoods, GOODS, OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { findNews, showNews } from '../../server/news/store'
import type { merchantNewsRoutes } from './routes'

const WITH_GOODS = '703'

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    ActivityAttendList: { params: { eventCode: GOODS } },
    ActivityPublishDone: { params: demo => ({ data: demoGoods(demo) }) },
    Comlpaints: { params: { code: 'M1002', complaintType: 'dynamic' } },
    ExhibitionNewsList: { params: { merchantCode: SHOP } },
    HomeMerchantNewsPage: { params: { type: 'recruit' } },
    MerchantExhibition: { params: { code: SHOP } },
    MerchantNewsDetail: { params: { newsId: WITH_GOODS } },
    MerchantNewsEdit: {
      params: ({ world }) => ({ data: showNews(world, findNews(world, WITH_GOODS), null) }),
    },
    MerchantNewsManager: { params: { code: SHOP } },
  },
} satisfies Samples<typeof merchantNewsRoutes>
