/*
 * Serves the cashier page on which a payer decides about a payment. A GET shows title, amount and
 * buttons; the form posts the chosen action back to the same address, and the answer is a short
 * notice. Both ways look the payment up by the token that ends the path, so a payment that is
 * closed or paid shows its refusal instead of buttons.
 */
import { fen2yuan } from '../../app/core/utils/money'
import type { Page } from '../core/page'
import { Refusal } from '../core/refusal'
import { escapeHtml, webPage } from '../core/webPage'
import type { PayOrder } from './payOrders'
import { actOn, openPayment } from './standIn'

const PATH = '/cashier/'

export const payAddress = (origin: string, { token }: PayOrder): string => origin + PATH + token

const button = (action: string, label: string, look = 'plain') =>
  `<button name="action" value="${action}" class="${look}">${label}</button>`

const page = (content: string) =>
  webPage('收银台', `<main style="text-align:center"><small>模拟支付宝 · 不会扣款</small>${content}</main>`)

/** The page on which an outside channel takes a payment. */
export const payPage = (origin: string, order: PayOrder): string => {
  const { title, amount } = order.charge
  const buttons = [
    button('pay', '支付', 'main'),
    button('refuse', '拒绝'),
    button('cancel', '取消'),
    button('late', '延迟到账'),
    button('silent', '无响应'),
  ]
  // The title is escaped because it goes into the markup as text.
  return page(
    `<p>${escapeHtml(title)}</p><p class="sum">¥${fen2yuan(amount)}</p><form method="post" action="${payAddress(origin, order)}">${buttons.join('')}</form>`,
  )
}

const answer = (origin: string, ...[world, token, action]: [...Parameters<typeof openPayment>, string?]) => {
  try {
    const order = openPayment(world, token)
    if (!action) return payPage(origin, order)
    // Leaves the payment open, to close when its time runs out. It has to be caught here, since
    // actOn knows no such action and would refuse it.
    if (action === 'silent') return page('<p>正在处理…</p>')
    actOn(world, order, action)
    return page(`<p>${action === 'cancel' ? '支付已取消' : '已提交'}，正在返回商家…</p>`)
  } catch (error) {
    // A refusal is meant for the payer and becomes a page; other errors go on to the caller.
    if (error instanceof Refusal) return page(`<p>${error.message}</p>`)
    throw error
  }
}

export const cashierPage: Page = {
  path: PATH,
  handle({ url, body, request, response, world }) {
    const action = request.method === 'POST' ? new URLSearchParams(body.toString()).get('action') : null
    // Not stored, so that going back to the page asks for the payment's present state.
    response.writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-store' })
    const origin = `http://${request.headers.host}`
    response.end(answer(origin, world, url.pathname.slice(PATH.length), action ?? undefined))
  },
}
