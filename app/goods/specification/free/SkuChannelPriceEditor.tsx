import type { TypedSku } from '../../publish/rules/typedSku'
import { FreeSkuEditor } from './FreeSkuEditor'
import { channelSetup } from './freeSetups'

export interface ChannelEditorParams {
  /** Receives the SKUs as they were typed. */
  onPress?: (skuArr: TypedSku[]) => void
}

/** Builds SKUs with a channel price, a stock and a suggested retail price. */
export default class SkuChannelPriceEditor extends FreeSkuEditor<ChannelEditorParams> {
  protected setup = channelSetup
  protected limitTest = 'never' as const
  protected canRename = false

  protected handBack(skus: TypedSku[]) {
    this.params.onPress?.(skus)
  }
}
