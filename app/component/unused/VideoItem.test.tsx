/*
 * Drives a video item through its loading stages with fake timers and a fake `fetch`. The picture
 * and the video surface are replaced by stubs that record their properties in `drawn`, so a test
 * plays the part of the native view by calling `onLoad` or `onError` on them.
 */
import { act, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { VideoItem, type VideoItemHandle } from './VideoItem'

/** The latest properties with which the picture and the video were drawn. */
const drawn: Record<string, any> = {}
/**
 * The name must begin with `mock`, or Jest refuses its use inside a mock factory.
 */
const mockDraw = (name: string) => (props: any) => {
  drawn[name] = props
  return null
}
// The extra arrow puts off the call until a render, since the factory runs during the imports,
// before `mockDraw` has a value.
jest.mock('../media/ImageSurface', () => ({ ImageSurface: (props: any) => mockDraw('cover')(props) }))
jest.mock('../media/VideoSurface', () => ({ VideoSurface: (props: any) => mockDraw('video')(props) }))

/**
 * Has a query already, so the snapshot parameter must be joined with `&`.
 */
const OLD = 'https://a.com/old.avi?v=1'
let converted: object

/**
 * The async form lets pending promises settle between timers, which the chain of fetch, conversion
 * and reload needs.
 */
const later = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds))

beforeEach(() => {
  jest.useFakeTimers()
  drawn.video = undefined
  converted = { status: 0 }
  // A HEAD request finds the file; any other request is the conversion call and answers with
  // `converted`.
  global.fetch = jest.fn(async (_: string, init?: RequestInit) =>
    init?.method === 'HEAD'
      ? { ok: true }
      : { status: 200, json: async () => ({ resultCode: '', message: '', data: converted }) },
  ) as any
})
afterEach(() => jest.useRealTimers())

const start = async (props: object) => {
  render(<VideoItem source={{ uri: OLD }} paused={false} {...props} />)
  await later(0)
}

test('the cover comes first, then the video', async () => {
  await start({})
  expect(drawn.cover.uri).toMatch(/^https:\/\/a\.com\/old\.avi\?v=1&x-oss-process=video\/snapshot,t_1000/)
  expect(drawn.video).toBeUndefined()
  act(() => drawn.cover.onLoad())
  await later(100)
  expect(drawn.video.uri).toBe(OLD)
})

test.each([
  ['a converted form', { status: 1, desUri: 'https://a.com/new.mp4' }, 1000, 'https://a.com/new.mp4'],
  ['no form yet', { status: 1 }, 10_000, OLD],
])('a video that does not decode waits for %s', async (_, answer, wait, address) => {
  converted = answer
  await start({})
  // A failed cover moves on to the video without a wait.
  await act(async () => drawn.cover.onError())
  await later(0)
  drawn.video.onError()
  await later(0)
  // Forgets the first drawing, so that what is recorded next can come only from the reload. In the
  // first row nothing is drawn at 999 ms, and the new address is at 1000 ms.
  drawn.video = undefined
  await later(wait - 1)
  expect(drawn.video).toBeUndefined()
  await later(1)
  expect(drawn.video.uri).toBe(address)
})

test('a video that is not there says so', async () => {
  global.fetch = jest.fn(async () => ({ ok: false })) as any
  await start({})
  await act(async () => drawn.cover.onError())
  await later(0)
  await act(async () => drawn.video.onError())
  expect(screen.getByText('无法播放此视频')).toBeTruthy()
})

test('a covered video shows once it may play, and not before', async () => {
  const item = createRef<VideoItemHandle>()
  await start({ showPoster: true, paused: true, autoPlay: true, ref: item })
  act(() => drawn.cover.onLoad())
  await later(100)
  // The address is loaded by now, but a paused item with a poster keeps its cover.
  expect(drawn.video).toBeUndefined()
  act(() => item.current!.paused(false))
  expect([drawn.video.paused, drawn.video.muted]).toEqual([false, false])
})
