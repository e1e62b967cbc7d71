import { Page } from '../../../component/layout/Page'
import { goodsCalls } from '../../../core/calls/goods'
import { useListen } from '../../../core/hooks/lifetime'
import { service } from '../../../core/service'
import { PagedRows, usePages } from '../../list/PagedRows'
import { SupplyGoodsItem } from '../sources/SupplyGoodsItem'

const { productPage } = service(goodsCalls)

interface Props {
  /** JSON text of the query. */
  statuses: string
  reloadOn?: 'ProductSource'
}

/** A plain list of sources. */
export function SourceRows({ statuses, reloadOn }: Props) {
  const pages = usePages(pageIndex => productPage({ pageIndex, pageLimit: 10, statuses }), { firstIndex: 0 })
  useListen(reloadOn, () => pages.pager.refresh())
  return (
    <Page scroll={false}>
      <PagedRows {...pages} renderItem={source => <SupplyGoodsItem data={source} />} />
    </Page>
  )
}
