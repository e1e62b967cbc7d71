/** Milliseconds without a touch after which the user reads and does not scroll. */
const REST = 1000

let lastTouch = 0

/** The root of the screen reports every touch here. */
export const noteTouch = (): void => {
  lastTouch = Date.now()
}

/** Whether the client is in use: somebody has touched it since it started. */
export const wasTouched = (): boolean => lastTouch > 0

/** Resolves once nobody has touched the screen for a second. */
export const untouched = async (): Promise<void> => {
  for (let rest = REST; rest > 0; rest = lastTouch + REST - Date.now()) {
    await new Promise(done => setTimeout(done, rest))
  }
}
