import { failed, succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { AlertDialog } from '../../core/utils/alerts'
import { PeriodOrder } from './PeriodOrder'
import { RenewalOrder } from './RenewalOrder'
import { UpgradeOrder } from './UpgradeOrder'

jest.mock('../../core/utils/alerts')

test.each([
  ['a renewal', RenewalOrder],
  ['an upgrade', UpgradeOrder],
  ['a further period', PeriodOrder],
])('%s waits for an open order, and goes on once that was cancelled', async (_, Order) => {
  let stepInfo: object | null = { status: 0, stepType: 'stepOfflineOnce' }
  jest.spyOn(httpClient, 'get').mockImplementation(async () => succeeded(stepInfo, '', '') as never)
  d.user = { id: '1', stepInfo } as never
  const order = new Order(new Screen(), {})
  const isStopped = async () => {
    jest.mocked(AlertDialog).mockClear()
    await order.submit()
    return jest.mocked(AlertDialog).mock.calls.some(([, text]) => text.includes('存在进行中的续费'))
  }
  expect(await isStopped()).toBe(true)
  stepInfo = null
  expect(await isStopped()).toBe(false)
})

// Some platforms report an order whose only payment was given up. Nothing leads back to that one.
test.each([
  ['stepOnlineOnce', 0],
  ['stepDeposit', 0],
  ['stepOfflineOnce', 1],
])('%s that was ordered here and is not paid asks %i times to end it first', async (stepType, asked) => {
  const step = { status: 0, stepType, feePay: 0 }
  jest.spyOn(httpClient, 'get').mockImplementation(async () => succeeded(step, '', '') as never)
  jest.mocked(AlertDialog).mockClear()
  const order = new RenewalOrder(new Screen(), {})
  order.cashier.options.submitCallback?.({})
  await order.submit()
  expect(AlertDialog).toHaveBeenCalledTimes(asked)
})

test('whoever opens another screen before the platform has answered is not asked to pay there', async () => {
  jest.spyOn(httpClient, 'get').mockImplementation(async () => succeeded(null, '', '') as never)
  const order = new PeriodOrder(new Screen(), {})
  order.set({ isAgreed: true })
  const paid = jest.spyOn(order, 'pay').mockReturnValue()
  const submitted = order.submit()
  d.scenes = [...d.scenes]
  await submitted
  expect(paid).not.toHaveBeenCalled()
  await order.submit()
  expect(paid).toHaveBeenCalled()
})

test('a fee that has changed since the form was opened is paid at the second try', async () => {
  const get = jest.spyOn(httpClient, 'get')
  const ask = (fee: number) =>
    get.mockImplementation(async () => succeeded({ fee, list: [] }, '', '') as never)
  const post = jest
    .spyOn(httpClient, 'post')
    .mockResolvedValue(failed(400, 'amount.changed', '支付金额有变动，请重新确认') as never)
  const order = new RenewalOrder(new Screen(), {})
  order.cashier.selectPay('third', 'WEIXIN_APP')
  ask(100)
  await order.loadFee()
  ask(200)
  order.pay()
  await new Promise(setImmediate)
  order.pay()
  await new Promise(setImmediate)
  expect(post.mock.calls.map(([, params]) => (params as { amount: number }).amount)).toEqual([100, 200])
})

test('an order that its ticket pays whole is done although the answer was lost', async () => {
  const get = jest.spyOn(httpClient, 'get')
  get.mockResolvedValue(succeeded({ fee: 0, list: [] }, '', '') as never)
  jest.spyOn(httpClient, 'post').mockImplementation(async () => {
    get.mockResolvedValue(failed(400, 'ticket.used', '充值券已被使用') as never)
    return failed(500, 'http.error', '') as never
  })
  const screen = new Screen()
  const closed = jest.spyOn(screen, 'exitView')
  const order = new RenewalOrder(screen, { ticketCode: 'T1' })
  order.cashier.selectPay('third', 'WEIXIN_APP')
  await order.loadFee()
  order.pay()
  await new Promise(setImmediate)
  expect(closed).toHaveBeenCalled()
})

test('whoever comes back from paying the open order sees the new end of his membership, or the fee of his new type', async () => {
  const owner = { id: '1', merchantCode: 'M1', merchantType: 'merchant' }
  let [checkInET, fee] = [1, 100]
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (url.endsWith('/merchant/info')) return succeeded({ checkInET }, '', '') as never
    return succeeded(url.endsWith('/fee') ? { fee, list: [] } : [], '', '') as never
  })
  d.user = owner as never
  const order = new RenewalOrder(new Screen(), {})
  await order.start()
  checkInET = 2
  order.comeBack()
  await new Promise(setImmediate)
  expect(order.state).toMatchObject({ enterprise: { checkInET: 2 }, fee: { fee: 100 } })

  d.user = { ...owner, merchantType: 'channel' } as never
  fee = 200
  order.comeBack()
  await new Promise(setImmediate)
  expect(order.state.fee?.fee).toBe(200)
})
