import { openView } from '../../../core/routing/open'
import { save } from '../../../core/state'
import { toast } from '../../../core/toast'
import { ON_SHELF, type SourceRecord } from '../../../core/types/source'
import { isManagedInApp } from '../../agency/agencyCommands'
import type { OfferParams } from './offerValues'

/**
 * Leads through the choice of a play type to the form that makes goods of an own source. With `sendSourGoodType`
 * it comes from the list of sources: published play types are left out, and the goods take the source's deadline.
 */
export const publishOwnSource = (
  source: SourceRecord,
  { go_back_key, ...form }: Pick<OfferParams, 'merchantData' | 'sendSourGoodType' | 'go_back_key'>,
): void => {
  if (!isManagedInApp(source)) return
  if (source.status !== ON_SHELF) return toast('请先上架再发布商品')
  const { code, storeCode, name: title, description } = source
  openView('ActivityTypeSelect', {
    go_back_key,
    ...(form.sendSourGoodType && { data: { code }, storeCode, sendSourGoodType: '货源自卖' }),
    onChosen: (activityType, key) => {
      if (form.sendSourGoodType) save('ableEditeEndTime', false)
      openView('ProductActivityNew', {
        ...form,
        activityType,
        productData: source,
        title,
        description,
        go_back_key: key,
      })
    },
  })
}
