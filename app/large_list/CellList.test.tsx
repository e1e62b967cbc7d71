import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { useLayoutEffect } from 'react'
import { Text } from 'react-native'
import { CellList } from './CellList'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const items = Array.from({ length: 40 }, (_, i) => `第${i}行`)
const heights = items.map(() => 100)

const scrolledTo = (y: number) => {
  const size = { contentSize: { height: 4000, width: 375 }, layoutMeasurement: { height: 300, width: 375 } }
  return { nativeEvent: { contentOffset: { x: 0, y }, ...size } }
}
const scrollTo = (y: number) => fireEvent.scroll(screen.getByTestId('list'), scrolledTo(y))

test('reports the rows in view once they have stayed there, and the end once', () => {
  const seen: number[][] = []
  const end = jest.fn()
  const list = (heights: number[]) => (
    <CellList
      testID="list"
      items={items}
      heights={heights}
      columns={1}
      nearness={0.5}
      renderItem={item => <Text>{item}</Text>}
      onEndNear={end}
      onViewableItemsChanged={({ viewableItems }) => seen.push(viewableItems.map(({ index }) => index!))}
    />
  )
  render(list(heights))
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
  screen.rerender(list([...heights]))
  expect(end).toHaveBeenCalledTimes(1)
})

function Row({ text, onDrawn }: { text: string; onDrawn: () => void }) {
  useLayoutEffect(onDrawn)
  return <Text>{text}</Text>
}

test('a row shows again when the list goes back to it while its box is being drawn with another', () => {
  let onDrawn = () => {}
  render(
    <CellList
      testID="list"
      items={items}
      heights={items.map(() => 400)}
      columns={1}
      nearness={0.5}
      renderItem={item => <Row text={item} onDrawn={() => onDrawn()} />}
    />,
  )
  onDrawn = () => {
    onDrawn = () => {}
    screen.getByTestId('list').props.onScroll(scrolledTo(0))
  }
  scrollTo(8000)
  expect(screen.getByText('第0行')).toBeTruthy()
})
