import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { type ComponentProps, createRef } from 'react'
import { DialogHost } from '../dialogs/DialogHost'
import { AlertDialog, type AlertDialogHandle } from './AlertDialog'

const held = (props: ComponentProps<typeof AlertDialog> = {}) => {
  const dialog = createRef<AlertDialogHandle>()
  const page = render(
    <>
      <AlertDialog ref={dialog} title="提示" {...props} />
      <DialogHost />
    </>,
  )
  const show = (...args: Parameters<AlertDialogHandle['show']>) => act(() => dialog.current!.show(...args))
  return { show, page }
}

test('what show is given replaces the title for that showing, and the answer closes it', () => {
  const { show } = held()
  const sure = jest.fn()
  show({
    title: '审核不通过',
    description: '照片模糊',
    bShowCancel: false,
    sureText: '重新提交',
    onPressSure: sure,
  })
  screen.getByText('审核不通过')
  expect(screen.queryByText('取消')).toBeNull()
  fireEvent.press(screen.getByText('重新提交'))
  expect(sure).toHaveBeenCalledTimes(1)
  expect(screen.queryByText('照片模糊')).toBeNull()
  show({ description: '是否退出' })
  screen.getByText('提示')
})

test('opens with the screen, closes without options, and goes with its screen', () => {
  const { show, page } = held({ bShowDefault: true, description: '欢迎' })
  screen.getByText('欢迎')
  show()
  expect(screen.queryByText('欢迎')).toBeNull()
  show({ description: '还在吗' })
  page.rerender(<DialogHost />)
  expect(screen.queryByText('还在吗')).toBeNull()
})
