import { dialogs } from '../core/dialog'
import { d } from '../core/state'
import { EsignReminder } from './esignReminder'

const mockAsk = jest.fn()
jest.mock('../core/service', () => ({ service: () => ({ getJudgeUserSign: () => mockAsk() }) }))

const LONGEST_TIMER = 2 ** 31 - 1

test.each([0, null, '0', 60 * 24 * 60])(
  'a pause of %p minutes asks for no endless requests',
  async tipTime => {
    d.user = { id: '1' } as typeof d.user
    mockAsk.mockResolvedValue({ success: true, data: { tipTime, toBeContinue: 1 } })
    const timer = jest.spyOn(globalThis, 'setTimeout')
    const reminder = new EsignReminder()
    await reminder.run()
    reminder.stop()
    const pause = timer.mock.calls.at(-1)![1]!
    expect(pause >= 60_000 && pause <= LONGEST_TIMER).toBe(true)
  },
)

test('reminders that nobody answers stay one question', async () => {
  mockAsk.mockResolvedValue({ success: true, data: { tipTime: 1, signMust: 1 } })
  const clock = jest.spyOn(Date, 'now')
  for (const minute of [0, 2, 4]) {
    clock.mockReturnValue(1e12 + minute * 60_000)
    await new EsignReminder().run()
  }
  expect(dialogs()).toHaveLength(1)
})
