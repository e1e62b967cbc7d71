/*
 * Checks that the library list does not repeat files when each page request gets the same answer.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { ScrollView } from 'react-native'
import { succeeded } from '../../../core/answer'
import { renderScreen } from '../../../core/hooks/renderScreen'
import { httpClient } from '../../../core/httpClient'
import FolderIndex from './FolderIndex'

test('files stand once on a platform that knows no pages', async () => {
  const file = { id: 1, title: '价目表.pdf', fileSize: 1, modifiedTime: 0, typeId: '3' }
  const get = jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded([file], '', '') as never)
  renderScreen(<FolderIndex code="M1" />)
  await act(async () => {})
  // Content and viewport are equally high, so any offset counts as the end of the list.
  const box = { contentSize: { height: 700, width: 375 }, layoutMeasurement: { height: 700, width: 375 } }
  await act(async () => {
    fireEvent.scroll(screen.UNSAFE_getAllByType(ScrollView).at(-1)!, {
      nativeEvent: { contentOffset: { x: 0, y: 10 }, ...box },
    })
  })
  // Without proof of a second request, the single title below would prove nothing.
  expect(get.mock.calls.length).toBeGreaterThan(1)
  expect(screen.getAllByText(/价目表/)).toHaveLength(1)
})
