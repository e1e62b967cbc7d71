import { useLayoutEffect, useRef, useState } from 'react'
import { AppState } from 'react-native'
import { type AppEvents, type EventName, listen } from '../events'
import { onBackKey } from '../native/backKey'
import { type HostEventName, type HostEvents, listenToHost } from '../native/hostEvents'
import { isConnected } from '../native/network'
import { MINUTE, startOfDay } from '../utils/dates'
import { useEffectEvent } from './useEffectEvent'
import { useNetworkBack } from './useNetworkBack'
import { useScreen } from './useScreen'
import { useWhileInView } from './useWhileInView'

// What these hooks begin ends when the component unmounts. Their functions always see the present props and state.

/** Runs once, when the component has mounted. */
export const useMount = (work: () => unknown): void => {
  const run = useEffectEvent(work)
  useLayoutEffect(() => {
    run()
  }, [])
}

/** Runs once, when the component unmounts. */
export const useUnmount = (work: () => void): void => {
  const run = useEffectEvent(work)
  useLayoutEffect(() => () => void run(), [])
}

/** Listens to an event of the client, or to each in a list, if any is named. */
export const useListen = <K extends EventName>(
  event: K | readonly K[] | undefined,
  handler: (payload: AppEvents[K]) => void,
): void => {
  const hear = useEffectEvent(handler)
  useLayoutEffect(() => {
    const events = typeof event === 'string' ? [event] : (event ?? [])
    const stops = events.map(name => listen(name, payload => hear(payload)))
    return () => {
      for (const stop of stops) stop()
    }
  }, [event])
}

/** Listens to an event of the host application. */
export const useListenToHost = <K extends HostEventName>(
  event: K,
  handler: (payload: HostEvents[K]) => void,
): void => {
  const hear = useEffectEvent(handler)
  useLayoutEffect(() => listenToHost(event, payload => hear(payload)), [event])
}

/** Runs each time the app comes to the foreground ("active"), or leaves it ("background"). */
export const useAppState = (state: 'active' | 'background', work: () => void): void => {
  const run = useEffectEvent(work)
  useLayoutEffect(() => {
    const subscription = AppState.addEventListener('change', now => now === state && run())
    return () => subscription.remove()
  }, [state])
}

/** Repeats the work. While the time is null it rests. */
export const useEvery = (milliseconds: number | null, work: () => void): void => {
  const run = useEffectEvent(work)
  useLayoutEffect(() => {
    if (milliseconds === null) return
    const timer = setInterval(() => run(), milliseconds)
    return () => clearInterval(timer)
  }, [milliseconds])
}

/**
 * Repeats what only the component's own screen shows. It rests while another screen covers that, and runs at once when
 * the user comes back.
 */
export const useEveryInView = (milliseconds: number | null, work: () => void): void => {
  const run = useEffectEvent(work)
  const hasRested = useRef(false)
  useWhileInView(() => {
    if (milliseconds === null) return
    if (hasRested.current) run()
    const timer = setInterval(() => run(), milliseconds)
    return () => {
      hasRested.current = true
      clearInterval(timer)
    }
  }, [milliseconds])
}

/** Runs once when a time has passed, also when the phone has slept over it. */
export const useDeadline = (time: number | null | undefined, work: () => unknown): void => {
  const passed = useRef<number>(undefined)
  useEveryInView(time ? 1000 : null, () => {
    if (!time || time === passed.current || Date.now() <= time) return
    passed.current = time
    work()
  })
}

/** Hears the back key while no other screen covers this one. True means that the key has done its work. */
export const useBackKey = (handler: () => boolean): void => {
  const screen = useScreen()
  const press = useEffectEvent(handler)
  useLayoutEffect(() => onBackKey(() => screen.isOnTop && press()), [screen])
}

/** Runs when a value has changed, but not at the mount. */
export const useChange = (value: unknown, work: () => void): void => {
  const run = useEffectEvent(work)
  const before = useRef(value)
  useLayoutEffect(() => {
    if (value === before.current) return
    before.current = value
    run()
  }, [value])
}

/**
 * Runs when a new day has begun: what was loaded as today's is old. After a night in the background it waits for the
 * network, which Android gives back a moment after the app.
 */
export const useNewDay = (work: () => unknown): void => {
  const day = useRef(startOfDay(Date.now()))
  const look = () => {
    const today = startOfDay(Date.now())
    if (today === day.current) return
    day.current = today
    work()
  }
  useEvery(MINUTE, async () => (await isConnected()) && look())
  useNetworkBack(true, look)
}

/** The beginning of the present day, for texts such as 昨天. The component is drawn again when the day changes. */
export const useToday = (): number => {
  const [today, setToday] = useState(() => startOfDay(Date.now()))
  const look = () => setToday(startOfDay(Date.now()))
  useEvery(MINUTE, look)
  useAppState('active', look)
  return today
}
