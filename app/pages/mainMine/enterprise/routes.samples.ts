import { OWNER, SHOP } from '../../../../e2e/routes/demoRecords'
import type { Samples } from '../../../../e2e/routes/samples'
import { findEnterprise } from '../../../../server/enterprises/enterprises'
import type { enterpriseRoutes } from './routes'

const DELEGATE = '1006'
const OWNER_TAKEN_DOWN = '2090'
const OWNER_REFUSED = '2024'

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    ManagedMerchantSelect: { user: DELEGATE },
    MerchantCertificateList: { user: OWNER_REFUSED },
    MerchantCertificateShow: { params: () => ({ code: SHOP }) },
    MerchantIndustryEdit: { params: () => ({ isShowTagCode: true }) },
    MerchantTakedownDetail: { user: OWNER_TAKEN_DOWN },
    MineMerchantManageEditAdrr: {
      params: ({ world }) => {
        const { addr, lng, lat } = findEnterprise(world, SHOP)
        return { addr, lng, lat }
      },
    },
    MineMerchantManageEditItem: { params: { type: 'phone', data: '13800000002,057188886666' } },
    PermissionMerchantManager: {
      user: DELEGATE,
      params: ({ world }) => ({ data: findEnterprise(world, SHOP) }),
    },
  },
} satisfies Samples<typeof enterpriseRoutes>
