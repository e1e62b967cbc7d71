import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { TextInput } from 'react-native'
import { listen } from '../../core/events'
import { pins } from '../../core/pins'
import { PayPasswordSheet, type PayPasswordSheetHandle } from './PayPasswordSheet'

jest.mock('../../core/pins', () => ({ pins: { personalHavePin: jest.fn(), personalCheckPin: jest.fn() } }))

const answers = () =>
  jest.mocked(pins.personalHavePin).mock.calls.map(([success]) => success as (...values: any[]) => void)

beforeEach(() => jest.clearAllMocks())

test('asked for twice before the platform answers, the sheet opens and stays', () => {
  const sheet = createRef<PayPasswordSheetHandle>()
  const cancelled = jest.fn()
  render(<PayPasswordSheet ref={sheet} cancelInputFunc={cancelled} />)
  act(() => {
    sheet.current!.InputPassWordOnly(1250)
    sheet.current!.InputPassWordOnly(1250)
  })
  act(() => {
    for (const answer of answers()) answer(200, '', '', 1)
  })
  expect(screen.getByText('输入支付密码')).toBeTruthy()
  expect(cancelled).not.toHaveBeenCalled()
})

test('a pay password that cannot be checked says why', () => {
  const said = jest.fn()
  const stop = listen('toast', ({ message }) => said(message))
  const sheet = createRef<PayPasswordSheetHandle>()
  const page = render(<PayPasswordSheet ref={sheet} />)
  act(() => sheet.current!.touchOnPress())
  fireEvent.changeText(page.UNSAFE_getByType(TextInput), '123456')
  const [, , refused] = jest.mocked(pins.personalCheckPin).mock.calls[0]
  act(() => refused!(400, 'pin.locked', '请3小时后再试', null))
  expect(said.mock.calls).toEqual([['提交失败，请3小时后再试']])
  stop()
})

test('an answer that comes after the paying screen was left opens nothing', () => {
  const sheet = createRef<PayPasswordSheetHandle>()
  const { unmount } = render(<PayPasswordSheet ref={sheet} />)
  act(() => sheet.current!.InputPassWordOnly())
  unmount()
  const opened = jest.fn()
  const stop = listen('NavView', opened)
  answers()[0](200, '', '', 0)
  stop()
  expect(opened).not.toHaveBeenCalled()
})
