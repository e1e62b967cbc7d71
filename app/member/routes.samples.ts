import { demoCart, demoGoods, MEMBER, SHOP } from '../../e2e/routes/demoRecords'
import type { Samples } from '../../e2e/routes/samples'
import { findEnterprise } from '../../server/enterprises/enterprises'
import { cardsOf } from '../../server/member/cards'
import { people } from '../../server/people/people'
import { iconPhoto } from '../../server/pictures/address'
import { calculateCart } from '../../server/trade/calculation'
import type { memberCardRoutes } from './routes'

export default {
  user: MEMBER,
  mode: 'SHOPPING',
  routes: {
    BalanceDeductionDeatil: {
      params: ({ world }) => ({ deductions: [{ merchant: findEnterprise(world, SHOP), amount: 5000 }] }),
    },
    BalanceRechargeCouponSelect: { params: { storeCode: SHOP, priceYuan: 100 } },
    BalanceRechargeRule: { params: { sureText: '下一步' } },
    BalanceRecord: { params: { merchantCode: 'M1016' } },
    BalanceRecordDetail: {
      params: {
        data: {
          type: 'recharge',
          time: Date.now(),
          amount: 11_200,
          remark: '预充值',
          couponName: '充值加赠',
        },
      },
    },
    IntegralAndGrowthValueDetail: {
      params: {
        data: {
          remarks: '每日签到',
          createdTime: '2026-01-31 08:00:00',
          valueStr: '5',
          iconUrl: iconPhoto('calendar'),
        },
      },
    },
    IntegralAndGrowthValueRecord: { params: { storeCode: SHOP, type: 'integral' } },
    MemberBalanceRecharge: { params: { merchantCode: SHOP } },
    MemberCardDetail: {
      params: ({ world }) => ({ data: cardsOf(world, MEMBER).find(({ coverImg }) => coverImg)! }),
    },
    MineCouponManager: { params: { storeCode: SHOP } },
    MerchantProductCouponSelect: {
      params: demo => {
        const { code, onshelfCode, productCode, onshelf } = demoGoods(demo)
        return {
          storeCode: SHOP,
          eventCode: code,
          onshelfCode,
          productCode,
          properties: onshelf.onshelfSkus[0].properties,
          number: 3,
        }
      },
    },
    ShoppingCartCouponSelect: {
      params: demo => {
        const lines = demoCart(demo, MEMBER).filter(({ event }) => event.storeCode === SHOP)
        const store = { storeCode: SHOP, carts: lines.map(({ id }) => ({ cartId: id, couponIds: [] })) }
        const [calculation] = calculateCart(demo.world, people(demo.world).get(MEMBER)!, [store], false)
        return {
          storeCode: SHOP,
          couponCalculationMap: { [SHOP]: { ...store, couponCodes: [] } },
          storeCouponSelectMap: { [SHOP]: calculation },
        }
      },
    },
  },
} satisfies Samples<typeof memberCardRoutes>
