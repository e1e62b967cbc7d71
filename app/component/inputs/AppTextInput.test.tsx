import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef, useState } from 'react'
import { DeviceEventEmitter, Pressable, TextInput } from 'react-native'
import { ModalPopup } from '../dialogs/ModalPopup'
import { Field } from '../form/Field'
import { AppTextInput, type AppTextInputHandle } from './AppTextInput'

function PhoneField({ saved = '' }) {
  const [phone, setPhone] = useState(saved)
  return (
    <AppTextInput accessibilityLabel="手机" isPhone maxLength={11} value={phone} onChangeText={setPhone} />
  )
}

test('a pasted phone number keeps its end, and a full one takes no more digits', () => {
  render(<PhoneField />)
  const paste = (text: string) => {
    fireEvent.changeText(screen.getByLabelText('手机'), text)
    return screen.getByLabelText('手机').props.value
  }
  expect(screen.getByLabelText('手机').props.maxLength).toBeUndefined()
  expect(['138 0013 8000', '1389', '+86 138-0013-8000', '1３８00138000', '138001380001'].map(paste)).toEqual([
    '13800138000',
    '1389',
    '13800138000',
    '13800138000',
    '13800138000',
  ])
  expect([paste(''), paste('1380013800099')]).toEqual(['', '13800138000'])

  // The field itself refuses a further digit, and leaves what replaces a selection to be cleaned.
  const limitWith = (start: number, end: number) => {
    fireEvent(screen.getByLabelText('手机'), 'selectionChange', {
      nativeEvent: { selection: { start, end } },
    })
    return screen.getByLabelText('手机').props.maxLength
  }
  expect([limitWith(3, 3), limitWith(0, 11)]).toEqual([11, undefined])
})

test('a longer number that was saved before can be shortened', () => {
  render(<PhoneField saved="0571-88886666" />)
  fireEvent.changeText(screen.getByLabelText('手机'), '0571-8888666')
  expect(screen.getByLabelText('手机').props.value).toBe('0571-8888666')
})

// Android's `focus` command opens the keyboard, unless the window has not come to the front yet.
test('the keyboard opens in a new dialog, and again for a field that has kept the focus without it', () => {
  jest.useFakeTimers()
  const calls: string[] = []
  const field = createRef<AppTextInputHandle>()
  render(
    <ModalPopup visible>
      <AppTextInput autoFocus ref={field} />
    </ModalPopup>,
  )
  const input = screen.UNSAFE_getByType(TextInput)
  expect(input.props.autoFocus).toBe(false)
  input.instance.focus = () => calls.push('focus')
  input.instance.blur = () => calls.push('blur')
  act(() => void jest.advanceTimersByTime(200))
  expect(calls).toEqual(['blur', 'focus'])
  field.current!.setFocus()
  expect(calls).toEqual(['blur', 'focus', 'blur', 'focus'])
  jest.useRealTimers()
})

// Android keeps the page still under a finger on such a field, and the field keeps the focus when the keyboard closes.
test.each([
  ['right', {}, true],
  ['center', {}, true],
  ['left', {}, false],
  ['right', { multiline: true }, false],
] as const)(
  'a field aligned %s, %j, leaves swipes to the page until somebody types: %s',
  (textAlign, props, isCovered) => {
    render(<AppTextInput accessibilityLabel="姓名" style={{ textAlign }} {...props} />)
    const cover = () => screen.queryByTestId('swipeCover')
    expect(Boolean(cover())).toBe(isCovered)
    if (!isCovered) return
    const focus = jest.fn()
    screen.UNSAFE_getByType(TextInput).instance.focus = focus
    fireEvent.press(cover()!)
    expect(focus).toHaveBeenCalledTimes(1)
    const field = screen.getByLabelText('姓名')
    fireEvent(field, 'focus')
    expect(cover()).toBeNull()
    act(() => DeviceEventEmitter.emit('keyboardDidHide', {}))
    expect(cover()).toBeTruthy()
    fireEvent.press(cover()!)
    expect(cover()).toBeNull()
    fireEvent(field, 'blur')
    expect(cover()).toBeTruthy()
  },
)

test('a tap into a covered field that cannot be edited belongs to its row', () => {
  const pressRow = jest.fn()
  render(
    <Pressable onPress={pressRow}>
      <AppTextInput editable={false} style={{ textAlign: 'right' }} />
    </Pressable>,
  )
  fireEvent.press(screen.getByTestId('swipeCover'))
  expect(pressRow).toHaveBeenCalledTimes(1)
})

// React Native's own field calls its `blur` only after it has been unregistered, which does nothing.
test('a field gives the focus back before it unmounts', () => {
  render(<AppTextInput />)
  const blur = jest.fn()
  screen.UNSAFE_getByType(TextInput).instance.blur = blur
  screen.unmount()
  expect(blur).toHaveBeenCalledTimes(1)
})

test('a password begins with the letter that was typed, on every keyboard', () => {
  render(<Field secret accessibilityLabel="密码" />)
  expect(screen.getByLabelText('密码').props.autoCapitalize).toBe('none')
})
