/** How often the user has changed something on the platform. What was asked for before may be old. */
let writes = 0

export const countWrite = (): void => {
  writes += 1
}

export const writesSoFar = (): number => writes
