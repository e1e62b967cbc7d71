import { fireEvent, render, screen } from '@testing-library/react-native'
import { act, createRef } from 'react'
import { TipDialog, type TipDialogHandle } from './TipDialog'

const held = (close?: () => void) => {
  const tip = createRef<TipDialogHandle>()
  render(<TipDialog ref={tip} closeCallback={close} />)
  return (...args: Parameters<TipDialogHandle['show']>) => act(() => tip.current!.show(...args))
}

test('each button runs its own step, and only once', () => {
  const sign = jest.fn()
  const cancel = jest.fn()
  const show = held()
  show('提示', '是否确认签收', '取消', '确认', sign, cancel)
  const button = screen.getByText('确认')
  fireEvent.press(button)
  fireEvent.press(button)
  expect(sign).toHaveBeenCalledTimes(1)
  expect(cancel).not.toHaveBeenCalled()
  expect(screen.queryByText('是否确认签收')).toBeNull()

  show('提示', '是否确认签收', '取消', '确认', sign, cancel)
  fireEvent.press(screen.getByText('取消'))
  expect(cancel).toHaveBeenCalledTimes(1)
})

test('a step may show the next notice on the same dialog', () => {
  const show = held()
  show('一', '第一条', '', '下一条', () => show('二', '第二条', '', '好', () => {}))
  fireEvent.press(screen.getByText('下一条'))
  screen.getByText('第二条')
})

test('without a step only the close mark leaves the notice', () => {
  const closed = jest.fn()
  held(closed)('提示', '内容', '', '知道了')
  fireEvent.press(screen.getByText('知道了'))
  screen.getByText('内容')
  fireEvent.press(screen.getByLabelText('关闭'))
  expect(screen.queryByText('内容')).toBeNull()
  expect(closed).toHaveBeenCalledTimes(1)
})
