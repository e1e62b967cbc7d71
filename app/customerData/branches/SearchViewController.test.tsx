import { act, fireEvent, screen } from '@testing-library/react-native'
import { Keyboard } from 'react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import { AlertDialogNotice } from '../../core/utils/alerts'
import SearchViewController from './SearchViewController'

jest.mock('../../core/utils/alerts')

test('the search key on an empty field tells once that a keyword is missing', async () => {
  const listeners: Record<string, () => void> = {}
  jest.spyOn(Keyboard, 'addListener').mockImplementation((event, listener) => {
    listeners[event] = listener as () => void
    return { remove() {} } as never
  })
  renderScreen(<SearchViewController />)
  await act(async () => {})
  const search = () =>
    act(async () => {
      listeners.keyboardDidShow()
      fireEvent(screen.getByPlaceholderText('关键字输入'), 'submitEditing', { nativeEvent: { text: '' } })
      listeners.keyboardDidHide()
    })
  await search()
  expect(AlertDialogNotice).toHaveBeenCalledTimes(1)
  await search()
  expect(AlertDialogNotice).toHaveBeenCalledTimes(2)
})
