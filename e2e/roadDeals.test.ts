import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { fen2yuan } from '../app/core/utils/money'
import { findEnterprise } from '../server/enterprises/enterprises'
import { goodsStore } from '../server/goods/store'
import { currentDeals } from '../server/trade/find'
import { settlementSumOf } from '../server/wallet/sums'
import {
  control,
  onScreen,
  openView,
  picture,
  signedIn,
  tapUntil,
  timeLimit,
  toastShown,
  top,
  world,
} from './person'
import { BUYER, OWNER } from './routes/demoRecords'
import { scan, send } from './shareSteps'
import { button, field, fromMine, inDialog, payInApp, placeOrder, sees, tap, text } from './steps'

const FRIEND = '1004'
const VOUCHER = '青禾鲜果 100元代金券'
const DEPOSIT = '年夜饭包间 定金'
const LEMONS = '安岳黄柠檬 10枚'

const eventOf = (title: string) => [...goodsStore(world()).events.values()].find(one => one.title === title)!

const codeOf = (title: string) =>
  currentDeals(world()).findLast(({ order }) => order.items[0].eventTitle === title)!.order.code

/** Buys a piece of the goods whose page is open, and goes to the order. Deposits first remind of their terms. */
const buy = async (buyer: Page, yuan: string, reminder?: string) => {
  await tap(buyer, '立即购买')
  await placeOrder(buyer)
  if (reminder) {
    await buyer.getByRole('dialog').getByText(reminder).waitFor()
    await inDialog(buyer, '确定').click()
  }
  await payInApp(buyer, yuan)
  await onScreen(buyer, 'EventOrderPaySuccess')
  await button(buyer, '订单详情').click()
  await onScreen(buyer, 'CustomerOrderDetail')
}

const withdrawable = (userId: string) => settlementSumOf(world(), userId).order_waiting!

/** Once the audit has passed, the wallet holds this much more. */
const earns = async (page: Page, userId: string, fen: number, work: () => Promise<void>) => {
  const sum = fen2yuan(withdrawable(userId) + fen)
  await work()
  await control('clock', { milliseconds: 30_000 })
  await fromMine(page, '进入收益')
  await onScreen(page, 'MineWallet')
  await sees(page, sum)
}

test('a voucher of virtual goods: the seller gives its code, takes it back in the shop, and has the money', async () => {
  timeLimit(400_000)
  const [buyer, seller] = await Promise.all([signedIn(BUYER), signedIn(OWNER, { business: true })])
  await openView(buyer, 'MerchantProduct', { eventCode: eventOf(VOUCHER).code })
  await buy(buyer, '88.00')
  await sees(buyer, '等待商家提供串码')
  await earns(seller, OWNER, 8800, async () => {
    await openView(seller, 'MerchantOrderDetail', { orderCode: codeOf(VOUCHER) })
    await button(seller, '输入串码').click()
    await seller.getByPlaceholder('请输入串码').fill('66008800')
    await tap(seller, '确定')
    await toastShown(seller, '输入串码成功')
    await sees(buyer, '66008800')
    await picture(buyer, 'road-voucher')

    await fromMine(seller, '券码核销')
    await text(seller, '手动输入').click()
    await seller.getByPlaceholder('请输入核销券码').fill('66008800')
    await tapUntil(button(seller, '提交确认'), button(seller, '提交核销'))
    await sees(seller, '林晓岚 13800000001')
    await picture(seller, 'road-voucher-write-off')
    await tapUntil(button(seller, '提交核销'), text(seller, '提交验证成功'))
    await sees(buyer, '订单已完成')
  })
})

test('a deposit: refunded, it costs its buyer the penalty, which the seller keeps', async () => {
  timeLimit(400_000)
  const { code: eventCode, storeCode } = eventOf(DEPOSIT)
  const owner = findEnterprise(world(), storeCode).userId
  const [buyer, seller] = await Promise.all([signedIn(BUYER), signedIn(owner, { business: true })])
  await openView(buyer, 'MerchantProduct', { eventCode })
  await buy(buyer, '200.00', '如需退款商家将扣除违约金¥20.00')
  await sees(buyer, '退款将被扣除违约金¥20.00')
  await sees(buyer, '18:00')
  await earns(seller, owner, 2000, async () => {
    await button(buyer, '发起售后').click()
    await sees(buyer, '180.00')
    await top(buyer).getByRole('radio', { name: '其它' }).click()
    await button(buyer, '提交申请').click()
    await sees(buyer, '售后申请中')
    await openView(seller, 'MerchantOrderDetail', { orderCode: codeOf(DEPOSIT) })
    await button(seller, '同意').click()
    await inDialog(seller, '确定').click()
    await toastShown(seller, '已同意退款')
    await sees(buyer, '售后已完成')
  })
})

test('whoever shares goods that everybody earns on has the promised commission once they have arrived', async () => {
  timeLimit(400_000)
  const [friend, buyer, seller] = await Promise.all([
    signedIn(FRIEND),
    signedIn(BUYER),
    signedIn(OWNER, { business: true }),
  ])
  await openView(friend, 'MerchantProduct', { eventCode: eventOf(LEMONS).code })
  await onScreen(friend, 'MerchantProduct')
  await field(friend, '分享').last().click()
  await sees(friend, '分享成交赚佣3.00元')
  await button(friend, '链接').click()
  await scan(buyer, (await send(friend)).message.webpageUrl)
  await onScreen(buyer, 'MerchantProduct')
  await earns(friend, FRIEND, 300, async () => {
    await buy(buyer, '16.80')
    await openView(seller, 'MerchantOrderDetail', { orderCode: codeOf(LEMONS) })
    await button(seller, '发货').click()
    await seller.getByPlaceholder('请输入物流单号').fill('SF123456')
    await button(seller, '提交').click()
    await button(buyer, '确认收货').click()
    await inDialog(buyer, '确定').click()
    await toastShown(buyer, '确认收货成功')
  })
})
