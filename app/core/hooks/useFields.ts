import { useState } from 'react'

/** State of several fields, such as a form's. `change` takes the fields that get another value. */
export const useFields = <S extends object>(start: S | (() => S)): [S, (change: Partial<S>) => void] => {
  const [fields, setFields] = useState(start)
  return [fields, change => setFields(now => ({ ...now, ...change }))]
}
