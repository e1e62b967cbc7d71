import { Page } from '../../../component/layout/Page'
import type { SourceRecord } from '../../../core/types/source'
import { WarehouseItem } from './WarehouseItem'
import { WarehouseList, type WarehouseListSetup } from './WarehouseList'

/** Picks a source on the shelf, to publish it as the enterprise's own goods. */
export default class ProductSourceList extends WarehouseList {
  protected setup: WarehouseListSetup = {
    sourceTypes: '["self_sell","agent"]',
    statuses: '[1]',
    firstIndex: 0,
    hasCategories: true,
    failureText: '获取仓储列表失败！',
  }

  protected renderRow(source: SourceRecord) {
    return <WarehouseItem {...this.params} data={source} go_back_key={this.props.route?.key} />
  }

  renderContentView() {
    return (
      <Page title="仓储列表" back={this.getBackView()} scroll={false}>
        {this.renderList()}
      </Page>
    )
  }
}
