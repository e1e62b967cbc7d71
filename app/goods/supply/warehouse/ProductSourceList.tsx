import { Page } from '../../../component/layout/Page'
import { useScreen } from '../../../core/hooks/useScreen'
import { useWarehouse, type WarehouseParams } from './useWarehouse'
import { WarehouseItem } from './WarehouseItem'
import { WarehouseRows } from './WarehouseRows'

/** Picks a source on the shelf, to publish it as the enterprise's own goods. */
export default function ProductSourceList(params: WarehouseParams) {
  const { key } = useScreen()
  const warehouse = useWarehouse(params, {
    sourceTypes: '["self_sell","agent"]',
    statuses: '[1]',
    firstIndex: 0,
    hasCategories: true,
    failureText: '获取仓储列表失败！',
  })
  return (
    <Page title="仓储列表" back scroll={false}>
      <WarehouseRows
        warehouse={warehouse}
        renderItem={source => <WarehouseItem {...params} data={source} go_back_key={key} />}
      />
    </Page>
  )
}
