import { Page } from '../../../component/layout/Page'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import type { SourceRecord } from '../../../core/types/source'
import { OptionButtonView } from '../../row/OptionButtonView'
import { stockText } from '../../row/rowFacts'
import { SourceRow } from '../../row/SourceRow'
import { useWarehouse } from './useWarehouse'
import { WarehouseRows } from './WarehouseRows'

/** Picks a source that only its enterprise sells, to offer it to agents. */
export default function SellToAgentSourceSelect() {
  const { key } = useScreen()
  const warehouse = useWarehouse(
    {},
    {
      sourceTypes: '["self_sell"]',
      statuses: '[1]',
      firstIndex: 0,
      hasCategories: false,
      failureText: '获取货源列表失败！',
    },
  )

  const renderRow = (source: SourceRecord) => {
    const choose = () =>
      openView('ProductUpdateSellToAgent', {
        skuArr: source.skus,
        productCode: source.code,
        go_back_key: key,
      })
    return (
      <SourceRow
        data={source}
        onPress={choose}
        figure={stockText(source)}
        buttons={<OptionButtonView status="选择该仓储" pas="main" optionHandle={choose} />}
      />
    )
  }
  return (
    <Page title="仓储列表" back scroll={false}>
      <WarehouseRows warehouse={warehouse} renderItem={renderRow} />
    </Page>
  )
}
