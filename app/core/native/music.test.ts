import { playMusic } from './music'

const mockPlayer = {
  play() {},
  pause: jest.fn(),
  addListener: jest.fn(),
}
jest.mock('expo-audio', () => ({ createAudioPlayer: () => mockPlayer }))

test.each([
  ['pause', 1],
  ['resume', 0],
] as const)('after a %s, music that the phone starts by itself is stopped %i times', (wish, times) => {
  const music = playMusic('a.mp3')
  music.pause()
  music[wish]()
  mockPlayer.pause.mockClear()
  mockPlayer.addListener.mock.lastCall[1]({ playing: true })
  expect(mockPlayer.pause).toHaveBeenCalledTimes(times)
})
