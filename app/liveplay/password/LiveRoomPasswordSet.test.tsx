import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import LiveRoomPasswordSet from './LiveRoomPasswordSet'

test('the sheet of admissions keeps the chosen one and closes', () => {
  const settings = createRef<LiveRoomPasswordSet>()
  const navigation = { addListener: () => () => {}, isFocused: () => true }
  render(<LiveRoomPasswordSet ref={settings} navigation={navigation as never} />)
  expect(screen.queryByText('需要审核')).toBeNull()
  act(() => settings.current?.chooseAdmission())
  fireEvent.press(screen.getByText('直接通过'))
  expect(settings.current?.state).toMatchObject({ admission: '直接通过', isChoosing: false })
})
