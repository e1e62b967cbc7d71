import { succeeded } from '../../core/answer'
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
