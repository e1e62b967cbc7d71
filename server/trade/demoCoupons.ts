import type { CouponRecord, CouponType } from '../../app/core/types/coupon'
import { DAY, format } from '../../app/core/utils/dates'
import { table } from '../core/table'
import type { World } from '../core/world'

const TYPE_NAMES: Record<CouponType, string> = {
  discount_coupon: '折扣券',
  full_reduction_coupon: '满减券',
  cash_coupon: '代金券',
  pre_charge_coupon: '充值券',
}

/** `worth`: tenths of the price; what must be reached, and what is taken off or added; yuan. */
const rows = table(
  ['type', 'worth', 'name', 'overlay', 'status', 'from', 'days', 'rules'] as const,
  `
  discount_coupon       | 8.5    | 会员日 85 折     | yes | 1 | -3  | 30 | 仅限青禾鲜果使用；运费不参与折扣
  full_reduction_coupon | 100 20 | 鲜果满减         | yes | 1 | -10 | 20 | 青禾鲜果商品满100元可用
  cash_coupon           | 10     | 新会员礼金       | no  | 1 | -1  | 60 | 仅限青禾鲜果使用；不可与其他券叠加；不找零
  pre_charge_coupon     | 100 12 | 充值加赠         | yes | 1 | -5  | 25 | 在青禾鲜果单次充值满100元，加赠12元
  cash_coupon           | 5      | 第一单立减       | yes | 2 | -40 | 60 | 仅限青禾鲜果使用
  discount_coupon       | 9      | 夏日鲜果 9 折    | yes | 3 | -90 | 30 | 仅限青禾鲜果使用
`,
)

/** Coupons come out of what the shop earns on the goods, and leave fresh goods alone. */
const LIMITS = ['生鲜商品除外', '优惠金额以商家在所购商品上的所得为限']

const amountsOf = (type: CouponType, worth: string): Partial<CouponRecord> => {
  const [first, second] = worth.split(' ').map(Number)
  if (type === 'discount_coupon') return { discountYuan: first }
  return type === 'cash_coupon'
    ? { cashAmountYuan: first }
    : { meetPriceYuan: first, rebatePriceYuan: second }
}

/** A day as coupons name it. Such texts can be compared. */
export const couponDay = (time: number): string => format(time, 'YYYY.MM.DD')

/** The coupons that 许知远 holds as a member of 青禾鲜果: one of each type, one used, one invalid. */
export const demoCoupons = (world: World) =>
  rows.map(({ type, worth, name, overlay, status, from, days, rules }, place) => {
    const typeCode = type as CouponType
    const start = world.now() + Number(from) * DAY
    const record: CouponRecord = {
      id: String(place + 1),
      code: `V100${place + 1}`,
      couponName: name,
      typeCode,
      typeCodeName: TYPE_NAMES[typeCode],
      ...amountsOf(typeCode, worth),
      isOverlay: overlay as 'yes' | 'no',
      status: Number(status) as CouponRecord['status'],
      sTime: couponDay(start),
      eTime: couponDay(start + Number(days) * DAY),
      useRules: [...rules.split('；'), ...(typeCode === 'pre_charge_coupon' ? [] : LIMITS)],
      storeCode: 'M1001',
    }
    return { userId: '1008', orders: [], record }
  })
