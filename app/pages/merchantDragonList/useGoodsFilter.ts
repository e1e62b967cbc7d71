import { useState } from 'react'
import type { Chip } from '../../component/tabs/TagChips'
import { useFields } from '../../core/hooks/useFields'
import { useLatest } from '../../core/hooks/useLatest'
import { type HandOver, toggled } from '../../home/feeds/goodsQuery'

export interface GoodsFilter {
  /** The position of the chosen chip. */
  selected: number
  kind?: HandOver
  isNewestFirst?: boolean
  /** The text that was searched for. */
  keyword: string
}

interface Start {
  chips?: Chip[]
  selected?: number
  search?: string
}

/**
 * What a list of goods is narrowed by: a row of chips, a kind and a search field. Give `filter` to the
 * `GoodsWaterfall` as its `query`: each choice makes a new one.
 */
export function useGoodsFilter(getStart: () => Start = () => ({})) {
  const [{ chips: known = [], selected = 0, search = '' }] = useState(getStart)
  const [chips, keepChips] = useState(known)
  const [filter, change] = useFields<GoodsFilter>({ selected, keyword: search })
  const latestChips = useLatest(chips)
  const [text, setText] = useState(search)
  const latestText = useLatest(text)

  /** Shows chips that have loaded, and may select one of them. What the user types meanwhile is not searched for. */
  const setChips = (loaded: Chip[], wanted = 0) => {
    keepChips(loaded)
    if (wanted > 0) change({ selected: wanted })
  }

  const changeText = (typed: string) => {
    setText(typed)
    if (!typed && filter.keyword) change({ keyword: '' })
  }

  /** What has been typed counts with every choice, also before it was searched for. */
  const choose = (choice: Partial<GoodsFilter>) => change({ keyword: latestText.current.trim(), ...choice })

  const select = (place: number) => choose({ selected: place })

  /** Selects the chip of a category, or else the first one, which stands for all. Works after an `await`, too. */
  const selectCode = (wanted: Chip['code']) => {
    const place = latestChips.current.findIndex(({ code }) => code === wanted)
    select(Math.max(0, place))
  }

  return {
    chips,
    setChips,
    filter,
    select,
    selectCode,
    toggleKind: (kind: HandOver) => choose({ kind: toggled(filter.kind, kind) }),
    toggleNewest: () => choose({ isNewestFirst: !filter.isNewestFirst }),
    /** The props of the `SearchBox`. */
    searchBox: { text, onChange: changeText, onSearch: () => choose({}) },
  }
}
