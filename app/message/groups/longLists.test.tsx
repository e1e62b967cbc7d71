import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { renderScreen } from '../../core/hooks/renderScreen'
import IMAddAdministrator from './admins/IMAddAdministrator'
import { FaceGrid } from './settings/FaceGrid'

const mockDrawn = jest.fn()
jest.mock('../../component/media/Portrait', () => ({
  Portrait: ({ address }: { address: string }) => {
    mockDrawn(address)
    return null
  },
}))

const members = Array.from({ length: 3000 }, (_, n) => ({
  userId: `${n}`,
  name: `${'安包蔡丁'[n % 4]}${n}`,
  headimg: `${n}.png`,
}))

const scrollTo = async (y: number, height: number) => {
  const [list] = screen.UNSAFE_root.findAll((node: { type: unknown }) => node.type === 'RCTScrollView')
  const size = { width: 375, height: 812 }
  await act(async () => {
    fireEvent(list, 'layout', { nativeEvent: { layout: { x: 0, y: 0, ...size } } })
    fireEvent(list, 'contentSizeChange', 375, height)
    fireEvent.scroll(list, {
      nativeEvent: {
        contentOffset: { x: 0, y },
        contentSize: { width: 375, height },
        layoutMeasurement: size,
      },
    })
  })
  for (let batch = 0; batch < 30; batch++) await act(async () => jest.advanceTimersByTime(100))
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('of 3,000 faces fewer than 200 are mounted', async () => {
  render(<FaceGrid members={members} />)
  await scrollTo(20_000, 100_000)
  const count = screen.getAllByTestId('face').length
  expect(count).toBeGreaterThan(20)
  expect(count).toBeLessThan(200)
  expect(screen.queryByText('安0')).toBeNull()
})

test('of 3,000 rows fewer than 200 are mounted, and ticking one draws only that row', async () => {
  renderScreen(<IMAddAdministrator groupData={{ groupId: '1', name: '群' }} groupMembersList={members} />)
  await act(async () => {})
  await scrollTo(20_000, 300_000)
  const rows = screen.getAllByText(/^[安包蔡丁]\d+$/)
  expect(rows.length).toBeGreaterThan(20)
  expect(rows.length).toBeLessThan(200)
  mockDrawn.mockClear()
  await act(async () => fireEvent.press(screen.getByText('安8')))
  expect(mockDrawn.mock.calls).toEqual([['8.png']])
})
