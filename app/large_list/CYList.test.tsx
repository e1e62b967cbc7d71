import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { ScrollView, Text } from 'react-native'
import { CYList, type CYListHandle } from './CYList'

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

const row = (name: string) => ({ name, height: 100 })
const rowsOf = (page: number) => Array.from({ length: 20 }, (_, i) => row(`第${page}页第${i}行`))

test('a page that arrives draws neither the old rows nor the header again', async () => {
  const drawn = jest.fn()
  const header = jest.fn(() => <Text>标题</Text>)
  const list = createRef<CYListHandle>()
  render(
    <CYList
      ref={list}
      requestNetworkData={async page => rowsOf(page)}
      renderHeader={header}
      renderIndexPath={({ item }) => {
        drawn(item.name)
        return <Text>{item.name}</Text>
      }}
    />,
  )
  await act(async () => {})
  expect(screen.getByText('第1页第0行')).toBeTruthy()
  const [rowsBefore, headersBefore] = [drawn.mock.calls.length, header.mock.calls.length]
  expect(rowsBefore).toBeGreaterThan(0)

  const box = { contentSize: { height: 2000, width: 375 }, layoutMeasurement: { height: 700, width: 375 } }
  const scroll = screen.UNSAFE_getByType(ScrollView)
  await act(async () => {
    fireEvent.scroll(scroll, { nativeEvent: { contentOffset: { x: 0, y: 700 }, ...box } })
  })
  expect(list.current?.getData()).toHaveLength(40)
  const again = drawn.mock.calls.slice(rowsBefore).map(([name]) => name)
  const first = drawn.mock.calls.slice(0, rowsBefore).map(([name]) => name)
  expect(again.filter(name => first.includes(name))).toEqual([])
  expect(header).toHaveBeenCalledTimes(headersBefore)
})

test('another request function takes the rows away and asks anew; the handle shows the rows of a tag', async () => {
  const list = createRef<CYListHandle>()
  const renderItem = ({ name }: { name: string }) => <Text>{name}</Text>
  const tags = [
    { renderItem, requestNetworkData: async () => [row('苹果')] },
    { renderItem, requestNetworkData: async () => [row('梨')] },
  ]
  const draw = (name: string) => (
    <CYList ref={list} requestNetworkData={requests[name]}>
      {tags}
    </CYList>
  )
  const requests: Record<string, () => Promise<{ name: string; height: number }[]>> = {
    apples: async () => [row('苹果')],
    plums: async () => [row('李子')],
  }
  const { rerender } = render(draw('apples'))
  await act(async () => {})
  expect(list.current?.getData()).toEqual([row('苹果')])
  rerender(draw('plums'))
  expect(list.current?.getData()).toEqual([])
  await act(async () => {})
  expect(list.current?.getData()).toEqual([row('李子')])
  await act(async () => list.current?.switchTags(1))
  expect(list.current?.getData()).toEqual([row('梨')])
})

test('after a reload a tag that did not show keeps its rows until their successors are there', async () => {
  const list = createRef<CYListHandle>()
  const renderItem = ({ name }: { name: string }) => <Text>{name}</Text>
  let year = 1
  const tags = ['苹果', '梨'].map(name => ({
    renderItem,
    requestNetworkData: async () => [row(`${name}${year}`)],
  }))
  render(<CYList ref={list}>{tags}</CYList>)
  await act(async () => list.current?.switchTags(1))
  year = 2
  await act(async () => list.current?.reload())
  expect(list.current?.getData()).toEqual([row('梨2')])
  act(() => list.current?.switchTags(0))
  expect(list.current?.getData()).toEqual([row('苹果1')])
  await act(async () => {})
  expect(list.current?.getData()).toEqual([row('苹果2')])
})

test('重新加载 also loads what else the screen shows', async () => {
  const loadRest = jest.fn()
  const load = jest
    .fn()
    .mockResolvedValueOnce(null)
    .mockResolvedValue([row('苹果')])
  const renderRow = ({ item }: { item: { name: string } }) => <Text>{item.name}</Text>
  render(
    <CYList requestNetworkData={load} renderIndexPath={renderRow} onRefreshCallBackFunction={loadRest} />,
  )
  await act(async () => {})
  expect(loadRest).not.toHaveBeenCalled()
  await act(async () => fireEvent.press(screen.getByText('重新加载')))
  expect(screen.getByText('苹果')).toBeTruthy()
  expect(loadRest).toHaveBeenCalledTimes(1)
})
