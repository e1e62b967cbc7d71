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

/** Puts goods into the cart. When the answer is lost, the cart tells whether they lie there. `before` is the former cart. */
export const putIntoCart = async (
  line: NewCartLine,
  before?: Promise<Answer<CartLine[]>>,
): Promise<Answer<null>> => {
  const answer = await cart_new_cart(line)
  if (!isLost(answer)) return answer
  const [former, now] = await Promise.all([before, cart_list()])
  const isThere =
    former?.success && now.success && piecesOf(now.data, line) >= piecesOf(former.data, line) + line.num
  return isThere ? succeeded(null, '', '') : answer
}
