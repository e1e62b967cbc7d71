import type { RouteAnswers, RouteArgs } from '../types/navigation'
import { open } from './open'

/** Who waits for the answer of a screen, by the number in its parameter `question`. */
const openers = new Map<unknown, (answer: any) => void>()
let questions = 0

/** Opens a screen that answers something. Resolves to null when the user leaves it without an answer. */
export const openFor = <K extends keyof RouteAnswers>(
  name: K,
  ...[options]: RouteArgs<K>
): Promise<RouteAnswers[K] | null> =>
  new Promise(resolve => {
    questions += 1
    openers.set(questions, resolve)
    const asked = open as (name: K, options: object) => void
    asked(name, { ...options, question: questions })
  })

/** Hands an answer to whoever opened the screen with this `question`. Only the first one counts. */
export const answerOpener = (question: unknown, answer: unknown): void => {
  openers.get(question)?.(answer)
  openers.delete(question)
}
