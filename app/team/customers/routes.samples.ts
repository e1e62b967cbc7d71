import { OWNER, SHOP } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { showCard } from '../../../server/cards/cards'
import { partnerByCode } from '../../../server/team/partners'
import { companyCustomerCalls, personalTeamCalls } from './calls'
import type { customerRoutes } from './routes'

const PARTNER = '1005'
const regular = { storeCode: SHOP, customerCode: 'U3203', searchKey: '可乐', userCode: `U${PARTNER}` }

const customer = async ({ ask }: Demo) =>
  (await ask(companyCustomerCalls, 'getCustomers', regular, OWNER)).list[0]

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    RelateEnterpriseList: { user: PARTNER, params: () => ({ showLeftView: true }) },
    Clients: {
      user: PARTNER,
      params: async ({ ask }) => (await ask(personalTeamCalls, 'getRelatedCompany', {}, PARTNER)).list[0],
    },
    ClientDetail: { user: PARTNER, params: async demo => ({ ...(await customer(demo)), ...regular }) },
    SearchClients: {
      user: PARTNER,
      params: () => ({ storeCode: SHOP, plachholderString: '请搜索客户关键字' }),
    },
    ClientDetailByCompany: { params: async demo => ({ item: await customer(demo) }) },
    GoodsByClient: {
      async params({ ask }) {
        const goods = await ask(companyCustomerCalls, 'getProductByCustomer', regular, OWNER)
        return { ...goods!.list[0], customerCode: regular.customerCode }
      },
    },
    TeamUserAgentBank: {
      user: '1006',
      params: ({ world }) => ({ data: { clerk: showCard(world, partnerByCode(world, SHOP, 'U1006')) } }),
    },
    TeamUserMerchantDetail: {
      async params(demo) {
        const {
          code: userCode,
          nickname,
          headimg,
          orderCount: num,
          orderAmount: amount,
        } = await customer(demo)
        return { data: { userCode, nickname, headimg, num, amount } }
      },
    },
    TeamUserShareSearch: { user: PARTNER, params: () => ({ code: SHOP }) },
  },
} satisfies Samples<typeof customerRoutes>
