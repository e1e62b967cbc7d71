import { cartCalls } from '../../app/core/calls/cart'
import { answers } from '../answers'
import { cartOf } from './carts'

export const cartEndpoints = answers(cartCalls, {
  cart_count: (_, { world, user }) => cartOf(world, user).length,
})
