import { BUYER, OWNER } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import type { accountRoutes } from './routes'

export default {
  user: BUYER,
  mode: 'SHOPPING',
  routes: {
    Login: { user: null },
    LoginAppleView: { user: null },
    LoginAuthcPhone: { user: null, params: { data: { openId: 'open-1', unionId: 'union-1' } } },
    LoginPhone: { user: null },
    Register: { user: null },
    MineResetPassword: { user: null, params: { phone: '13800000001' } },
    MineAuthcPhoneComplete: { params: { phoneNum: '13800000001' } },
    MineNickName: { params: { nickname: '林晓岚', type: 'self' } },
    ShareQrcode: {
      params: {
        title: '分享',
        subtitle: '林晓岚的邀请码',
        content: { type: 'inviteCode', inviteCode: '1001' },
      },
    },
    MerchantAddressAdd: { user: OWNER, mode: 'BUSINESS' },
  },
} satisfies Samples<typeof accountRoutes>
