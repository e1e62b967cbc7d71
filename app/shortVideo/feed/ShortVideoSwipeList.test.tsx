import { act, render, screen } from '@testing-library/react-native'
import { PanResponder } from 'react-native'
import { ShortVideoSwipeList } from './ShortVideoSwipeList'

const mockDrawn = jest.fn(() => null)
jest.mock('../overlay/ShortVideoOverlay', () => ({ ShortVideoOverlay: () => mockDrawn() }))
jest.mock('./VideoCoverImage', () => ({ VideoCoverImage: () => null }))
jest.mock('expo-keep-awake', () => ({ activateKeepAwakeAsync: async () => {}, deactivateKeepAwake() {} }))
jest.mock('../../component/media/VideoSurface', () => ({ VideoSurface: 'VideoSurface' }))
jest.mock('../../component/media/useAspectRatio', () => ({ useAspectRatio: () => 9 / 16 }))

test('100 swipes through 200 videos leave one player and three pages, and a drag redraws no overlay', () => {
  jest.useFakeTimers()
  const create = jest.spyOn(PanResponder, 'create')
  const data = Array.from({ length: 200 }, (_, id) => ({
    id,
    status: 1,
    jsonUrl: JSON.stringify([{ type: 'video', value: `https://films.example/${id}.mp4` }]),
  }))
  render(<ShortVideoSwipeList data={data} />)
  const finger = create.mock.calls[0][0] as any
  const event = { nativeEvent: { timestamp: 0 } }
  for (let swipe = 0; swipe < 100; swipe++) {
    act(() => finger.onPanResponderGrant(event))
    mockDrawn.mockClear()
    act(() => finger.onPanResponderMove(event, { dy: -200 }))
    expect(mockDrawn).not.toHaveBeenCalled()
    act(() => finger.onPanResponderRelease(event, { dy: -200 }))
    act(() => jest.advanceTimersByTime(500))
  }
  const players = screen.UNSAFE_getAllByType('VideoSurface' as any)
  expect(players.map(player => player.props.uri)).toEqual(['https://films.example/100.mp4'])
  expect(screen.getAllByTestId(/^video-(\d+|beside)$/, { includeHiddenElements: true })).toHaveLength(3)
})
