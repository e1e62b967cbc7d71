import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { createNativeStackNavigator } from '@react-navigation/native-stack'
import { act, render, screen, within } from '@testing-library/react-native'
import { useEffect, useState } from 'react'
import { AccessibilityInfo, AppState, Modal } from 'react-native'
import { toast } from '../../core/toast'
import { ModalPopup } from './ModalPopup'
import { ToastHost } from './ToastHost'

const Stack = createNativeStackNavigator()
const stack = createNavigationContainerRef<{ Goods: undefined; Order: undefined }>()
const Goods = () => {
  const [isOpen, setOpen] = useState(false)
  useEffect(() => setOpen(true), [])
  return <ModalPopup visible={isOpen} />
}
const Order = () => null

// Android closes the window of a modal layer while another screen covers its own.
test('a toast shows in the open sheet, and above a screen that covers it', async () => {
  render(
    <>
      <NavigationContainer ref={stack}>
        <Stack.Navigator>
          <Stack.Screen name="Goods" component={Goods} />
          <Stack.Screen name="Order" component={Order} />
        </Stack.Navigator>
      </NavigationContainer>
      <ToastHost />
    </>,
  )
  const isInSheet = async (words: string) => {
    await act(async () => toast(words, 0))
    expect(screen.getAllByText(words, { includeHiddenElements: true })).toHaveLength(1)
    const sheet = within(screen.UNSAFE_getByType(Modal))
    return sheet.queryByText(words, { includeHiddenElements: true }) !== null
  }
  expect(await isInSheet('一')).toBe(true)
  await act(async () => stack.navigate('Order'))
  expect(await isInSheet('二')).toBe(false)
  await act(async () => stack.goBack())
  expect(await isInSheet('三')).toBe(true)
})

test('what is told in the background can still be read by who comes back', () => {
  jest.useFakeTimers()
  const enter = (state: 'active' | 'background') => {
    AppState.currentState = state
    for (const [, hear] of jest.mocked(AppState.addEventListener).mock.calls) act(() => hear(state))
  }
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time))
  render(<ToastHost />)
  enter('background')
  act(() => toast('上传失败'))
  wait(60_000)
  expect(AccessibilityInfo.announceForAccessibility).not.toHaveBeenLastCalledWith('上传失败')
  enter('active')
  expect(AccessibilityInfo.announceForAccessibility).toHaveBeenLastCalledWith('上传失败')
  wait(1900)
  expect(screen.getByText('上传失败')).toBeTruthy()
  wait(200)
  expect(screen.queryByText('上传失败')).toBeNull()
  jest.useRealTimers()
})
