/** Records of the demo world that the samples of several features need. */
import type { BatchOrder } from '../../app/core/types/order'
import { showGoods } from '../../server/goods/show'
import { findGoods } from '../../server/goods/store'
import { people } from '../../server/people/people'
import { cartOf } from '../../server/trade/carts'
import { currentDeals } from '../../server/trade/find'
import type { Demo } from './samples'

export const BUYER = '1001'
/** Owns `SHOP`. */
export const OWNER = '1002'
/** Has a balance and coupons with `SHOP`. */
export const MEMBER = '1008'
export const SHOP = 'M1001'
export const GOODS = 'E10001'
export const PICTURE = '/pictures/goods/peach/0.png'
export const VIDEO = '/objects/demo/fruit.mp4'

export const demoGoods = ({ world }: Demo, code = GOODS) => showGoods(world, findGoods(world, code), null)

export const demoCart = ({ world }: Demo, userId = BUYER) => cartOf(world, people(world).get(userId)!)

/** The first order of a buyer that has this status. */
export const demoOrder = ({ world }: Demo, status: number, userId = BUYER): BatchOrder =>
  currentDeals(world).find(({ order }) => order.user.id === userId && order.status === status)!.order
