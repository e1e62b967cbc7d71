import { useModel } from '../../core/hooks/Model'
import type { GoodsEvent } from '../../core/types/goods'
import type { SkuSelection } from '../../core/types/sku'
import { checkIsShowEnter } from '../../core/utils/enterpriseLabels'
import { submitCheckDetail } from '../purchaseCheck'
import type { ProductPage } from './ProductPage'
import { PurchaseBar } from './PurchaseBar'
import { SaleStrip } from './SaleStrip'

interface Props {
  page: ProductPage
  event: GoodsEvent
  selection: SkuSelection
}

/** The ways on from a product page: to its seller, to the favourites, into the cart, to the order. */
export function ProductBottomBar({ page, event, selection }: Props) {
  const [{ isCollected }] = useModel(page)
  return (
    <PurchaseBar
      onPress={page.press}
      hasHome={checkIsShowEnter(event.merchant)}
      isCollection={isCollected ?? event.isFavorites === 1}
      isPale={submitCheckDetail(event, selection) !== ''}
    >
      <SaleStrip data={event} />
    </PurchaseBar>
  )
}
