import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { useContext, useLayoutEffect, useState } from 'react'
import type { Answer } from '../call'
import { exit, exitFrom } from '../routing/open'
import { d } from '../state'

type Navigation = { addListener(event: 'focus' | 'blur', handler: () => void): () => void }

const isFailure = (answer: unknown) => (answer as Partial<Answer<unknown>> | null)?.success === false

/**
 * What a component knows of the screen that it stands in. Timers, requests and listeners that it begins here
 * end when the component unmounts. It is the same object at every render, so a plain object may keep it.
 */
export class Screen {
  /** The component has unmounted. */
  isGone = false
  private held = new Set<() => void>()
  /** By topic, the requests of which one still counts: how many have no answer yet. */
  private asked = new Map<string, { open: number }>()

  constructor(
    /** The key of the route. Key and name are missing outside of the navigator. */
    readonly key?: string,
    readonly name?: string,
    private navigation?: Navigation,
  ) {}

  /** No other screen covers this one, and the user has not left it. */
  get isOnTop(): boolean {
    return !this.isGone && d.scenes.at(-1)?.key === this.key
  }

  /**
   * Closes the screen, once no other one covers it: an answer may come while the user looks at something else. After
   * he has left the screen, this closes no other one.
   */
  exitView = (): void => this.exitWith()

  /** Closes the screen and, if a key is given, all screens down to the one with this key. Waits as `exitView` does. */
  exitWith = (openerKey?: string): void => {
    const close = () => (openerKey ? exitFrom(openerKey) : exit())
    if (this.isGone) return
    if (this.key) this.whenOnTop(() => this.isOnTop && close())
    else close()
  }

  /** Runs a clean-up at the unmount. The returned function runs it earlier. */
  hold = (release: () => void): (() => void) => {
    this.held.add(release)
    return () => {
      this.held.delete(release)
      release()
    }
  }

  /** Runs once, unless the component unmounts first. */
  after = (milliseconds: number, work: () => void): (() => void) => {
    const timer = setTimeout(work, milliseconds)
    return this.hold(() => clearTimeout(timer))
  }

  /** Runs as soon as no other screen covers this one, unless the component unmounts first. */
  whenOnTop = (work: () => void): void => {
    if (this.isOnTop) return work()
    const stop = this.navigation?.addListener('focus', () => {
      release()
      work()
    })
    const release = this.hold(() => stop?.())
  }

  /**
   * The newest answer wins: resolves to null when a later request of the same topic was made meanwhile, or
   * when the component has unmounted.
   */
  latest = <T>(request: Promise<T>, topic = ''): Promise<T | null> => {
    this.asked.delete(topic)
    return this.first(request, topic)
  }

  /**
   * For a tap that asks once more for what has not come: the requests before it still count. The first that succeeds
   * wins, and all others resolve to null.
   */
  first = async <T>(request: Promise<T>, topic = ''): Promise<T | null> => {
    const asked = this.asked.get(topic) ?? { open: 0 }
    this.asked.set(topic, asked)
    asked.open++
    let hasFailed = true
    try {
      const answer = await request
      hasFailed = isFailure(answer)
      const counts = this.asked.get(topic) === asked && !(hasFailed && asked.open > 1)
      return counts && !this.isGone ? answer : null
    } finally {
      asked.open--
      if (this.asked.get(topic) === asked && !(hasFailed && asked.open)) this.asked.delete(topic)
    }
  }

  /** Whether a request of the topic is under way. `latest` would drop its answer. */
  isAsking = (topic = ''): boolean => this.asked.has(topic)

  /** Runs the clean-ups, at the unmount. */
  end(): void {
    this.isGone = true
    for (const release of this.held) release()
    this.held.clear()
  }
}

export function useScreen(): Screen {
  const route = useContext(NavigationRouteContext)
  const navigation = useContext(NavigationContext)
  const [screen] = useState(() => new Screen(route?.key, route?.name, navigation))
  useLayoutEffect(() => {
    screen.isGone = false
    return () => screen.end()
  }, [screen])
  return screen
}
