import { fireEvent, render, screen } from '@testing-library/react-native'
import { PostFields } from './PostFields'
import { draftOf } from './postDraft'

test('a post with more pictures than the form takes loses only the removed one', () => {
  const fileUrls = Array.from({ length: 12 }, (_, i) => `${i}.png`)
  const onChange = jest.fn()
  const rest = { isMainStore: false, onPanorama: jest.fn(), onUpload: jest.fn(), onChooseGoods: jest.fn() }
  render(<PostFields draft={draftOf({ fileUrls })} onChange={onChange} {...rest} />)
  fireEvent.press(screen.getAllByLabelText(/^删除/)[0])
  expect(onChange.mock.lastCall?.[0].imgFileUrls).toEqual(fileUrls.slice(1))
})
