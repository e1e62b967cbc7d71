import { fireEvent, render, screen } from '@testing-library/react-native'
import { act, createRef } from 'react'
import { ChoiceSheet, type ChoiceSheetHandle } from './ChoiceSheet'

test('a sheet that sinks away takes no further tap', () => {
  const sheet = createRef<ChoiceSheetHandle>()
  const setState = jest.fn()
  render(<ChoiceSheet ref={sheet} />)
  act(() => sheet.current!.show('请选择性别', '男', '女', { setState }))
  fireEvent.press(screen.getByText('取消'))
  fireEvent.press(screen.getByText('女'))
  expect(setState).not.toHaveBeenCalled()
})
