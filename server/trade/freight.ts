import type { CartLine } from '../../app/core/types/cart'
import { type CartFreight, NOT_DELIVERED } from '../../app/core/types/freight'
import type { SourceRecord } from '../../app/core/types/source'
import { linesFreight } from '../../app/product/cart/checkoutFreight'
import { refuse } from '../core/refusal'
import { rulesOf } from '../freight/rules'
import { addressTypeOf, type Delivery } from './newOrder'

/** The rules of a province for the products of a cart. A province that no rule names is not delivered. */
export const cartRules = (products: SourceRecord[], provinceCode: string | undefined): CartFreight[] =>
  products.flatMap(({ code, orderLogisticsTemple: template }) => {
    if (!template) return []
    const rule = rulesOf(template).find(one => one.provinceCode === provinceCode)
    const nowhere = { provinceCode: provinceCode ?? '', provinceName: '', areaType: NOT_DELIVERED } as const
    return [
      {
        ...(rule ?? nowhere),
        productCode: code,
        logistictempCode: template.code,
        logisticsTemple: { chargeType: template.chargeType },
      },
    ]
  })

/** What it costs to send the lines of one order, in fen. */
export const freightOf = (lines: CartLine[], delivery: Delivery): number => {
  if (addressTypeOf(lines[0]) !== 'user') return 0
  if (!delivery.address) refuse('请选择收货地址！', 'address.missing')
  const rules = cartRules(
    lines.map(({ event }) => event.product),
    delivery.provinceCode,
  )
  const { price, results } = linesFreight(lines, rules)
  const place = results.findIndex(({ logistic }) => !logistic)
  if (place >= 0) {
    const name = lines[place].id ? `“${lines[place].event.title}”` : '该商品'
    refuse(`${name}不支持 ${results[place].provinceName ?? ''} 地区`, 'province.undelivered')
  }
  return price
}
