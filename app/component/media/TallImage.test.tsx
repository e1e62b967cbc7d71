import { act, render, screen } from '@testing-library/react-native'
import { Image as LibraryImage } from 'expo-image'
import { Image, View } from 'react-native'
import { fullCopy, resizeImgUnResize } from '../../core/utils/mediaAddress'
import { AutoSizeImage } from './AutoSizeImage'
import { TallImage } from './TallImage'
import { ZoomPage } from './ZoomPage'

let mockNetwork = (_connected: boolean) => {}
jest.mock('../../core/native/network', () => ({
  watchNetwork(changed: typeof mockNetwork) {
    mockNetwork = changed
    return () => {}
  },
}))

/** The size of every picture, in pixels. */
let pixels = { width: 0, height: 0 }
beforeEach(() => {
  jest
    .spyOn(Image, 'getSize')
    .mockImplementation((async (_: string, done: (...size: number[]) => void) =>
      done(pixels.width, pixels.height)) as never)
})

const STORED = 'https://a.com/long.jpg'
const drawn = () =>
  screen.UNSAFE_getAllByType(Image).map(({ props }) => [props.source.uri, props.style.height])

test.each([
  [8000, [['', 6400]]],
  [
    10_000,
    [
      ['/crop,y_0,h_4096', 3276.5],
      ['/crop,y_4096,h_4096', 3277],
      ['/crop,y_8192,h_1808', 1446.5],
    ],
  ],
])('goods described by a picture of %i pixels in height show it whole', (height, slices) => {
  pixels = { width: 450, height }
  render(<AutoSizeImage source={STORED} width={360} />)
  const copy = resizeImgUnResize(STORED)
  const shown = drawn()
  expect(shown.map(([uri]) => uri)).toEqual(slices.map(([slice]) => copy + slice))
  expect(shown.reduce((sum, [, high]) => sum + high, 0)).toBe((360 * height) / 450)
})

test('a picture of more than 100 MB, which Android refuses to draw, is cut too', () => {
  pixels = { width: 4000, height: 8000 }
  render(<TallImage uri={STORED} width={360} height={750} />)
  expect(drawn()).toHaveLength(2)
})

test('a picture that could not be measured for want of a network gets its height with it', () => {
  pixels = { width: 0, height: 0 }
  render(<AutoSizeImage source={STORED} width={360} />)
  expect(screen.UNSAFE_getByType(LibraryImage).props.style.height).toBe(360)
  pixels = { width: 450, height: 900 }
  act(() => mockNetwork(true))
  expect(screen.UNSAFE_getByType(LibraryImage).props.style.height).toBe(720)
})

test('a picture far down a page loads once the user comes near it', () => {
  jest.useFakeTimers()
  const place = jest.mocked((View.prototype as View).measureInWindow)
  place.mockImplementation(answer => answer(0, 9000, 360, 360))
  pixels = { width: 450, height: 450 }
  render(<AutoSizeImage source={STORED} width={360} />)
  expect(screen.UNSAFE_queryByType(LibraryImage)).toBeNull()
  place.mockImplementation(answer => answer(0, 2000, 360, 360))
  act(() => jest.advanceTimersByTime(250))
  expect(screen.UNSAFE_queryByType(LibraryImage)).not.toBeNull()
  place.mockReset()
  jest.useRealTimers()
})

test('a long picture keeps its pixels, as far as the phone has memory for them', () => {
  pixels = { width: 750, height: 5000 }
  const onError = jest.fn()
  render(<TallImage uri={STORED} width={360} height={2400} onError={onError} />)
  const picture = () => screen.UNSAFE_getByType(Image)
  expect(picture().props.resizeMethod).toBe('none')
  act(() => picture().props.onError())
  expect(picture().props.resizeMethod).toBe('auto')
  expect(onError).not.toHaveBeenCalled()
  act(() => picture().props.onError())
  expect(onError).toHaveBeenCalledTimes(1)
})

test('a file of the phone is not cut by the storage, but shrunk', () => {
  pixels = { width: 450, height: 10_000 }
  render(<TallImage uri="file:///a.jpg" width={360} height={8000} />)
  expect(drawn()).toEqual([['file:///a.jpg', 8000]])
  expect(screen.UNSAFE_getByType(Image).props.resizeMethod).toBe('auto')
})

test('only the picture that can be zoomed holds all its pixels', () => {
  const stage = { width: 360, height: 780 }
  const page = (gestures?: never) => (
    <ZoomPage address={fullCopy(STORED)} stage={stage} gestures={gestures} onSize={() => {}} />
  )
  const views = () => screen.UNSAFE_getAllByType(LibraryImage)
  const { rerender } = render(page())
  act(() => views()[0].props.onLoad({ source: { width: 3000, height: 4000 } }))
  expect(views()).toHaveLength(1)
  rerender(page({ x: 0, y: 0, scale: 1 } as never))
  expect(views().map(({ props }) => props.contentFit)).toEqual(['contain', 'fill'])
})
