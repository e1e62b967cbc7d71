import { useSelector } from 'react-redux'
import { colors } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { selectionIn, specsIn } from '../productState'
import type { SpecTap } from '../skuSelection'
import { SpecRow } from './SpecRow'

interface Props {
  data?: GoodsEvent | null
  onSpecTap: (tap: SpecTap) => void
}

/** The specifications whose values together name a SKU. */
export function SkuSpecSelector({ data, onSpecTap }: Props) {
  const specs = useSelector((state: State) => specsIn(state, data))
  const selection = useSelector((state: State) => selectionIn(state, data))
  if (!specs || !selection) return null
  return specs.map(({ name, productSpecs }, mIndex) => (
    <SpecRow
      key={name}
      name={name}
      values={productSpecs.map(({ value }) => value)}
      isChosen={place => selection.selectMap.some(choice => choice?.code === productSpecs[place].code)}
      chosenColor={colors.mainSoft}
      onChoose={sIndex => onSpecTap({ mIndex, sIndex })}
    />
  ))
}
