import { failed, succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import type { FeeOrder } from './FeeOrder'
import { PeriodOrder } from './PeriodOrder'
import { RenewalOrder } from './RenewalOrder'
import { ServiceOrder } from './ServiceOrder'
import { TypeOrder } from './TypeOrder'
import { UpgradeOrder } from './UpgradeOrder'

const orders: [string, new (screen: Screen, params: object) => FeeOrder][] = [
  ['a renewal', RenewalOrder],
  ['an upgrade', UpgradeOrder],
  ['a further period', PeriodOrder],
  ['a service', ServiceOrder],
  ['a type', TypeOrder],
]

describe.each(orders)('%s', (_, Order) => {
  test.each(['/merchant/info', '/personal/info'])(
    'whose answer of %s is lost cannot be paid before the referrer is known, who is credited',
    async lost => {
      const answers = {
        '/merchant/info': { promoterId: '6001' },
        '/personal/info': { promoterCode: 'P9' },
        '/fee': { fee: 298_000, list: [], merchantType: 'ultimate', stepOnlineOnce: 1 },
        '/renew/list': [{ merchantType: 'ultimate', title: '' }],
      }
      let isLost = true
      jest.spyOn(httpClient, 'get').mockImplementation(async url => {
        if (isLost && url.endsWith(lost)) return failed(500, 'http.error', '') as never
        const path = Object.keys(answers).find(end => url.endsWith(end)) as keyof typeof answers
        return succeeded(path ? answers[path] : [], '', '') as never
      })
      d.user = { id: '1', merchantCode: 'M1' } as never
      const order = new Order(new Screen(), {})
      const paid = jest.spyOn(order.cashier, 'paySubmit').mockResolvedValue()
      await order.start()
      await new Promise(setImmediate)
      order.pay()
      expect([paid.mock.calls.length, order.state.isFeeFailed]).toEqual([0, true])

      isLost = false
      await order.reload()
      await new Promise(setImmediate)
      order.pay()
      expect(paid).toHaveBeenCalledWith(order.kind, expect.objectContaining({ promoterCode: 'P9' }))
    },
  )
})

test('packages that were unticked before the fee came stay unticked', async () => {
  let isLost = true
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (isLost && url.endsWith('/service/bought')) return failed(500, 'http.error', '') as never
    return succeeded(url.endsWith('/service/list') ? [{ code: 'A', name: '' }] : [], '', '') as never
  })
  d.user = { id: '1', merchantCode: 'M1' } as never
  const order = new UpgradeOrder(new Screen(), {})
  await order.start()
  order.toggleService(0)
  isLost = false
  await order.reload()
  expect(order.state.services).toMatchObject([{ code: 'A', isSelect: false }])
})

test('a form has its fee although the bought services were lost when the user came back to it', async () => {
  let isLost = false
  jest.spyOn(httpClient, 'get').mockImplementation(async url => {
    if (isLost && url.endsWith('/service/bought')) return failed(500, 'http.error', '') as never
    return succeeded(url.endsWith('/fee') ? { list: [] } : [], '', '') as never
  })
  d.user = { id: '1', merchantCode: 'M1' } as never
  const order = new RenewalOrder(new Screen(), {})
  await order.start()
  await new Promise(setImmediate)
  isLost = true
  await order.loadBought()
  await order.loadFee()
  expect(order.state.isFeeFailed).toBe(false)
})
