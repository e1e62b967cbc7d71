import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Image } from 'react-native'
import { capture } from '../../core/native/capture'
import type { Capturable } from '../../core/native/types'
import { CapturedImage } from './CapturedImage'
import { CapturedView } from './CapturedView'
import { NetImage } from './NetImage'
import { Portrait } from './Portrait'

jest.mock('../../core/native/capture', () => ({ capture: jest.fn(async () => 'file:///poster.jpg') }))

jest.mock('../../core/native/network', () => ({ watchNetwork: () => () => {} }))

const PHOTO = { format: 'jpg', quality: 1 } as const
const PICTURES = ['https://a.com/code.png', 'https://a.com/face.jpg']

beforeEach(() => {
  jest.useFakeTimers()
  jest.mocked(capture).mockClear()
})
afterEach(() => jest.useRealTimers())

/** A poster with a code in a captured view of its own, and what became of its capture. */
const takePoster = () => {
  const poster = createRef<Capturable>()
  render(
    <CapturedView ref={poster}>
      <CapturedView>
        <NetImage source={PICTURES[0]} />
      </CapturedView>
      <Portrait address={PICTURES[1]} />
    </CapturedView>,
  )
  const ends: string[] = []
  poster.current!.capture(PHOTO).then(
    file => ends.push(file),
    () => ends.push('failed'),
  )
  return ends
}

const pictures = () => screen.UNSAFE_getAllByType(Image)
const answer = (place: number, event: 'load' | 'error') =>
  act(async () => fireEvent(pictures()[place], event, { nativeEvent: { source: { width: 1, height: 1 } } }))

test('a view is captured once its pictures show, in a form that Android can draw into a file', async () => {
  const ends = takePoster()
  expect(pictures().map(({ props }) => props.fadeDuration)).toEqual([0, 0])
  expect(screen.UNSAFE_root.findAll(({ type }: { type: unknown }) => /ExpoImage/.test(String(type)))).toEqual(
    [],
  )
  await answer(1, 'load')
  expect(ends).toEqual([])
  expect(capture).not.toHaveBeenCalled()
  await answer(0, 'load')
  expect(ends).toEqual(['file:///poster.jpg'])
})

test('a picture that is missing, or does not come, fails the capture', async () => {
  const ends = takePoster()
  await answer(0, 'error')
  expect(ends).toEqual(['failed'])
  screen.unmount()
  const late = takePoster()
  await answer(0, 'load')
  await act(() => jest.advanceTimersByTimeAsync(10_000))
  expect(late).toEqual(['failed'])
  expect(capture).not.toHaveBeenCalled()
})

test('a picture that leaves the view is not waited for, but one that takes its place is', async () => {
  const poster = createRef<Capturable>()
  const draw = (picture?: string) => (
    <CapturedView ref={poster}>{picture && <NetImage key={picture} source={picture} />}</CapturedView>
  )
  render(draw(PICTURES[0]))
  const file = poster.current!.capture(PHOTO)
  screen.rerender(draw(PICTURES[1]))
  await act(async () => {})
  expect(capture).not.toHaveBeenCalled()
  screen.rerender(draw())
  await expect(file).resolves.toBe('file:///poster.jpg')
})

test('a portrait that was deleted keeps nobody from his poster', async () => {
  const poster = createRef<Capturable>()
  render(
    <CapturedView ref={poster}>
      <Portrait address={PICTURES[1]} />
    </CapturedView>,
  )
  const file = poster.current!.capture(PHOTO)
  await answer(0, 'error')
  await expect(file).resolves.toBe('file:///poster.jpg')
})

test('a place without a picture is not waited for', async () => {
  const cover = createRef<Capturable>()
  render(
    <CapturedView ref={cover}>
      <CapturedImage source={{ uri: '' }} />
    </CapturedView>,
  )
  await expect(cover.current!.capture(PHOTO)).resolves.toBe('file:///poster.jpg')
})

test('a picture that had failed is loaded again for the next capture', async () => {
  const poster = createRef<Capturable>()
  render(
    <CapturedView ref={poster}>
      <NetImage source={PICTURES[0]} />
    </CapturedView>,
  )
  await answer(0, 'error')
  const file = poster.current!.capture(PHOTO)
  await answer(0, 'load')
  await expect(file).resolves.toBe('file:///poster.jpg')
})
