import { route } from '../../core/routing/route'
import type { DiscountEditorParams, DiscountSku } from '../specification/fixed/discountSkus'
import type { OfferEditorParams } from '../specification/fixed/offerSkus'
import type { PublishedEditorParams } from '../specification/fixed/publishedSkus'
import type { SourceEditorParams } from '../specification/fixed/sourceSkus'
import type { PhysicalEditorParams, VirtualEditorParams } from '../specification/free/freeSetups'
import type { SpecificationData } from '../specification/matrix'
import type { PublishParams } from './create/usePublishing'
import type { ActivityEditParams } from './edit/ActivityEdit'
import type { PlayChooserParams } from './play/playTypes'
import type { SentSku, TypedSku } from './rules/typedSku'

export const addGoodRoutes = {
  ActivityAndProductNew: route<PublishParams>(() => import('./create/ActivityAndProductNew')),
  ActivityAndProductNewVirtual: route<PublishParams>(() => import('./create/ActivityAndProductNewVirtual')),
  ActivityEdit: route<ActivityEditParams>(() => import('./edit/ActivityEdit')),
  ActivityEditSpecification: route<PublishedEditorParams, TypedSku[]>(
    () => import('../specification/fixed/ActivityEditSpecification'),
  ),
  AgentPriceChangeList: route(() => import('./priceChanges/AgentPriceChangeList')),
  EventType: route<PlayChooserParams>(() => import('./play/EventType')),
  ProductActivityNewSpecification: route<OfferEditorParams, SentSku[]>(
    () => import('../specification/fixed/ProductActivityNewSpecification'),
  ),
  ProductEditSpecification: route<SourceEditorParams, SentSku[]>(
    () => import('../specification/fixed/ProductEditSpecification'),
  ),
  ProductEditSpecificationVirtual: route<SourceEditorParams, SentSku[]>(
    () => import('../specification/fixed/ProductEditSpecification'),
  ),
  ProductNewSpecification: route<PhysicalEditorParams, SpecificationData>(
    () => import('../specification/free/ProductNewSpecification'),
  ),
  ProductNewSpecificationVirtual: route<VirtualEditorParams, SpecificationData>(
    () => import('../specification/free/ProductNewSpecificationVirtual'),
  ),

  // Nothing in the client opens these routes.
  ActivityTypeAndProductTypeSelect: route<PlayChooserParams>(
    () => import('./play/ActivityTypeAndProductTypeSelect'),
  ),
  AddGood: route<PublishParams>(() => import('./create/AddGood')),
  SkuChannelPriceEditor: route<object, TypedSku[]>(
    () => import('../specification/free/SkuChannelPriceEditor'),
  ),
  SkuDiscountPriceEditor: route<DiscountEditorParams, DiscountSku[]>(
    () => import('../specification/fixed/SkuDiscountPriceEditor'),
  ),
}
