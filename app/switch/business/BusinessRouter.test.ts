import { failed } from '../../core/answer'
import { dialogs } from '../../core/dialog'
import { listen } from '../../core/events'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { MERCHANT_STATUS_PSAA } from '../../core/merchantTypes'
import { d } from '../../core/state'
import { configureStore, merchantInfoAction } from '../../core/store'
import { BusinessRouter } from './BusinessRouter'

test.each([
  [true, ['MerchantUpgrade'], []],
  [false, [], ['当前角色不能升级']],
])(
  'an enterprise that can rise (%s) opens its upgrade, and any other reads why not',
  (upgradeAble, opened, told) => {
    const views: string[] = []
    const toasts: string[] = []
    const stops = [
      listen('NavView', ({ name }) => void views.push(name ?? '')),
      listen('toast', ({ message }) => void toasts.push(message)),
    ]
    d.user = { merchantCode: 'M1', myMerchant: { upgradeAble } } as never
    configureStore().dispatch(merchantInfoAction({ merchantTypeStatus: MERCHANT_STATUS_PSAA } as never))
    new BusinessRouter(new Screen()).nav('MerchantUpgrade')
    for (const stop of stops) stop()
    expect([views, toasts]).toEqual([opened, told])
  },
)

test('an enterprise whose record was lost is asked for again, and not sent to check in', async () => {
  const told: string[] = []
  const stop = listen('toast', ({ message }) => void told.push(message))
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(failed(500, 'http.error', '') as never)
  d.user = { merchantCode: 'M1' } as never
  configureStore().dispatch(merchantInfoAction(null))
  new BusinessRouter(new Screen()).nav('StartLive')
  stop()
  expect(told).toEqual(['企业数据获取中！'])
  expect(get).toHaveBeenCalledTimes(1)
})

test('a notice that leads further can also be left with the back key', () => {
  d.user = { merchantCode: 'M1' } as never
  configureStore().dispatch(
    merchantInfoAction({ merchantTypeStatus: MERCHANT_STATUS_PSAA, natureSrc: 0 } as never),
  )
  new BusinessRouter(new Screen()).nav('MerchantUpgrade')
  expect(dialogs().map(({ onDismiss }) => typeof onDismiss)).toEqual(['function'])
})
