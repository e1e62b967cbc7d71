import { AppState } from 'react-native'
import { d } from '../../core/state'
import { Banners } from './Banners'

jest.mock('./SlidingBanner', () => ({ SlidingBanner: () => null }))

const appIs = (state: unknown) => Object.assign(AppState, { currentState: state })

beforeEach(() => {
  jest.useFakeTimers()
  d.user = { id: '1' } as never
})
afterEach(() => {
  appIs('active')
  jest.useRealTimers()
})

const paid = (orderCode: number) => JSON.stringify({ banner: { mqType: 'pay', role: 'store', orderCode } })

/** Passes a minute, and answers what the banners have shown. */
const minuteOf = async (banners: Banners) => {
  const shown: unknown[] = []
  for (let second = 0; second < 60; second++) {
    await jest.advanceTimersByTimeAsync(1000)
    const { showing } = banners.state
    if (!showing) continue
    shown.push(...showing.showData.map(({ orderCode, text }) => orderCode ?? text))
    banners.close()
  }
  return shown
}

test('banners wait until the user is back, who then sees the newest ones', async () => {
  const banners = new Banners()
  banners.startTimer(2000)
  appIs('background')
  for (let order = 1; order <= 20; order++) banners.addCommand(paid(order))
  expect(await minuteOf(banners)).toEqual([])
  // Before the phone has told its state, the app is in front.
  appIs(null)
  expect(await minuteOf(banners)).toEqual(['16', '17', '18', '19', '20'])
  banners.stopTimer()
})

test('whoever has written again while the user was away is among the newest', async () => {
  const banners = new Banners()
  const write = (text: string, timestamp: number) =>
    banners.addMessages([{ userId: '7', type: 0, text, timestamp }])
  banners.startTimer(2000)
  appIs('background')
  write('first', 1)
  for (let order = 1; order <= 4; order++) banners.addCommand(paid(order))
  write('second', 2)
  banners.addCommand(paid(5))
  appIs('active')
  expect(await minuteOf(banners)).toEqual(['2', '3', '4', 'first', 'second', '5'])
  banners.stopTimer()
})
