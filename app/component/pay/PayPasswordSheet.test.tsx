import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Animated, Keyboard, TextInput } from 'react-native'
import { failed } from '../../core/answer'
import { listen } from '../../core/events'
import { keyboard } from '../../core/native/keyboard'
import { pins } from '../../core/pins'
import { PayPasswordSheet, type PayPasswordSheetHandle } from './PayPasswordSheet'

jest.mock('../../core/pins', () => ({ pins: { personalHavePin: jest.fn(), personalCheckPin: jest.fn() } }))

const found = (data: number) => ({ success: true, status: 200, resultCode: '', message: '', data }) as const

beforeEach(() => jest.clearAllMocks())

test('asked for twice before the platform answers, the sheet opens and stays', async () => {
  jest.mocked(pins.personalHavePin).mockResolvedValue(found(1))
  const sheet = createRef<PayPasswordSheetHandle>()
  const cancelled = jest.fn()
  render(<PayPasswordSheet ref={sheet} cancelInputFunc={cancelled} />)
  await act(async () => {
    sheet.current!.InputPassWordOnly(1250)
    sheet.current!.InputPassWordOnly(1250)
  })
  expect(screen.getByText('输入支付密码')).toBeTruthy()
  expect(cancelled).not.toHaveBeenCalled()
})

test('the keyboard opens although a busy device has skipped the movement', () => {
  const open = jest.spyOn(keyboard, 'open')
  jest
    .spyOn(Animated, 'timing')
    .mockReturnValueOnce({ start: (end: Animated.EndCallback) => end({ finished: true }) } as never)
  const sheet = createRef<PayPasswordSheetHandle>()
  render(<PayPasswordSheet ref={sheet} />)
  act(() => sheet.current!.touchOnPress())
  expect(open).toHaveBeenCalledTimes(1)
})

test('a pay password that cannot be checked says why', async () => {
  jest.mocked(pins.personalCheckPin).mockResolvedValue(failed(400, 'pin.locked', '请3小时后再试'))
  const said = jest.fn()
  const stop = listen('toast', ({ message }) => said(message))
  const sheet = createRef<PayPasswordSheetHandle>()
  const page = render(<PayPasswordSheet ref={sheet} />)
  act(() => sheet.current!.touchOnPress())
  await act(async () => fireEvent.changeText(page.UNSAFE_getByType(TextInput), '123456'))
  expect(said.mock.calls).toEqual([['提交失败，请3小时后再试']])
  stop()
})

test('a tap on the boxes does not close the keyboard, whose closing would take the focus from them', () => {
  const close = jest.spyOn(Keyboard, 'dismiss')
  const sheet = createRef<PayPasswordSheetHandle>()
  render(<PayPasswordSheet ref={sheet} />)
  act(() => sheet.current!.touchOnPress())
  fireEvent.press(screen.getByLabelText('密码'))
  expect(close).not.toHaveBeenCalled()
})

test('an answer that comes after the paying screen was left opens nothing', async () => {
  let answer = () => {}
  const request = new Promise<ReturnType<typeof found>>(done => {
    answer = () => done(found(0))
  })
  jest.mocked(pins.personalHavePin).mockReturnValue(request)
  const sheet = createRef<PayPasswordSheetHandle>()
  const { unmount } = render(<PayPasswordSheet ref={sheet} />)
  act(() => void sheet.current!.InputPassWordOnly())
  unmount()
  const opened = jest.fn()
  const stop = listen('NavView', opened)
  await act(async () => answer())
  stop()
  expect(opened).not.toHaveBeenCalled()
})
