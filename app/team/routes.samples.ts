import { OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { showCard } from '../../server/cards/cards'
import { findEnterprise } from '../../server/enterprises/enterprises'
import { partnerByCode } from '../../server/team/partners'
import type { teamRoutes } from './routes'

const LEADER = '1006'

const cardOf = ({ world }: Demo, userId = LEADER) => showCard(world, partnerByCode(world, SHOP, `U${userId}`))
const rowOf = (demo: Demo) => ({ ...cardOf(demo), orderCount: 0, orderAmount: 0, subNum: 0 })

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    ClientListByCopartner: { params: () => ({ code: `U${LEADER}`, isShowButton: true }) },
    CopartnerDetail: {
      user: LEADER,
      params(demo) {
        const {
          id: clerkId,
          name: clerkName,
          merchantName: companyName,
          role,
          userCode,
          userId,
        } = cardOf(demo)
        return { clerkId, clerkName, companyCode: SHOP, companyName, role, userCode, userId }
      },
    },
    CopartnerDetailByCompany: { params: demo => ({ copartnerInfo: rowOf(demo) }) },
    OwnerClients: { user: LEADER, params: () => ({ merchantCode: SHOP }) },
    SellListByCopartner: { params: demo => ({ copartnerInfo: rowOf(demo), currentIndex: 1 }) },
    TeamManageIndex: { params: ({ world }) => ({ merchantInfo: findEnterprise(world, SHOP) }) },
    TeamManagerDetails: { user: LEADER, params: demo => ({ data: { clerk: cardOf(demo) } }) },
    TeamSalesman: { params: demo => ({ data: cardOf(demo) }) },
    TeamSalesmanDetails: { params: demo => ({ data: { clerk: cardOf(demo, '1005') } }) },
  },
} satisfies Samples<typeof teamRoutes>
