import { demoGoods, OWNER } from '../../../e2e/routes/demoRecords'
import type { Demo, Samples } from '../../../e2e/routes/samples'
import { World } from '../../../server/core/world'
import { findEnterprise } from '../../../server/enterprises/enterprises'
import { specCatalogue } from '../../../server/goods/specifications'
import { setSpecificationDetail } from '../specification/matrix'
import { valuesOfEvent } from './edit/editValues'
import type { addGoodRoutes } from './routes'

const specificationArr = [
  { ...specCatalogue[0], index: 0, textArr: [{ text: '红' }, { text: '蓝' }, { text: '绿' }] },
  { ...specCatalogue[1], index: 1, textArr: [{ text: 'S' }, { text: 'M' }] },
]
const skuArrData = {
  specList: specCatalogue,
  selectSpecificationArr: [0, 1],
  specificationArr,
  skuArr: setSpecificationDetail(specificationArr, []),
}

const source = (demo: Demo) => {
  const { code, skus } = demoGoods(demo).product
  return { productCode: code, skuArr: skus }
}

export default {
  user: OWNER,
  mode: 'BUSINESS',
  routes: {
    ActivityAndProductNew: { params: () => ({ activityType: 'inreward' }) },
    ActivityAndProductNewVirtual: { params: () => ({ activityType: 'universalRebate' }) },
    ActivityEdit: { params: demo => ({ data: { code: demoGoods(demo).code } }) },
    ActivityEditSpecification: {
      params: demo => ({
        skuArr: valuesOfEvent(demoGoods(demo)).skuArr,
        productData: demoGoods(demo).product,
        activityType: 'inreward',
        isShowWeight: true,
        isLockSku: true,
      }),
    },
    ActivityTypeAndProductTypeSelect: { params: () => ({ type: 'virtualGood' }) },
    AgentPriceChangeList: { user: findEnterprise(new World(), 'M1003').userId },
    ProductActivityNewSpecification: {
      params: demo => ({ ...source(demo), activityType: 'universalRebate', discountPrice: '2' }),
    },
    ProductEditSpecification: {
      params: demo => ({
        ...source(demo),
        sourceType: 'agent',
        productTypeCode: 'logistics',
        logisticstempleData: { chargeType: 1 },
        isLockInrewardBonus: true,
      }),
    },
    ProductEditSpecificationVirtual: {
      params: demo => ({ ...source(demo), productTypeCode: 'deposit', returnAble: 1 }),
    },
    ProductNewSpecification: {
      params: () => ({ skuArrData, speType: 'onSelf-universalRebate', discountPrice: '1' }),
    },
    ProductNewSpecificationVirtual: {
      params: () => ({ skuArrData, speType: 'onSelf-inreward', productTypeCode: 'deposit' }),
    },
    SkuDiscountPriceEditor: {
      params: demo => ({
        activityType: 'discountReward',
        skuArrData: source(demo).skuArr.map(sku => ({ ...sku, channelPrice: 1000 })),
      }),
    },
  },
} satisfies Samples<typeof addGoodRoutes>
