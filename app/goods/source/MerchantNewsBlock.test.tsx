import { fireEvent, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { MerchantNewsBlock } from './MerchantNewsBlock'

const mockAsked: string[] = []
jest.mock('../../core/httpClient', () => {
  const ask = (...request: unknown[]) => {
    mockAsked.push(JSON.stringify(request))
    return new Promise(() => {})
  }
  return { httpClient: { get: ask, post: ask } }
})

const pageRequests = () => mockAsked.filter(request => request.includes('includePlatform')).length

test('a tap on the chosen chip starts the list over', async () => {
  await renderScreen(<MerchantNewsBlock code="M1" />)
  expect(pageRequests()).toBe(1)
  await fireEvent.press(screen.getByRole('tab', { name: '全部动态' }))
  expect(pageRequests()).toBe(2)
})
