/*
 * Keeps payment orders in the world under their number and plays the cashier page where they are
 * settled. `openPayOrder` stores an order as open, a POST to the page makes it paid or failed, and
 * the endpoint tells its owner the state. All of them share the same stored object, so a payment
 * on the page shows in the next query.
 */
import { randomInt } from 'node:crypto'
import { type PayOrder, payOrderCalls } from '../app/core/calls/payOrders'
import { fen2yuan } from '../app/core/utils/money'
import { answers } from './answers'
import type { Page } from './page'
import { webPage } from './webPage'
import { piece, type World } from './world'

const OPEN = 1
const PAID = 4
const FAILED = 5

interface Kept extends PayOrder {
  userId: string
}

export const payOrders = piece(() => new Map<string, Kept>())

export const openPayOrder = (world: World, userId: string, amount: number): Kept => {
  // The world's time is followed by a number from 1000 to 9998, as `randomInt` leaves out its
  // upper bound. The result is both the map key and the last part of the cashier's address.
  const orderNo = `${world.now()}${randomInt(1000, 9999)}`
  const order = { orderNo, userId, amount, status: OPEN }
  payOrders(world).set(orderNo, order)
  return order
}

export const payOrderEndpoints = answers(payOrderCalls, {
  biz_user_settlement_info({ orderNum = '' }, { world, user }) {
    const order = payOrders(world).get(orderNum)
    // An unknown order and somebody else's order get the same null, since a missing order has an
    // undefined `userId`.
    if (order?.userId !== user.id) return null
    const { orderNo, status, amount } = order
    return { orderNo, status, amount }
  },
})

const button = (action: string, label: string, look: string) =>
  `<button name="action" value="${action}" class="${look}">${label}</button>`

const cashier = ({ amount, status }: Kept) => {
  const sum = `<p class="sum">¥${fen2yuan(amount)}</p>`
  if (status !== OPEN)
    return webPage('收银台', `<main>${sum}<p>${status === PAID ? '支付成功' : '支付失败'}</p></main>`)
  const buttons = button('pay', '确认支付', 'main') + button('fail', '支付失败', 'plain')
  return webPage('收银台', `<main><p>订单金额</p>${sum}<form method="post">${buttons}</form></main>`)
}

/** The page on which an outside channel takes the payment: `/cashier/ORDER`. */
export const cashierPage: Page = {
  path: '/cashier/',
  handle({ url, body, request, response, world }) {
    const order = payOrders(world).get(url.pathname.slice('/cashier/'.length))
    if (!order) return void response.writeHead(404).end()
    // False for a GET and null for a POST without the field; either way the order stays as it is
    // and is only shown.
    const action = request.method === 'POST' && new URLSearchParams(body.toString()).get('action')
    // An order is settled once: after 'pay' a later 'fail' changes nothing. Any action other than
    // 'pay' counts as failure.
    if (action && order.status === OPEN) order.status = action === 'pay' ? PAID : FAILED
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8' })
    response.end(cashier(order))
  },
}
