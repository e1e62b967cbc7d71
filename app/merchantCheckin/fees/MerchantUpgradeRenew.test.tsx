import '../../../e2e/routes/nativeFakes'
import { screen, waitFor } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import type { Params } from '../../core/call'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import MerchantUpgradeRenew from './MerchantUpgradeRenew'

jest.mock('../../wallet/pay/PayTypeCashier', () => ({ PayTypeCashier: () => null }))

test('a type that is priced without being offered begins with the packages that were bought', async () => {
  d.user = { id: '2008', merchantCode: 'M1' } as never
  const services = ['live', 'video'].map(code => ({ code, name: `套餐 ${code}` }))
  const answers = {
    '/renew/list': [{ merchantType: 'oldStore', title: '旧类型' }],
    '/renew/fee': { merchantType: 'mainStore', fee: 30_000, text: '', list: [], services },
    '/service/bought': [{ serviceCode: 'live' }],
  }
  const priced: (Params | undefined)[] = []
  jest.spyOn(httpClient, 'get').mockImplementation(async (url, params) => {
    if (url.endsWith('/renew/fee')) priced.push(params)
    const path = Object.keys(answers).find(end => url.endsWith(end)) as keyof typeof answers
    return succeeded(path ? answers[path] : { list: [] }, '', '') as never
  })
  renderScreen(<MerchantUpgradeRenew />, 'renew')
  await waitFor(() => expect(screen.getByText('套餐 live')).toBeTruthy())
  expect(screen.queryByText('套餐 video')).toBeNull()
  expect(priced.map(query => [query?.merchantType, query?.services])).toEqual([
    ['oldStore', undefined],
    ['mainStore', '[{"code":"live"}]'],
  ])
})
