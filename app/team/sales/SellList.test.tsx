import { fireEvent, render, screen } from '@testing-library/react-native'
import { SellList } from './SalesCard'

jest.mock('../api', () => {
  const page = (row: object) => async () => ({ success: true, data: { list: [row], count: 1 } })
  return {
    teamManageApi: {
      getGoodsByPartner: page({ title: '水蜜桃', url: '', num: 2, orderAmount: 500 }),
      getOrdersByPartner: page({ productName: '秋梨膏', url: '', num: 1, totalPrice: 100, brokerage: 10 }),
    },
  }
})

test.each([
  ['show', ['TA的销售列表', '查看更多'], 1],
  ['all', ['没有更多数据咯...'], 0],
])('with the status "%s" the goods come with %j', async (status, texts, orders) => {
  render(<SellList data={{ userCode: 'U1' }} status={status} onMore={() => {}} />)
  await screen.findByText('水蜜桃')
  expect(['TA的销售列表', '查看更多', '没有更多数据咯...'].filter(text => screen.queryByText(text))).toEqual(
    texts,
  )
  fireEvent.press(screen.getByText('销售订单'))
  expect(screen.queryAllByText('秋梨膏')).toHaveLength(orders)
})
