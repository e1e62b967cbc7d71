import { BUYER, demoGoods, GOODS, OWNER, SHOP, VIDEO } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { shortVideos, showVideo } from '../../server/shortVideos/store'
import type { ShortVideoRoutes } from './routes'

const videos = ({ world }: Demo, status: number) =>
  shortVideos(world)
    .filter(video => video.status === status && video.merchantCode === SHOP)
    .map(video => showVideo(world, video))

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    MerchantShortVideoHome: { user: BUYER, mode: 'SHOPPING', params: { merchantCode: SHOP } },
    ShortVideoDetailList: { params: demo => ({ data: videos(demo, -1), merchantCode: SHOP, uiType: 'B' }) },
    ShortVideoDetailListSecond: { user: null, mode: 'SHOPPING', params: demo => ({ data: videos(demo, 1) }) },
    ShortVideoPublish: { params: demo => ({ merchantCode: SHOP, videoUrl: VIDEO, event: demoGoods(demo) }) },
    ShortVideoEventSelectPage: { params: { eventCode: GOODS } },
    ShortVideoImageSelect: { params: { videoUrl: VIDEO } },
    ShortVideoEdit: { params: demo => ({ merchantCode: SHOP, id: videos(demo, -1)[0].id }) },
  },
} satisfies Samples<typeof ShortVideoRoutes>
