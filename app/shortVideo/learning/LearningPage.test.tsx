import { act, render, screen } from '@testing-library/react-native'
import { LearningPage } from './LearningPage'
import { useLearningList } from './useLearningList'

const mockPage = jest.fn()
jest.mock('./learningItems', () => ({
  ...jest.requireActual('./learningItems'),
  learningApi: { biz_learn_public_filter_tag: () => mockPage() },
}))
jest.mock('../../component/shareModule/SharePanel', () => ({ SharePanel: () => null }))

let load = async () => {}

function List() {
  const list = useLearningList()
  load = () => list.load({})
  return <LearningPage list={list} reload={load} />
}

test.each([
  ['without data leaves the items', null, 1],
  ['without a list leaves the items', {}, 1],
  ['with an empty list takes the items away', { list: [] }, 0],
])('a first page %s', async (_, data, shown) => {
  render(<List />)
  for (const page of [{ list: [{ id: 1, title: '开店', media: 'editor' }] }, data]) {
    mockPage.mockResolvedValueOnce({ success: true, data: page })
    await act(load)
  }
  expect(screen.queryAllByTestId('learning-item')).toHaveLength(shown)
})
