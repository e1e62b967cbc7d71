import { useCallback, useSyncExternalStore } from 'react'
import { d, type Field, watchField } from '../state'
import type { User } from '../types/user'

/** A field of `d`. The component is drawn again when the field gets another value. */
export const useData = <K extends Field>(field: K): (typeof d)[K] =>
  useSyncExternalStore(
    useCallback(listener => watchField(field, listener), [field]),
    () => d[field],
  )

/** The signed-in user, null for a guest. */
export const useUser = (): User | null => useData('user')
