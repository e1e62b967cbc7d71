import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { pins } from '../../core/pins'
import { PayPasswordSheet } from './PayPasswordSheet'

jest.mock('../../core/pins', () => ({ pins: { personalHavePin: jest.fn() } }))

test('asked for twice before the platform answers, the sheet opens and stays', () => {
  const sheet = createRef<PayPasswordSheet>()
  const cancelled = jest.fn()
  render(<PayPasswordSheet ref={sheet} cancelInputFunc={cancelled} />)
  act(() => {
    sheet.current!.InputPassWordOnly(1250)
    sheet.current!.InputPassWordOnly(1250)
  })
  const answers = jest.mocked(pins.personalHavePin).mock.calls.map(([success]) => success as any)
  act(() => {
    for (const answer of answers) answer(200, '', '', 1)
  })
  expect(screen.getByText('输入支付密码')).toBeTruthy()
  expect(cancelled).not.toHaveBeenCalled()
})
