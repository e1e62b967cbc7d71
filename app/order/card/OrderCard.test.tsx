import { fireEvent, render, screen } from '@testing-library/react-native'
import { exampleOrder } from '../../core/examples/exampleOrder'
import { MerchantOrderItem } from './MerchantOrderItem'
import { OrderCard } from './OrderCard'

const unpaid = exampleOrder({ status: 1, endPayTime: Date.now() + 60_000 })
const box = () => screen.queryByLabelText('选择订单')

test('unpaid orders can be ticked, but not among all others', () => {
  const tick = jest.fn()
  render(<OrderCard data={unpaid} pageKey="AllTab" onTick={tick} />)
  expect(box()).toBeNull()
  screen.rerender(<OrderCard data={{ ...unpaid, checkType: 'fixed' }} onTick={tick} />)
  expect(box()).toBeNull()
  screen.rerender(<OrderCard data={unpaid} onTick={tick} />)
  fireEvent.press(box()!)
  expect(tick).toHaveBeenCalledWith(unpaid)
})

test.each([
  ['freight of shipped goods', { carriage: 1200 }, ['运费：¥12.00'], []],
  ['no freight', { carriage: 0 }, ['运费：免邮'], []],
  ['collected goods have no freight', { addressType: 'merchant' }, [], ['运费：']],
  ['missing names', {}, ['数据异常', '默认'], ['订单金额']],
  ['choices in the memo', { customerOrderMemo: '口味:辣&快点' }, ['默认,辣'], ['快点']],
  [
    'amounts of several lines',
    { items: [exampleOrder().items[0], { ...exampleOrder().items[0], code: '2', totalPrice: 3050 }] },
    ['订单金额 ¥30.50'],
    [],
  ],
] as const)('%s', (_, changes, shown, absent) => {
  render(<OrderCard data={exampleOrder(changes as object)} />)
  for (const text of shown) expect(screen.getAllByText(text).length).toBeGreaterThan(0)
  for (const text of absent) expect(screen.queryByText(new RegExp(text))).toBeNull()
})

test.each(['card', 'delegated'] as const)('a screen reader says the freight once to a seller: %s', place => {
  render(<MerchantOrderItem data={exampleOrder({ carriage: 1200 })} place={place} />)
  expect(screen.getAllByText('运费：¥12.00', { includeHiddenElements: false })).toHaveLength(1)
})
