import { act, render } from '@testing-library/react-native'
import { emit } from '../../../core/events'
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
  const route = { params: { permissionCode: 'M1' } } as any
  await render(<WarehouseManage route={route} />)
  expect(pageRequests()).toBe(1)
  await act(async () => emit('ActivityNewSuccess'))
  expect(pageRequests()).toBe(2)
})
