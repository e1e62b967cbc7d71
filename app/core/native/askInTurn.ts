import { queue } from '../utils/queue'

/** Milliseconds after which a question that the host asks at the same moment has come up. */
const PAUSE = 300
/** Seconds without an answer, in which the user sees the client and not the question. */
const PATIENCE = 30

const inTurn = queue()

/**
 * Asks the user for a permission by a function of a library. Rejects when no answer comes.
 *
 * Android shows one question at a time. It refuses another one, and one of the two answers gets lost: then
 * `expo-modules-core` asks nothing more, and opens no camera, until the client starts anew. So all questions go through
 * here and wait for each other. They also wait for one of the host, because timers rest while something covers the client.
 */
export const askInTurn = <Answer>(ask: () => Promise<Answer>, patience = PATIENCE): Promise<Answer> =>
  inTurn(async () => {
    await new Promise(done => setTimeout(done, PAUSE))
    let timer: ReturnType<typeof setInterval> | undefined
    const lost = new Promise<never>((_, fail) => {
      let seconds = 0
      // Not a single timer: that rests while the question shows, and may then run out just before the answer comes.
      timer = setInterval(() => ++seconds === patience && fail(new Error('no answer')), 1000)
    })
    try {
      return await Promise.race([ask(), lost])
    } finally {
      clearInterval(timer)
    }
  })
