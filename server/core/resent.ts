import { MINUTE } from '../../app/core/utils/dates'
import { Refusal } from './refusal'
import { TOLERANCE } from './sessions'
import { piece, type World } from './world'

/** What was answered to the request with each nonce. Null when that is too long ago to be asked for again. */
const answersByNonce = piece(() => new Map<string, Promise<object> | null>())

/**
 * A phone sends a request once more by itself, letter for letter, when its line breaks before the answer. The second
 * one gets the answer of the first, and does nothing. What comes after a minute is no phone's, and is refused for as
 * long as its signature would hold.
 */
export const answerOnce = (
  world: World,
  nonce: string | string[] | undefined,
  work: () => Promise<object>,
): Promise<object> => {
  if (!nonce) return work()
  const key = String(nonce)
  const answers = answersByNonce(world)
  const known = answers.get(key)
  if (known === null) throw new Refusal(401, 'shiro.digest.error', '请求已失效')
  if (known) return known
  const answer = work()
  answers.set(key, answer)
  setTimeout(() => answers.set(key, null), MINUTE).unref()
  setTimeout(() => answers.delete(key), 2 * TOLERANCE).unref()
  return answer
}
