import { act } from '@testing-library/react-native'
import { emit } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import WarehouseManage from './WarehouseManage'

const mockAsked: string[] = []
jest.mock('../../../core/httpClient', () => ({
  httpClient: {
    get: (...request: unknown[]) => {
      mockAsked.push(JSON.stringify(request))
      return new Promise(() => {})
    },
  },
}))

const pageRequests = () => mockAsked.filter(request => request.includes('sourceTypes')).length

test('the sources are read again once goods have been published, which may have changed one', async () => {
  await renderScreen(<WarehouseManage permissionCode="M1" />)
  expect(pageRequests()).toBe(1)
  await act(async () => emit('ActivityNewSuccess'))
  expect(pageRequests()).toBe(2)
})
