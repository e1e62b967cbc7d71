import { Page } from '../../../../component/layout/Page'
import { useFields } from '../../../../core/hooks/useFields'
import type { Tag } from '../../../../core/types/basics'
import type { MerchantOrder } from '../../../../core/types/directory'
import { MerchantList } from '../../MerchantList'
import { merchantPages } from '../../merchantPages'
import { directoryApi } from '../directoryApi'
import { RegionFilter } from '../region/RegionFilter'
import { type Region, regionParams, WHOLE_COUNTRY } from '../region/regions'
import { SubTagBar } from './SubTagBar'

interface Query {
  region: Region
  orderBy: MerchantOrder
  subCode?: string
}

/** The enterprises of one category. */
export default function MerchantTagList({ tag }: { tag?: Tag }) {
  const [query, change] = useFields<Query>({ region: WHOLE_COUNTRY, orderBy: 'distance' })

  const pagesOf = ({ region, orderBy, subCode }: Query) => {
    const filters = { ...regionParams(region), orderBy, tagCode: subCode ?? tag?.code }
    return merchantPages(({ skip, limit }) => directoryApi.merchantList({ ...filters, skip, limit }), {
      limit: 10,
    })
  }

  return (
    <Page back title={tag?.name} scroll={false}>
      <SubTagBar tags={tag?.subs} selectedCode={query.subCode} onSelect={subCode => change({ subCode })} />
      <RegionFilter
        region={query.region}
        orderBy={query.orderBy}
        onRegion={region => change({ region })}
        onOrder={orderBy => change({ orderBy })}
      >
        <MerchantList query={query} pagesOf={pagesOf} />
      </RegionFilter>
    </Page>
  )
}
