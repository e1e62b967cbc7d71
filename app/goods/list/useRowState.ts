import { useState } from 'react'
import type { Paging } from '../../large_list/paging'

/** State that starts over whenever the rows of a list change: which are ticked, whose menu is open. */
export const useRowState = <S>(paging: Paging<unknown>, start: S): [S, (state: S) => void] => {
  const [held, setHeld] = useState({ paging, state: start })
  return [held.paging === paging ? held.state : start, state => setHeld({ paging, state })]
}
