/** Milliseconds without a touch after which the user reads and does not scroll. */
const REST = 1000

let lastTouch = 0

/** The root of the screen reports every touch here. */
export const noteTouch = (): void => {
  lastTouch = Date.now()
}

/** Resolves once nobody has touched the screen for a second. */
export const untouched = async (): Promise<void> => {
  for (let rest = REST; rest > 0; rest = lastTouch + REST - Date.now()) {
    await new Promise(done => setTimeout(done, rest))
  }
}
