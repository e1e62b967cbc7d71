import '../../../e2e/routes/nativeFakes'
import { act, screen } from '@testing-library/react-native'
import { succeeded } from '../../core/answer'
import { renderScreen } from '../../core/hooks/renderScreen'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import type { User } from '../../core/types/user'
import PromoterCoupons from './PromoterCoupons'

test('the coupons end with as many as there are, also where the platform names no number of pages', async () => {
  d.user = { id: '1' } as User
  const coupon = { name: '续费券', code: 'C1', status: 1 }
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded({ list: [coupon], count: 1, index: 1 }, '', ''))
  renderScreen(<PromoterCoupons />)
  await act(async () => {})
  expect(screen.getByText('没有更多数据了')).toBeTruthy()
})
