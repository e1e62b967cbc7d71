import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { PartnerRanking } from './PartnerRanking'

jest.mock('../api', () => ({
  teamManageApi: {
    getClientsListByMerchantId: async ({ pageIndex }: { pageIndex: number }) => {
      const partner = { userCode: 'U1', name: '阿木', role: 1, orderCount: 0, orderAmount: 0 }
      return { success: true, data: { list: pageIndex === 1 ? [partner] : [], count: 1 } }
    },
  },
}))

test('only a ranking of all from the top down has places', async () => {
  render(<PartnerRanking storeCode="M1" />)
  const sort = () => act(async () => fireEvent.press(screen.getByText('销售额')))
  await screen.findByText('NO.1')
  await sort()
  expect([screen.queryByText('阿木'), screen.queryByText('NO.1')]).toEqual([expect.anything(), null])
  await sort()
  screen.getByText('NO.1')
  const field = screen.getByPlaceholderText('请输入搜索关键字')
  fireEvent.changeText(field, '木')
  await act(async () => fireEvent(field, 'submitEditing', { nativeEvent: { text: '木' } }))
  expect([screen.queryByText('阿木'), screen.queryByText('NO.1')]).toEqual([expect.anything(), null])
})
