import { OWNER, SHOP } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { agenciesFor, showAgency } from '../../../server/agency/show'
import { showSource } from '../../../server/goods/show'
import { sourcesFor } from '../../../server/goods/sourceQuery'
import type { supplyRoutes } from './routes'

const source = ({ world }: Demo, keyword: string) => showSource(world, sourcesFor(world, { keyword })[0])
const agency = ({ world }: Demo, agentCode: string, storeCode: string) =>
  showAgency(world, agenciesFor(world, { agentCode, storeCode })[0])
const sold = { params: (demo: Demo) => ({ data: source(demo, '黄桃果干') }) }

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    AgencyManagement: { params: () => ({ merchantData: { code: SHOP } }) },
    GroupApplicationForAgencyApply: { params: demo => ({ data: agency(demo, SHOP, 'M1002') }) },
    MerchantsChannelProxyRecord: { params: demo => ({ data: agency(demo, 'M1003', SHOP) }) },
    MerchantsChannelRelevantOnSale: { params: demo => ({ data: source(demo, '无锡水蜜桃') }) },
    MerchantsChannelSourceAgentManagent: sold,
    MerchantsChannelSourceApply: { params: demo => ({ data: source(demo, '冻干草莓脆') }) },
    ProductActivityNew: {
      params: demo => ({
        productData: source(demo, '无锡水蜜桃'),
        sendSourGoodType: '代理',
        activityType: 'inreward',
      }),
    },
    ProductEdit: { user: '2004', params: demo => ({ productData: source(demo, '招牌辣酱') }) },
    ProductEditVirtual: {
      params: demo => ({ productData: { ...source(demo, '黄桃果干'), typeCode: 'deposit' } }),
    },
    ProductSourceNewPage: { user: '2004', params: () => ({ sourceTypes: 'agent' }) },
    ProductSourceNewSuccess: { params: demo => ({ productCode: source(demo, '无锡水蜜桃').code }) },
    ProductUpdateSellToAgent: { params: demo => ({ productCode: source(demo, '无锡水蜜桃').code }) },
  },
} satisfies Samples<typeof supplyRoutes>
