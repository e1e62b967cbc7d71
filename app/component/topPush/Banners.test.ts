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

test('banners wait until the user is back, who then sees the newest ones', async () => {
  const banners = new Banners()
  const shown: unknown[] = []
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i++) {
      await jest.advanceTimersByTimeAsync(1000)
      const { showing } = banners.state
      if (!showing) continue
      shown.push(showing.showData[0].orderCode)
      banners.close()
    }
  }
  banners.startTimer(2000)
  appIs('background')
  for (let order = 1; order <= 20; order++) banners.addCommand(paid(order))
  await pass(60)
  expect(shown).toEqual([])
  // Before the phone has told its state, the app is in front.
  appIs(null)
  await pass(60)
  expect(shown).toEqual(['16', '17', '18', '19', '20'])
  banners.stopTimer()
})
