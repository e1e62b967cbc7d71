import type { SourceRecord } from '../../../core/types/source'
import { OptionButtonView } from '../../row/OptionButtonView'
import { SourceRow } from '../../row/SourceRow'
import ProductSourceList from './ProductSourceList'
import type { WarehouseListSetup } from './WarehouseList'

/** Picks a source that only its enterprise sells, to offer it to agents. */
export default class SellToAgentSourceSelect extends ProductSourceList {
  protected setup: WarehouseListSetup = {
    sourceTypes: '["self_sell"]',
    statuses: '[1]',
    firstIndex: 0,
    hasCategories: false,
    failureText: '获取货源列表失败！',
  }

  protected renderRow(source: SourceRecord) {
    const onPressSelect = () =>
      this.openView('ProductUpdateSellToAgent', {
        skuArr: source.skus,
        productCode: source.code,
        go_back_key: this.props.route?.key,
      })
    return (
      <SourceRow
        data={source}
        onPress={onPressSelect}
        figure={`库存：${source.stock}`}
        buttons={<OptionButtonView status="选择该仓储" pas="main" optionHandle={onPressSelect} />}
      />
    )
  }
}
