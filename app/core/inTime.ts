/** Milliseconds that a tap waits on a slow line for something that it can do without. */
const PATIENCE = 3000

/** The answer, or null if it does not come in time. */
export const inTime = <T>(answer: Promise<T>): Promise<T | null> => {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<null>(done => {
    timer = setTimeout(done, PATIENCE, null)
  })
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}
