import { activateKeepAwakeAsync, deactivateKeepAwake } from 'expo-keep-awake'
import { useLayoutEffect } from 'react'

let users = 0

/** Keeps the phone's screen on while the component stands. A browser may refuse, which costs only the convenience. */
export const useStayAwake = (): void =>
  useLayoutEffect(() => {
    const tag = `awake${++users}`
    const awake = activateKeepAwakeAsync(tag)
    awake.catch(() => undefined)
    return () => void awake.then(() => deactivateKeepAwake(tag)).catch(() => undefined)
  }, [])
