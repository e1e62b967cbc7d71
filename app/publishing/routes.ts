import { route } from '../shell/route'
import type { ActivityEditParams } from './edit/ActivityEdit'
import type { PlayChooserParams } from './play/EventType'
import type { PublishParams } from './publish/PublishForm'
import type { DiscountEditorParams } from './sku/fixed/discountSkus'
import type { OfferEditorParams } from './sku/fixed/offerSkus'
import type { PublishedEditorParams } from './sku/fixed/publishedSkus'
import type { SourceEditorParams } from './sku/fixed/sourceSkus'
import type { PhysicalEditorParams, VirtualEditorParams } from './sku/free/freeSetups'
import type { ChannelEditorParams } from './sku/free/SkuChannelPriceEditor'

export const addGoodRoutes = {
  ActivityAndProductNew: route<PublishParams>(() => import('./publish/ActivityAndProductNew')),
  ActivityAndProductNewVirtual: route<PublishParams>(() => import('./publish/ActivityAndProductNewVirtual')),
  ActivityEdit: route<ActivityEditParams>(() => import('./edit/ActivityEdit')),
  ActivityEditSpecification: route<PublishedEditorParams>(
    () => import('./sku/fixed/ActivityEditSpecification'),
  ),
  ActivityTypeAndProductTypeSelect: route<PlayChooserParams>(
    () => import('./play/ActivityTypeAndProductTypeSelect'),
  ),
  AddGood: route<PublishParams>(() => import('./publish/AddGood')),
  AgentPriceChangeList: route(() => import('./priceChanges/AgentPriceChangeList')),
  EventType: route<PlayChooserParams>(() => import('./play/EventType')),
  ProductActivityNewSpecification: route<OfferEditorParams>(
    () => import('./sku/fixed/ProductActivityNewSpecification'),
  ),
  ProductEditSpecification: route<SourceEditorParams>(() => import('./sku/fixed/ProductEditSpecification')),
  ProductEditSpecificationVirtual: route<SourceEditorParams>(
    () => import('./sku/fixed/ProductEditSpecification'),
  ),
  ProductNewSpecification: route<PhysicalEditorParams>(() => import('./sku/free/ProductNewSpecification')),
  ProductNewSpecificationVirtual: route<VirtualEditorParams>(
    () => import('./sku/free/ProductNewSpecificationVirtual'),
  ),
  SkuChannelPriceEditor: route<ChannelEditorParams>(() => import('./sku/free/SkuChannelPriceEditor')),
  SkuDiscountPriceEditor: route<DiscountEditorParams>(() => import('./sku/fixed/SkuDiscountPriceEditor')),
}
