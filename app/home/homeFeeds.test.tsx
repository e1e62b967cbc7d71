import { fireEvent, render, screen } from '@testing-library/react-native'
import { exampleGoods } from '../core/examples/exampleGoods'
import { homeFeeds } from './homeFeeds'
import { openGoods } from './openGoods'

jest.mock('./openGoods')

test('goods open with all rows that the feed has at the tap', () => {
  let rows = [exampleGoods({ code: 'E1' })]
  const [feed] = homeFeeds(
    async () => rows,
    () => rows,
  )
  render(feed.renderItem(rows[0], 0)!)
  rows = [...rows, exampleGoods({ code: 'E2' })]
  fireEvent.press(screen.getByText(rows[0].title))
  expect(openGoods).toHaveBeenCalledWith(rows[0], expect.objectContaining({ listData: rows, index: 0 }))
})
