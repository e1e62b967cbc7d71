import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import { useEvery, useUnmount } from '../../core/hooks/lifetime'
import { d } from '../../core/state'
import { AppText } from '../text/AppText'

export interface CountdownButtonHandle {
  /** Counts down from `seconds`; 0 shows the children again, less than 0 the tips alone. */
  reset(seconds: number): void
}

interface Props {
  ref?: Ref<CountdownButtonHandle>
  /** Buttons with the same key share one countdown. */
  counterKey?: string
  /** The text before the seconds. */
  tips?: string
  /** Shows while no countdown runs. */
  children?: ReactNode
}

/** Replaces the button that sends a code until it can be pressed again. */
export function CountdownButton({ ref, counterKey = 'counter', tips = '重新获取', children }: Props) {
  const [counter, setCounter] = useState(d.actionCounter[counterKey] || 0)
  const end = useRef(Date.now() + counter * 1000)
  const reset = (seconds: number) => {
    end.current = Date.now() + seconds * 1000
    setCounter(seconds)
  }
  useImperativeHandle(ref, () => ({ reset }))

  useEvery(counter > 0 ? 1000 : null, () => {
    // No timer ticks while the phone sleeps, so the clock counts too.
    const left = Math.round((end.current - Date.now()) / 1000)
    const next = Math.max(0, Math.min(counter - 1, left))
    d.actionCounter = { ...d.actionCounter, [counterKey]: next }
    setCounter(next)
  })
  // Clears the countdowns of all keys.
  useUnmount(() => {
    d.actionCounter = {}
  })

  if (counter === 0) return children
  if (!tips) return <AppText>{counter}</AppText>
  return <AppText>{counter > 0 ? `${tips}(${counter})` : tips}</AppText>
}
