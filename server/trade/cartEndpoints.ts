import { cartCalls } from '../../app/core/calls/cart'
import { answers } from '../core/answers'
import { listIn } from '../core/received'
import { showSource } from '../goods/show'
import { findSource } from '../goods/store'
import { cartOf, removeFromCart, setCartNumber } from './carts'
import { cartRules } from './freight'

export const cartEndpoints = answers(cartCalls, {
  cart_count: (_, { world, user }) => cartOf(world, user).length,
  cart_list: (_, { world, user }) => cartOf(world, user),

  cart_update_count({ cartCode = '', num }, { world, user }) {
    setCartNumber(world, user, cartCode, Number(num))
    return null
  },

  cart_del_carts({ ids }, { world, user }) {
    removeFromCart(world, user, listIn(ids) ?? [])
    return null
  },

  logisics_temple_infos({ productCodes, provinceCode }, { world }) {
    const codes = [...new Set(listIn(productCodes))]
    return cartRules(
      codes.map(code => showSource(world, findSource(world, code))),
      provinceCode,
    )
  },
})
