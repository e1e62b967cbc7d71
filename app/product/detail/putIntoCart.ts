import { isLost, succeeded } from '../../core/answer'
import type { Answer } from '../../core/call'
import { cartCalls } from '../../core/calls/cart'
import { service } from '../../core/service'
import type { CartLine } from '../../core/types/cart'
import { type NewCartLine, productCalls } from '../calls'
import { plainKey } from '../skuMap'

const { cart_new_cart } = service(productCalls)
const { cart_list } = service(cartCalls)

const piecesOf = (cart: CartLine[], { eventCode, skuProperties, customerOrderMemo }: NewCartLine): number =>
  cart
    .filter(line => line.eventCode === eventCode && plainKey(line.skuProperties) === plainKey(skuProperties))
    .filter(line => (line.customerOrderMemo ?? '') === (customerOrderMemo ?? ''))
    .reduce((sum, { num }) => sum + num, 0)

/**
 * Puts goods into the cart. When the answer is lost, the cart tells whether they lie there. `before` is the former cart;
 * `isUnsure` says that the same was tried since, and that nobody knows how it has ended.
 */
export const putIntoCart = async (
  line: NewCartLine,
  before?: Promise<Answer<CartLine[]>>,
  isUnsure = false,
): Promise<Answer<null>> => {
  const areThere = async () => {
    const [former, now] = await Promise.all([before, cart_list()])
    return (
      former?.success && now.success && piecesOf(now.data, line) >= piecesOf(former.data, line) + line.num
    )
  }
  if (isUnsure && (await areThere())) return succeeded(null, '', '')
  const answer = await cart_new_cart(line)
  return isLost(answer) && (await areThere()) ? succeeded(null, '', '') : answer
}
