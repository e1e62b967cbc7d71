import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { fen2yuan } from '../app/core/utils/money'
import { billCalls } from '../app/wallet/calls'
import { cardsOf } from '../server/gateway/bankCards'
import { storeOf } from '../server/trade/deals'
import { currentDeals } from '../server/trade/find'
import { finishOrders } from '../server/trade/fulfilment'
import { book } from '../server/wallet/ledger'
import { settlementSumOf } from '../server/wallet/sums'
import { control, onScreen, openView, picture, signedIn, toastShown, top, world } from './person'
import { back, bindCard, sees, tap, text } from './steps'

const OWNER = '1002'
const TIP = { relationType: 'relation_type_gift', relationCode: 'G1', summary: '打赏' } as const

const enterPin = (page: Page) => page.locator('input[type=password]').fill('123456')
const withdrawable = () => settlementSumOf(world(), OWNER).order_waiting!

test('an audited income reaches the mine tab by itself, and a withdrawal takes what its form showed', async () => {
  const page = await signedIn(OWNER)
  await page.getByText('我的', { exact: true }).last().click()
  const { order } = currentDeals(world()).find(({ order }) =>
    order.items[0].eventTitle.startsWith('门店自提 小菠萝'),
  )!
  const amount = withdrawable() + order.totalPrice
  await sees(page, fen2yuan(withdrawable()))
  finishOrders(world(), storeOf('M1001'), order.code)
  await control('clock', { milliseconds: 30_000 })
  await top(page).getByText(fen2yuan(amount)).click()
  await page.getByText('我知道了').click()
  await picture(page, 'wallet')
  await tap(page, '结算提现')
  await sees(page, '更新了1条消息')
  await sees(page, `总计:￥${fen2yuan(amount)}`)
  await tap(page, '结算提现')
  await tap(page, '中国农业银行(6688)')
  await tap(page, '添加银行卡')
  await bindCard(page, '周启明', '13800000002')
  await tap(page, '中国农业银行(6688)')
  await sees(page, '中国建设银行(0001)')
  await picture(page, 'wallet-cards')
  await page.getByText('杭州银行西湖支行(2046)').click()

  book(world(), { ...TIP, userId: OWNER, type: 'type_income', amount: 7500 })
  await control('clock', { milliseconds: 30_000 })
  await tap(page, '确认提现')
  await page.getByText('提现至').waitFor()
  await picture(page, 'wallet-password')
  await enterPin(page)
  await onScreen(page, 'WalletCashWithDrawalFinish')
  await sees(page, `￥${fen2yuan(amount - Math.round(amount / 100) - 200)}`)
  assert.equal(withdrawable(), 7500)

  await tap(page, '返回')
  await sees(page, '总计:￥75.00')
  await control('withdrawal', { userId: OWNER, reason: '账户已销户' })
  await sees(page, `总计:￥${fen2yuan(amount + 7500)}`)
  await tap(page, '提现记录')
  await top(page)
    .getByText(`¥${fen2yuan(amount)}`)
    .click()
  await sees(page, '账户已销户')
})

test('bills are filtered in two levels, one of them is opened, and the wallet knows a new one too', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'MineWallet')
  await page.getByText('我知道了').click()
  await tap(page, '账单')
  await page.getByRole('button', { name: '筛选 全部交易' }).click()
  await picture(page, 'wallet-filter')
  await page.getByRole('button', { name: '打赏', exact: true }).click()
  await tap(page, '给TA打赏')
  await sees(page, '支出¥28.80')
  await picture(page, 'wallet-tips')
  await tap(page, '打赏-给叶知秋')
  await onScreen(page, 'WalletSettlementCardHistory')
  await sees(page, '打赏-给叶知秋')
  await sees(page, '-¥8.80')
  await back(page)
  book(world(), { ...TIP, userId: OWNER, type: 'type_income', amount: 1234 })
  await back(page)
  const { order_pending = 0, OutstandingOrdersIncome = 0 } = settlementSumOf(world(), OWNER)
  await sees(page, fen2yuan(order_pending + OutstandingOrdersIncome))
})

test('no totals of former bills stand over the new ones', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'WalletBillList')
  await sees(page, /支出¥/)
  await openView(page, 'Setting')
  await page.evaluate(async () => void (await (globalThis as any).globalData()).personalIntro('你好'))
  await control('next', { path: billCalls.fastSettlement_UserSettlementSum.path, status: 500 })
  await back(page)
  await text(page, /支出¥/).waitFor({ state: 'detached' })
})

test('the whole number of a card shows after the pay password, which also unbinds it', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'MineBankCardList')
  await tap(page, '6688')
  await tap(page, '修改银行卡')
  await enterPin(page)
  await onScreen(page, 'BankCardNewPersonal')
  await back(page)
  await tap(page, '解除绑定')
  await enterPin(page)
  await toastShown(page, '银行卡已解绑')
  await onScreen(page, 'MineBankCardList')
  await top(page).getByText('6688').waitFor({ state: 'detached' })
  assert.deepEqual(
    cardsOf(world(), OWNER).map(({ isDefault }) => isDefault),
    [1],
  )
})
