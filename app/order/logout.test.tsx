import { act, fireEvent, screen } from '@testing-library/react-native'
import { listen } from '../core/events'
import { exampleOrder } from '../core/examples/exampleOrder'
import { renderScreen } from '../core/hooks/renderScreen'
import { d } from '../core/state'
import type { NavView } from '../core/types/navigation'
import CustomerOrderTabs from './CustomerOrderTabs'
import ProductAfterServiceReturn from './ProductAfterServiceReturn'

jest.mock('../core/messageCenter/msgTipsCenter')

const user = { id: '1' } as never
const signIn = (next: typeof d.user) =>
  act(async () => {
    d.user = next
  })

test('a logout closes no screen below the new orders, and leaving them does', async () => {
  const moves: NavView[] = []
  const stop = listen('NavView', move => moves.push(move))
  await signIn(user)
  const page = renderScreen(<CustomerOrderTabs go_back_key="cart" />)
  await signIn(null)
  expect(moves).toEqual([])
  page.unmount()
  expect(moves).toEqual([{ func: 'popFrom', name: 'cart' }])
  stop()
})

test('what was typed for an after-sale outlasts a login in its place', async () => {
  await signIn(user)
  const orderData = exampleOrder()
  const data = orderData.items[0]
  renderScreen(<ProductAfterServiceReturn data={data} orderData={orderData} typeCode="refund_order" />)
  fireEvent.changeText(screen.getByPlaceholderText(/选填/), '少了一件')
  await signIn(null)
  expect(screen.queryByDisplayValue('少了一件')).toBeNull()
  await signIn(user)
  screen.getByDisplayValue('少了一件')
})
