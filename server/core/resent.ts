import { createHash } from 'node:crypto'
import type { IncomingMessage } from 'node:http'
import { HEADER } from '../../app/core/signing'
import { MINUTE } from '../../app/core/utils/dates'
import { Refusal } from './refusal'
import { TOLERANCE } from './sessions'
import { piece, type World } from './world'

/** What each request was answered. Null when that is too long ago to be asked for again. */
const given = piece(() => new Map<string, Promise<object> | null>())

/** Only what the signature covers counts: whoever has seen a request can change its other headers. */
const markOf = ({ method, url, headers }: IncomingMessage, body: string) =>
  createHash('sha256')
    .update(JSON.stringify([method, url, body, headers[HEADER.nonce], headers[HEADER.digest]]))
    .digest('hex')

/**
 * A phone sends a request once more by itself, letter for letter, when its line breaks before the answer. The second
 * one gets the answer of the first, and does nothing. What comes after a minute is no phone's, and is refused for as
 * long as its signature would hold.
 */
export const answerOnce = (
  world: World,
  request: IncomingMessage,
  body: string,
  work: () => Promise<object>,
): Promise<object> => {
  if (!request.headers[HEADER.nonce]) return work()
  const mark = markOf(request, body)
  const answers = given(world)
  const known = answers.get(mark)
  if (known === null) throw new Refusal(401, 'shiro.digest.error', '请求已失效')
  if (known) return known
  const answer = work()
  answers.set(mark, answer)
  setTimeout(() => answers.set(mark, null), MINUTE).unref()
  setTimeout(() => answers.delete(mark), 2 * TOLERANCE).unref()
  return answer
}
