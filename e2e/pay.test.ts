import assert from 'node:assert/strict'
import { beforeEach, test } from 'node:test'
import type { Page } from 'playwright-core'
import type { BatchOrder } from '../app/core/types/order'
import { people } from '../server/people'
import { currentDeals } from '../server/trade/find'
import { control, openView, person, picture, signIn, world } from './person'

const BUYER = '13800000001'

beforeEach(() => control('reset'))

const ordersOf = (phone: string): BatchOrder[] => {
  const { id } = [...people(world()).values()].find(one => one.phone === phone)!
  return currentDeals(world())
    .map(({ order }) => order)
    .filter(({ user }) => user.id === id)
}

/** A buyer before the unpaid orders of his. */
const payer = async (phone = BUYER) => {
  const page = await person()
  await signIn(page, phone)
  const orders = ordersOf(phone).filter(({ status }) => status === 1)
  await openView(page, 'WalletPaymentOfOrders', { oderData: orders })
  await page.getByRole('button', { name: '支付方式 微信支付' }).waitFor()
  return { page, orders }
}

const pay = (page: Page) => page.getByText('确认支付', { exact: true }).click()
const choose = (page: Page, action: string) => page.getByRole('button', { name: action, exact: true }).click()

test('unpaid orders are paid together', async () => {
  const { page, orders } = await payer()
  assert.equal(orders.length, 2)
  await picture(page, 'pay-orders')
  await pay(page)
  await page.getByText('模拟微信支付').waitFor()
  await picture(page, 'pay-wechat')
  await choose(page, '支付')
  await page.getByTestId('toast').waitFor()
  assert.deepEqual(
    ordersOf(BUYER)
      .filter(one => orders.some(({ code }) => code === one.code))
      .map(({ status }) => status),
    [2, 2],
  )
})
