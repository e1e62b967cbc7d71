import { fireEvent, render, screen } from '@testing-library/react-native'
import { SwitchButton } from './SwitchButton'

const turn = () =>
  fireEvent(screen.getByRole('switch'), 'accessibilityAction', { nativeEvent: { actionName: 'activate' } })

test('a switch returns when its holder refuses the change', () => {
  const changed = jest.fn()
  render(<SwitchButton state={0} onCheckChangeListener={changed} />)
  turn()
  expect(changed).toHaveBeenCalledWith(true)
  expect(screen.getByRole('switch')).toBeChecked()
  screen.rerender(<SwitchButton state={0} onCheckChangeListener={changed} />)
  expect(screen.getByRole('switch')).not.toBeChecked()
  expect(changed).toHaveBeenCalledTimes(1)
})

test('a locked switch follows its holder only', () => {
  const changed = jest.fn()
  render(<SwitchButton lock state={1} onCheckChangeListener={changed} />)
  turn()
  expect(screen.getByRole('switch')).toBeChecked()
  screen.rerender(<SwitchButton lock state={0} onCheckChangeListener={changed} />)
  expect(screen.getByRole('switch')).not.toBeChecked()
  expect(changed).not.toHaveBeenCalled()
})
