import { BUYER, PICTURE, VIDEO } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import type { componentRoutes } from './routes'

const location = { lng: 120.148, lat: 30.259, name: '西湖', addr: '浙江省杭州市西湖区龙井路1号' }

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    AliyunPlayView: { params: { url: VIDEO } },
    Html5Advert: { params: { content: { title: '活动', html: '<h1>新品首发</h1>' } } },
    HtmlContent: { params: { content: { title: '说明', html: '<p>青禾鲜果</p>' } } },
    LocationFullScreen: { params: { location } },
    LocationScrollScreen: { params: { location } },
    LocationSelect: { params: { location } },
    MineLearningHtml: {
      params: {
        content: {
          title: '先把损耗算清楚',
          html: '<p>水果店的第一个月</p>',
          data: { id: 1, media: 'editor', reading: 2381 },
          levelPage: 1,
        },
      },
    },
    MediaPageView: { params: { list: [PICTURE, VIDEO], showDelete: true } },
    PlayVideoView: { params: { source: { uri: VIDEO } } },
    TimeSelectView: {
      params: { startTime: new Date(2025, 0, 1), endTime: new Date(2025, 0, 31) },
    },
  },
} satisfies Samples<typeof componentRoutes>
