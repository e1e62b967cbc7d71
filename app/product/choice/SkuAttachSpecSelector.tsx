import { useSelector } from 'react-redux'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { selectionIn } from '../productState'
import type { SpecTap } from '../skuSelection'
import { SpecRow } from './SpecRow'

const chosenColor = '#E0EFFF'

interface Props {
  data?: GoodsEvent | null
  onAttachedTap: (tap: SpecTap) => void
}

/** The choices that change neither stock nor price. */
export function SkuAttachSpecSelector({ data, onAttachedTap }: Props) {
  const chosen = useSelector((state: State) => selectionIn(state, data)?.otherSelectMap)
  if (!chosen) return null
  return (data?.product.attachSpecList ?? []).map(
    ({ text, values }, mIndex) =>
      text && (
        <SpecRow
          key={text}
          name={text}
          values={values}
          isChosen={place => chosen[text]?.value === values[place]}
          chosenColor={chosenColor}
          onChoose={sIndex => onAttachedTap({ mIndex, sIndex })}
        />
      ),
  )
}
