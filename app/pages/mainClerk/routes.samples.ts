import type { Samples } from '../../../e2e/routes/samples'
import { demoOccasions, NETWORKER, NOODLE_CHAIN } from '../../../server/cardTab/demo'
import { findOccasion } from '../../../server/occasions/store'
import type { mainClerkRoutes } from './routes'

export default {
  user: NETWORKER,
  mode: 'BUSINESS',
  routes: {
    PointsDetail: { params: { mainStoreCode: NOODLE_CHAIN } },
    DailyPosterDetail: { params: { code: 'd1', date: '今天' } },
    TeamRecruitNormalPoster: { params: { merchantCode: NOODLE_CHAIN, isShowRolesStatus: 3 } },
    MerchantClerkOccasionJoin: { params: { id: demoOccasions.five } },
    MerchantClerkOccasionDetail: { params: { groupId: demoOccasions.large } },
    MerchantClerkOccasionQrcode: { params: { id: demoOccasions.large } },
    MerchantClerkOccasionEditInfo: {
      params: ({ world }) => ({ data: findOccasion(world, demoOccasions.large) }),
    },
    MerchantClerkApplyList: { params: { show: 'show' } },
    IMMerchantClerksManager: { params: { showHead: true } },
  },
} satisfies Samples<typeof mainClerkRoutes>
