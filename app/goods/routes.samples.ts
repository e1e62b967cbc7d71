import { OWNER, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { findTemplate } from '../../server/freight/templates'
import { sourcesFor } from '../../server/goods/sourceQuery'
import type { goodsRoutes } from './routes'

const BRAND = 'M1002'
const titled = { params: () => ({ showTitle: true }) }

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    AgencyApplyManage: { params: () => ({ agentCode: 'M1003' }) },
    BrandSourceList: { params: () => ({ merchantCode: BRAND }) },
    EndedGoodsList: titled,
    EventCategoryPage: { params: () => ({ merchantCode: SHOP, categoryName: '全部商品' }) },
    FreightTemplateUsage: { params: () => ({ logistictempCode: 'F1003' }) },
    GroupGoodsDetail: {
      params: ({ world }) => ({
        productCode: sourcesFor(world, { storeCode: BRAND, keyword: '茉莉' })[0].code,
      }),
    },
    MerchantCardCategorySelectPage: {
      params: () => ({ merchantCode: SHOP, bSelects: true, eventTypeParams: { storeCode: SHOP } }),
    },
    MerchantEventList: { params: () => ({ code: SHOP }) },
    MerchantHomeCategorySelectPage: { params: () => ({ merchantCode: SHOP }) },
    PageAgentGoods: titled,
    PageSelfGoods: titled,
    ProductCategoryPage: { params: () => ({ merchantCode: BRAND, categoryName: '全部仓货' }) },
    UpdateFreight: { params: ({ world }) => ({ data: findTemplate(world, 'F1003'), isupdate: true }) },
  },
} satisfies Samples<typeof goodsRoutes>
