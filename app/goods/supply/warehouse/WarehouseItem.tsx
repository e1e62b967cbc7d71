import { openView } from '../../../core/routing/open'
import { d } from '../../../core/state'
import type { SourceRecord } from '../../../core/types/source'
import { actingRecord } from '../../acting'
import { OptionButtonView } from '../../row/OptionButtonView'
import type { RowMenuState } from '../../row/RowMenu'
import { stockText } from '../../row/rowFacts'
import { closing, SourceRow, sourceMenuEntries } from '../../row/SourceRow'
import { type CommandProgress, openOnSale } from '../../sourceCommands'
import { publishOwnSource } from '../offer/publishOwnSource'
import type { WarehouseParams } from './useWarehouse'

interface Props extends WarehouseParams {
  data: SourceRecord
  /** The list that manages the source. Without it the row offers to pick the source. */
  host?: CommandProgress & { menu: RowMenuState }
  /** The screen that closes once the source has been published. */
  go_back_key?: string
}

/** A source of the warehouse. */
export function WarehouseItem({ data, host, merchantData, permissionCode, go_back_key }: Props) {
  const menu = host?.menu
  const button = (label: string, action: () => void, pas?: 'main') => (
    <OptionButtonView status={label} pas={pas} optionHandle={closing(menu, action)} />
  )
  const publish = () =>
    publishOwnSource(data, { merchantData: merchantData ?? actingRecord({ permissionCode }), go_back_key })
  const openDetail = () => openView('GroupGoodsDetail', { data, productCode: data.code, permissionCode })
  if (!host)
    return (
      <SourceRow
        data={data}
        onPress={openDetail}
        figure={stockText(data)}
        buttons={
          <>
            {button('查看详情', openDetail)}
            {button('选择该仓储', publish, 'main')}
          </>
        }
      />
    )

  const canOffer = (merchantData ?? d.user)?.channel === 1 && data.sourceType === 'self_sell'
  const offer = () => openView('ProductUpdateSellToAgent', { skuArr: data.skus, productCode: data.code })
  const showOnSale = closing(menu, () => openOnSale(data, permissionCode))
  const isCrowded = canOffer && !permissionCode
  return (
    <SourceRow
      data={data}
      onPress={openDetail}
      figure={isCrowded ? '' : stockText(data)}
      buttons={
        <>
          {canOffer && button('发到企业货源广场', offer)}
          {!isCrowded && button('查看关联在售', showOnSale)}
          {!permissionCode && button('发布自卖商品', publish, 'main')}
        </>
      }
      menu={menu}
      menuEntries={[
        isCrowded && { label: '查看关联在售', onPress: showOnSale },
        ...sourceMenuEntries(data, '仓储', menu, host),
      ]}
    />
  )
}
