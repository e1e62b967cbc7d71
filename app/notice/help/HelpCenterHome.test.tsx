import { act, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import HelpCenterHome from './HelpCenterHome'

const mockAsked: string[] = []

jest.mock('./helpCenterApi', () => ({
  helpPage: async (level: string, { pCode }: { pCode: string }) => {
    if (level === 'firstType')
      return { success: true, data: { list: [{ code: 'buying', typeName: '购物' }] } }
    const codes = ['pay', 'cart', 'freight']
    if (level === 'secondType')
      return { success: true, data: { list: codes.map(code => ({ id: code, code, typeName: code })) } }
    mockAsked.push(pCode)
    return pCode === 'pay'
      ? { success: false }
      : { success: true, data: { list: [{ id: pCode, title: `${pCode}?` }] } }
  },
}))

test('a preview that has failed is not asked for again when the others arrive', async () => {
  renderScreen(<HelpCenterHome />)
  await act(async () => {})
  await act(async () => {})
  expect(screen.getByText('cart?')).toBeTruthy()
  expect(mockAsked).toEqual(['pay', 'cart', 'freight'])
})
