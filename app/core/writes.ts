let writes = 0
const underWay = new Set<Promise<unknown>>()

/** Counts a change that was asked of the platform. It may have been made even when its answer is lost. */
export const countWrite = (answer: Promise<unknown>): void => {
  writes += 1
  underWay.add(answer)
  answer.finally(() => underWay.delete(answer))
}

/** How often the user has changed something on the platform. What was loaded before may be old. */
export const writesSoFar = (): number => writes

/** Ends when all changes that were asked for have been answered. */
export const writesAnswered = (): Promise<unknown> => Promise.all(underWay)
