import { Page } from '../../../../component/layout/Page'
import type { Tag } from '../../../../core/types/basics'
import type { MerchantOrder } from '../../../../core/types/directory'
import { BaseScreen } from '../../../../shell/BaseScreen'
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
export default class MerchantTagList extends BaseScreen<{ tag?: Tag }, { query: Query }> {
  state = { query: { region: WHOLE_COUNTRY, orderBy: 'distance' } as Query }

  private change = (part: Partial<Query>) => this.setState({ query: { ...this.state.query, ...part } })

  private pagesOf = ({ region, orderBy, subCode }: Query) => {
    const filters = { ...regionParams(region), orderBy, tagCode: subCode ?? this.params.tag?.code }
    return merchantPages(({ skip, limit }) => directoryApi.merchantList({ ...filters, skip, limit }), {
      limit: 10,
    })
  }

  renderContentView() {
    const { tag } = this.params
    const { query } = this.state
    return (
      <Page title={tag?.name} back={this.getBackView()} scroll={false}>
        <SubTagBar
          tags={tag?.subs}
          selectedCode={query.subCode}
          tagOnPress={subCode => this.change({ subCode })}
        />
        <RegionFilter
          region={query.region}
          orderBy={query.orderBy}
          onRegion={region => this.change({ region })}
          onOrder={orderBy => this.change({ orderBy })}
        >
          <MerchantList query={query} pagesOf={this.pagesOf} />
        </RegionFilter>
      </Page>
    )
  }
}
