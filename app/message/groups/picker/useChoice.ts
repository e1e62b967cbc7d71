import { useCallback, useState } from 'react'
import { areAllChosen } from '../../../core/utils/lists'
import type { Candidate } from './candidates'
import type { Mark } from './PickMark'

/**
 * The ticked people of a list. `toggle` and `choose` are the same functions at every render, so that a tick draws
 * only its own row again.
 */
export function useChoice(entries: readonly Candidate[]) {
  const [ids, setIds] = useState<ReadonlySet<string>>(new Set())
  const choosable = entries.filter(({ isBlocked }) => !isBlocked)
  const chosen = choosable.filter(({ id }) => ids.has(id))
  const isAllChosen = areAllChosen(choosable, ({ id }) => ids.has(id))

  /** Chooses exactly these people. */
  const choose = useCallback(
    (people: readonly Candidate[]) => setIds(new Set(people.map(({ id }) => id))),
    [],
  )

  const toggle = useCallback(({ id, isBlocked }: Candidate) => {
    if (isBlocked) return
    setIds(now => {
      const next = new Set(now)
      if (!next.delete(id)) next.add(id)
      return next
    })
  }, [])

  const markOf = ({ id, isBlocked }: Candidate): Mark => {
    if (isBlocked) return 'blocked'
    return ids.has(id) ? 'on' : 'off'
  }

  return {
    chosen,
    isAllChosen,
    choose,
    toggle,
    toggleAll: () => choose(isAllChosen ? [] : choosable),
    markOf,
  }
}
