import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type { Enterprise } from '../../core/types/enterprise'
import { StoreLine } from '../row/StoreLine'

/** A `StoreLine` that opens the brand's home. */
export function BrandLine({ store }: { store: Enterprise }) {
  const openHome = () =>
    openView('GuideRealEstate', { userId: d.user?.id, code: store.code, tagCode: store.tagCode })
  return <StoreLine store={store} onPress={openHome} />
}
