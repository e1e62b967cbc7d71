import { fireEvent, render, screen } from '@testing-library/react-native'
import { TypeConditionGrid } from './TypeConditionGrid'

const types = (count: number) => Array.from({ length: count }, (_, place) => ({ name: `类${place + 1}` }))

test('from ten types on, the tenth cell leads to all of them', () => {
  const jumpMore = jest.fn()
  render(<TypeConditionGrid data={types(9)} jumpMore={jumpMore} />)
  expect(screen.queryByText('更多资料')).toBeNull()

  screen.rerender(<TypeConditionGrid data={types(11)} jumpMore={jumpMore} />)
  expect(screen.getAllByText(/^类/)).toHaveLength(9)
  fireEvent.press(screen.getByText('更多资料'))
  expect(jumpMore).toHaveBeenCalledWith(types(11))
})
