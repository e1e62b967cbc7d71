import { OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../e2e/routes/samples'
import { partnerByCode } from '../../server/team/partners'
import { customerRadarCalls as calls } from './calls'
import type { customerRadarRoutes } from './routes'

const MAIN_STORE_OWNER = '2004'
const identifierModel = { merchantCode: SHOP, userId: OWNER, role: 'merchant_owner' }

const agent = async ({ ask }: Demo) => (await ask(calls, 'getAgentList', identifierModel, OWNER))!.list[0]
const regular = () => ({ customerInfo: { merchantCode: SHOP, customerId: '3203' }, identifierModel })

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    AgentOverview: { params: async demo => ({ AgentDetailsData: await agent(demo) }) },
    CustomerData: { params: () => ({ merchantCode: SHOP, currentMerchant: identifierModel }) },
    CustomerOverview: { params: regular },
    MemberManeger: { params: () => identifierModel },
    PartnerOverview: {
      async params({ ask }) {
        const partners = await ask(calls, 'getClerkList', { merchantCode: SHOP, role: 'all' }, OWNER)
        return { partnerDetailsData: partners!.list.find(one => one.userId === '1006')!, identifierModel }
      },
    },
    SearchViewController: { user: MAIN_STORE_OWNER },
    Statistics: {
      user: '1005',
      params: ({ world }) => ({ clerkId: partnerByCode(world, SHOP, 'U1005').id }),
    },
    SubbranchManeger: { user: MAIN_STORE_OWNER },
    ViewMoreAgentProduceList: { params: async demo => ({ customerInfo: await agent(demo) }) },
    ViewMoreMember: { params: () => ({ viewMoreDATA: { title: '合伙人概况', identifierModel } }) },
    ViewMoreRecordList: { params: regular },
  },
} satisfies Samples<typeof customerRadarRoutes>
