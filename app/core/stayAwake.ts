import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'

let users = 0

/**
 * What Android's activity took with it when it closed before its screens did. Until it is given back
 * `expo-keep-awake` takes the next activity for awake, too.
 */
const leftOver = new Set<string>()

const release = (tag: string) =>
  deactivateKeepAwake(tag).then(
    () => leftOver.delete(tag),
    () => leftOver.add(tag),
  )

/**
 * Keeps the phone's screen on until the answered function is called. A browser may refuse, which costs only the
 * convenience.
 */
export const stayAwake = (): (() => void) => {
  for (const tag of leftOver) release(tag)
  const tag = `awake${++users}`
  const awake = activateKeepAwakeAsync(tag)
  awake.catch(() => undefined)
  return () => void awake.then(() => release(tag)).catch(() => undefined)
}
