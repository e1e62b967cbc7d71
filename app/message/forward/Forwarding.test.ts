/*
 * Runs the same three targets through `Forwarding` twice, where the second copy arrives although
 * its sending reports a failure.
 */
import { findArrived, sendaMessage } from '../../core/messenger/messages'
import { d } from '../../core/state'
import type { ImSession } from '../../core/types/im'
import { Forwarding } from './Forwarding'

jest.mock('../../core/messenger/messages')

test('after a failure the next try sends nobody a second copy', async () => {
  jest.useFakeTimers()
  d.user = { id: 'me' } as never
  const exitView = jest.fn()
  const screen = {
    exitView,
    after: (wait: number, work: () => void) => setTimeout(work, wait),
    // Hands the request through unchanged, so each outcome reaches the run.
    latest: <T>(request: Promise<T>) => request,
  }
  const forwarding = new Forwarding(screen as never, {
    messageData: { type: 'text', text: '你好' },
    texts: { none: '', tooMany: '' },
  })
  const targets = ['first', 'lost', 'third'].map(userId => ({ userId })) as ImSession[]
  // The second copy arrives, and only its answer is lost.
  jest.mocked(sendaMessage).mockImplementation(async (_text, id) => id !== 'lost' && { messageId: id })
  jest.mocked(findArrived).mockResolvedValue({ messageId: 'lost' })
  for (const attempt of [1, 2]) {
    forwarding.send(targets)
    // Enough for the longer second attempt: three targets and the closing step take four pauses of
    // 500 ms, which is 2000 ms.
    await jest.advanceTimersByTimeAsync(3000)
    // No exit after the first attempt, which stops at 'lost', and one after the second, which
    // skips 'first', finds 'lost' arrived and sends 'third'.
    expect(exitView).toHaveBeenCalledTimes(attempt - 1)
  }
  expect(jest.mocked(sendaMessage).mock.calls.map(([, id]) => id)).toEqual(['first', 'lost', 'third'])
  jest.useRealTimers()
})
