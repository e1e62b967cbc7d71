import { useState } from 'react'
import type { PageState } from '../../../component/states/multiStateConfig'
import { useChange, useMount } from '../../../core/hooks/lifetime'
import { useScreen } from '../../../core/hooks/useScreen'
import { asCandidates, type Candidate, type Choosable } from './candidates'
import { useChoice } from './useChoice'

/**
 * The people of a picker, and the choice among them. `load` answers null when they cannot be had; it runs again
 * when the query changes.
 */
export function useCandidates(load: () => Promise<readonly Choosable[] | null>, query?: unknown) {
  const { latest } = useScreen()
  const [status, setStatus] = useState<PageState>('init')
  const [entries, setEntries] = useState<Candidate[]>([])
  const choice = useChoice(entries)

  const reload = async () => {
    setStatus(entries.length ? 'loading' : 'init')
    const answer = await latest(load().then(records => ({ records })))
    if (!answer) return
    setStatus(answer.records ? 'content' : 'error')
    setEntries(asCandidates(answer.records ?? []))
    choice.choose([])
  }
  useMount(reload)
  useChange(query, reload)

  const drop = ({ id }: Candidate) => {
    setEntries(now => now.filter(entry => entry.id !== id))
    choice.choose([])
  }

  return { status, entries, reload, drop, ...choice }
}
