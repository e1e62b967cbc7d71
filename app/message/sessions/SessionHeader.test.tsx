import { act, render, screen } from '@testing-library/react-native'
import { d } from '../../core/state'
import { SessionCounters } from './SessionHeader'

test('whoever helps to manage no enterprise any more is not told of its unread messages', () => {
  d.user = { id: '1006', merchantPermissions: 1 } as typeof d.user
  d.personalMsgTipsData = { msgSystemUnread: 3, msgPermissonUnread: 2 }
  render(<SessionCounters />)
  screen.getByText('5')
  act(() => {
    d.user = { id: '1006', merchantPermissions: 0 } as typeof d.user
  })
  screen.getByText('3')
})
