import { Page } from '../../../component/layout/Page'
import { goodsCalls } from '../../../core/calls/goods'
import { service } from '../../../core/service'
import { BaseScreen } from '../../../shell/BaseScreen'
import { PagedRows, pagerOf } from '../../list/PagedRows'
import { SupplyGoodsItem } from '../sources/SupplyGoodsItem'

const { productPage } = service(goodsCalls)

/** A plain list of the sources on the shelf. */
export default class SourceSampleList extends BaseScreen {
  protected statuses = '[1]'
  protected pager = pagerOf(
    pageIndex => productPage({ pageIndex, pageLimit: 10, statuses: this.statuses }),
    () => this.forceUpdate(),
    0,
  )

  componentDidMount() {
    this.pager.refresh()
    this.listen('ProductSource', () => this.pager.refresh())
  }

  renderContentView() {
    return (
      <Page scroll={false}>
        <PagedRows pager={this.pager} renderItem={source => <SupplyGoodsItem data={source} />} />
      </Page>
    )
  }
}
