import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { LearningListScreen, type LearningListState, LIST_START } from './LearningListScreen'

const mockPage = jest.fn()
jest.mock('./learningItems', () => ({
  ...jest.requireActual('./learningItems'),
  learningApi: { biz_learn_public_filter_tag: () => mockPage() },
}))
jest.mock('../../component/shareModule/SharePanel', () => ({ SharePanel: () => null }))

class List extends LearningListScreen<LearningListState> {
  state = LIST_START
  filter = () => ({})
  load = () => this.reload()

  renderContentView() {
    return this.renderItems()
  }
}

test.each([
  ['without data leaves the items', null, 1],
  ['without a list leaves the items', {}, 1],
  ['with an empty list takes the items away', { list: [] }, 0],
])('a first page %s', async (_, data, shown) => {
  const list = createRef<List>()
  render(<List ref={list} />)
  for (const page of [{ list: [{ id: 1, title: '开店', media: 'editor' }] }, data]) {
    mockPage.mockResolvedValueOnce({ success: true, data: page })
    await act(() => list.current!.load())
  }
  expect(screen.queryAllByTestId('learning-item')).toHaveLength(shown)
})
