import { act, render, screen, waitFor } from '@testing-library/react-native'
import { Text } from 'react-native'
import { emit } from '../../core/events'
import { httpClient } from '../../core/httpClient'
import { d } from '../../core/state'
import { configureStore } from '../../core/store'
import { CartFloatButton } from './CartFloatButton'

const ask = jest.spyOn(httpClient, 'get')
const answer = (data: number | null) =>
  ask.mockResolvedValue({ success: true, status: 200, resultCode: '', message: '', data })

afterEach(() => {
  ask.mockClear()
  Object.assign(d, { user: null, cartCount: undefined })
})

test('a guest is not asked about; the login is', async () => {
  answer(120)
  render(<CartFloatButton />)
  expect(ask).not.toHaveBeenCalled()
  d.user = { id: '1' } as any
  act(() => emit('onLoginSuccess'))
  await screen.findByText('99+')
  expect(configureStore().getState().CartCountReducer).toBe(120)
  act(() => emit('Logout'))
  expect(screen.queryByText('99+')).toBeNull()
})

test('every button shows the count that another one has loaded', async () => {
  d.user = { id: '1' } as any
  answer(null)
  render(<CartFloatButton customView={<Text>车</Text>} />)
  await waitFor(() => expect(ask).toHaveBeenCalled())
  act(() => emit('shoppingCartNum', 3))
  expect(screen.getByText('3')).toBeTruthy()
  expect(screen.getByText('车')).toBeTruthy()
})

test('all cart buttons together ask once for what has changed', async () => {
  d.user = { id: '1' } as any
  answer(2)
  const buttons = render(
    <>
      <CartFloatButton />
      <CartFloatButton />
    </>,
  )
  await act(async () => {
    emit('reLoadCartNum')
    emit('shoppingCartSubmit')
  })
  expect(ask).toHaveBeenCalledTimes(1)
  expect(buttons.getAllByText('2')).toHaveLength(2)
})
