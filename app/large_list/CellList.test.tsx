import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Text } from 'react-native'
import { CellList } from './CellList'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const items = Array.from({ length: 40 }, (_, i) => `第${i}行`)
const heights = items.map(() => 100)

const scrollTo = (y: number) => {
  const size = { contentSize: { height: 4000, width: 375 }, layoutMeasurement: { height: 300, width: 375 } }
  fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { x: 0, y }, ...size } })
}

test('reports the rows in view once they have stayed there, and the end once', () => {
  const seen: number[][] = []
  const end = jest.fn()
  render(
    <CellList
      testID="list"
      items={items}
      heights={heights}
      columns={1}
      nearness={0.5}
      renderItem={item => <Text>{item}</Text>}
      onEndNear={end}
      onViewableItemsChanged={({ viewableItems }) => seen.push(viewableItems.map(({ index }) => index!))}
    />,
  )
  fireEvent(screen.getByTestId('list'), 'layout', { nativeEvent: { layout: { height: 300 } } })
  act(() => jest.advanceTimersByTime(300))
  scrollTo(900)
  scrollTo(1960)
  act(() => jest.advanceTimersByTime(300))
  expect(seen).toEqual([
    [0, 1, 2],
    [20, 21, 22],
  ])
  expect(screen.getByText('第20行')).toBeTruthy()
  expect(end).not.toHaveBeenCalled()
  scrollTo(3600)
  scrollTo(3700)
  expect(end).toHaveBeenCalledTimes(1)
})
