import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { SourceRecord } from '../../core/types/source'
import { OptionButtonView } from '../row/OptionButtonView'
import type { RowMenuState } from '../row/RowMenu'
import { stockText } from '../row/rowFacts'
import { closing, SourceRow, sourceMenuEntries } from '../row/SourceRow'
import { type CommandProgress, openOnSale } from '../sourceCommands'

interface Props {
  data: SourceRecord
  /** The enterprise of the source, when it is a delegated one. */
  permissionCode?: string
  menu: RowMenuState
  progress: CommandProgress
}

/** A source that is delivered by a freight template. */
export function FreightUsageItem({ data, permissionCode, menu, progress }: Props) {
  const openDetail = () =>
    data.sourceType === 'self_sell'
      ? toast('该商品无法查看相关货源详情')
      : openView('GroupGoodsDetail', { data, permissionCode })
  return (
    <SourceRow
      data={data}
      onPress={openDetail}
      figure={stockText(data)}
      buttons={
        <OptionButtonView
          status="查看关联在售"
          optionHandle={closing(menu, () => openOnSale(data, permissionCode))}
        />
      }
      menu={menu}
      menuEntries={sourceMenuEntries(data, '仓储', menu, progress)}
    />
  )
}
