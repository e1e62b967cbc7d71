import { act, render } from '@testing-library/react-native'
import { exampleGoods } from '../core/examples/exampleGoods'
import { ProductItemCard } from './ProductItemCard'

/** What the card has drawn of its pictures. */
let mockDrawn: string[] = []
jest.mock('../component/media/NetImage', () => ({
  NetImage: ({ source }: any) => {
    mockDrawn.push(source.uri)
    return null
  },
}))

/** Whether the preview has moved, at each of its renders. */
const mockPlays: boolean[] = []
jest.mock('./VideoGifPreview', () => ({
  VideoGifPreview: ({ bPlay }: { bPlay: boolean }) => {
    mockPlays.push(bPlay)
    return null
  },
}))

const data = exampleGoods({ fileJson: '{"illustration":["cover.jpg"]}', merchant: { headimg: 'logo.png' } })
const film = { ...data, fileJson: '{"illustration":["a.mp4"]}' }
const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  mockDrawn = []
  jest.useFakeTimers()
  global.fetch = jest.fn(async () => ({ status: 200, json: async () => ({ data: {} }) })) as any
})
afterEach(() => jest.useRealTimers())

test.each([
  [0, 800],
  [1, 1300],
  [2, 800],
])('the pictures of card %i come after %i ms', async (index, wait) => {
  render(<ProductItemCard data={data} index={index} />)
  await later(wait - 1)
  expect(mockDrawn).toEqual([])
  await later(1)
  expect(mockDrawn).toEqual(['cover.jpg', 'logo.png'])
})

test('the play flag reaches the preview without drawing the card again', async () => {
  const { rerender } = render(<ProductItemCard data={film} />)
  await later(800)
  mockDrawn = []
  rerender(<ProductItemCard data={film} bPlayAniGif />)
  expect(mockPlays.at(-1)).toBe(true)
  expect(mockDrawn).not.toContain('logo.png')
  rerender(<ProductItemCard data={{ ...film }} bPlayAniGif />)
  expect(mockDrawn).toContain('logo.png')
})
