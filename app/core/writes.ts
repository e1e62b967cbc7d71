let writes = 0
const underWay = new Set<Promise<unknown>>()

/** Counts a change that was asked of the platform. It may have been made even when its answer is lost. */
export const countWrite = (answer: Promise<unknown>): void => {
  writes += 1
  underWay.add(answer)
  answer.finally(() => underWay.delete(answer))
}

/** Counts a change that others have made and the user has met, such as the end of a broadcast. */
export const countChange = (): void => {
  writes += 1
}

/** How often the user has changed something on the platform, or met a change. What was loaded before may be old. */
export const writesSoFar = (): number => writes

/** Ends when all changes that were asked for have been answered. */
export const writesAnswered = (): Promise<unknown> => Promise.all(underWay)
