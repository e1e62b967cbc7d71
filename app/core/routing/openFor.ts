import type { RouteAnswers, RouteArgs, Routes } from '../types/navigation'
import { openView } from './open'

/** Who waits for the answer of a screen, by the number in its parameter `question`. */
const openers = new Map<unknown, (answer: any) => void>()
let questions = 0

/**
 * Milliseconds that an opener waits after the user has left the screen. A screen that was still saving can answer
 * until then, so that the opener shows what was saved.
 */
const LATE_ANSWER = 60_000

/** Opens a screen that answers something. Resolves to null a minute after the user has left it without an answer. */
export const openFor = <K extends keyof RouteAnswers, Given extends Routes[K]>(
  name: K,
  ...[options]: RouteArgs<K, Given>
): Promise<RouteAnswers[K] | null> =>
  new Promise(resolve => {
    questions += 1
    openers.set(questions, resolve)
    const asked = openView as (name: K, options: object) => void
    asked(name, { ...options, question: questions })
  })

/** Hands an answer to whoever opened the screen with this `question`. Only the first one counts. */
export const answerOpener = (question: unknown, answer: unknown): void => {
  openers.get(question)?.(answer)
  openers.delete(question)
}

/** For a screen that closes. Its opener hears null, unless the answer has come or still comes. */
export const dismissOpener = (question: unknown): void => {
  if (openers.has(question)) setTimeout(() => answerOpener(question, null), LATE_ANSWER)
}
