import { act, fireEvent, screen } from '@testing-library/react-native'
import { emit } from '../../../core/events'
import { renderScreen } from '../../../core/hooks/renderScreen'
import WarehouseManage from './WarehouseManage'

const mockAsked: string[] = []
/** The categories that hold sources; nothing answers while there is no list. */
let mockCategories: object[] | undefined
jest.mock('../../../core/httpClient', () => ({
  httpClient: {
    get: (...request: unknown[]) => {
      mockAsked.push(JSON.stringify(request))
      const isCategories = String(request[0]).includes('Type')
      return isCategories && mockCategories
        ? Promise.resolve({ success: true, status: 200, data: { typeList: mockCategories } })
        : new Promise(() => {})
    },
  },
}))

const pageRequests = () => mockAsked.filter(request => request.includes('sourceTypes'))

test('the sources are read again once goods have been published, which may have changed one', async () => {
  await renderScreen(<WarehouseManage permissionCode="M1" />)
  expect(pageRequests().length).toBe(1)
  await act(async () => emit('ActivityNewSuccess'))
  expect(pageRequests().length).toBe(2)
})

test('a chosen category whose last source is gone gives way to all', async () => {
  mockCategories = [
    { code: 'T1', name: '柑橘' },
    { code: 'T2', name: '礼盒' },
  ]
  await renderScreen(<WarehouseManage permissionCode="M1" />)
  await act(async () => {})
  fireEvent.press(screen.getByText('柑橘'))
  await act(async () => {})
  expect(pageRequests().at(-1)).toContain('T1')
  mockCategories = mockCategories.slice(1)
  await act(async () => emit('productUpdateAgent'))
  expect(pageRequests().at(-1)).not.toContain('T1')
})
