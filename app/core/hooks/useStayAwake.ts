import { useLayoutEffect } from 'react'
import { stayAwake } from '../stayAwake'

/** Keeps the phone's screen on while the component stands. */
export const useStayAwake = (): void => useLayoutEffect(stayAwake, [])
