import { render } from '@testing-library/react-native'
import { MediaGridEditor } from './MediaGridEditor'
import type { MediaThumbProps } from './MediaThumb'
import type { UploadTileProps } from './useUploadTile'

let mockTiles: MediaThumbProps[] = []
let mockAdd: UploadTileProps | undefined
jest.mock('./MediaThumb', () => ({
  MediaThumb: (props: MediaThumbProps) => {
    mockTiles.push(props)
    return null
  },
}))
jest.mock('./MediaUploadPicker', () => ({
  MediaUploadPicker: (props: UploadTileProps) => {
    mockAdd = props
    return null
  },
}))

const onSave = jest.fn()
const show = (data: (string | null)[], size?: number) => {
  mockTiles = []
  mockAdd = undefined
  onSave.mockClear()
  render(<MediaGridEditor data={data} size={size} onSave={onSave} />)
}
const saved = () => onSave.mock.calls.map(([list]) => list)

test('blank entries are neither shown nor reported', () => {
  show(['a.jpg', '  ', null, ' b.jpg '])
  expect(mockTiles.map(({ source }) => source!.uri!.split('/').pop())).toEqual(['a.jpg', 'b.jpg'])
  mockTiles[0].onSave!(0, null)
  expect(saved()).toEqual([['b.jpg']])
})

test('the add tile knows how many still fit, and goes when the grid is full', () => {
  show(['a', 'b', 'c', 'd'], 6)
  expect(mockAdd!.count).toBe(2)
  mockAdd!.onSaves!(-1, ['e', '', 'f', 'g'], [])
  expect(saved()).toEqual([['a', 'b', 'c', 'd', 'e', 'f']])
  show(['a', 'b', 'c'], 2)
  expect([mockTiles.length, mockAdd]).toEqual([2, undefined])
})

test('one new address is appended; a picture deleted in the pager leaves the videos', () => {
  show(['v.mp4', 'a.jpg', 'b.jpg'])
  mockAdd!.onSave!(-1, 'c.jpg')
  mockTiles[1].onSaves!(-2, [mockTiles[2].source!.uri!])
  expect(saved()).toEqual([
    ['v.mp4', 'a.jpg', 'b.jpg', 'c.jpg'],
    ['v.mp4', 'b.jpg'],
  ])
})
