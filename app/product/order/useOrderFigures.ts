import { useSelector } from 'react-redux'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { type OrderFigures, orderFigures } from './figures'
import type { OrderQuotes } from './OrderQuotes'

const isSame = (old: OrderFigures | null, figures: OrderFigures | null): boolean =>
  JSON.stringify(old) === JSON.stringify(figures)

/** The amounts of an order that is being prepared, drawn again when one of them changes. */
export const useOrderFigures = (event: GoodsEvent, { key }: OrderQuotes): OrderFigures | null =>
  useSelector((state: State) => orderFigures(state, event, key), isSame)
