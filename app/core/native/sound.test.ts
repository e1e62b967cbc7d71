import { openSound } from './sound'

/** As on Android, where a released player throws at every call. */
const mockPlayer = () => {
  let isReleased = false
  const call = (name: string) => () => {
    if (isReleased) throw new Error(`${name} of a released player`)
    mockCalls.push(name)
  }
  return {
    play: call('play'),
    pause: call('pause'),
    seekTo: call('seekTo'),
    replace: call('replace'),
    remove: call('remove'),
    release() {
      call('release')()
      isReleased = true
    },
    addListener(_: string, hear: typeof mockTell) {
      mockTell = hear
      return { remove() {} }
    },
  }
}
const mockCalls: string[] = []
let mockTell = (_status: object) => {}
jest.mock('expo-audio', () => ({ createAudioPlayer: () => mockPlayer() }))

test('a sound gives its player back, and bears any call afterwards', () => {
  const sound = openSound('a.mp3')
  sound.play()
  sound.release()
  expect(mockCalls.splice(0)).toEqual(['play', 'pause', 'remove', 'release'])
  for (const late of [sound.play, sound.pause, sound.restart, sound.release]) late()
  expect(mockCalls).toEqual([])
})

test('a sound that could not be loaded gets a new try when it is played again', () => {
  const sound = openSound('a.mp3')
  mockTell({ error: 'no network' })
  sound.restart()
  sound.restart()
  expect(mockCalls.splice(0)).toEqual(['seekTo', 'replace', 'play', 'seekTo', 'play'])
})
