import { colors } from '../../component/theme'
import { open } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { SourceRecord } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { GoodHeaderView } from '../row/GoodHeaderView'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import type { RowMenuState } from '../row/RowMenu'
import { RowTag } from '../row/RowTag'
import { factoryPrice, shelfWord, sourceStateText } from '../row/rowFacts'
import { type CommandProgress, changeSourceShelf, deleteSource, editStoredSource } from '../sourceCommands'

interface Props {
  data: SourceRecord
  /** The enterprise of the source, when it is a delegated one. */
  permissionCode?: string
  menu: RowMenuState
  progress: CommandProgress
}

/** A source that is delivered by a freight template. */
export function FreightUsageItem({ data, permissionCode, menu, progress }: Props) {
  const isSelfSold = data.sourceType === 'self_sell'
  const closing = (action: () => void) => () => {
    menu.close()
    action()
  }
  const openDetail = () =>
    isSelfSold ? toast('该商品无法查看相关货源详情') : open('GroupGoodsDetail', { data, permissionCode })
  const openOnSale = () => open('MerchantsChannelRelevantOnSale', { data: { ...data, permissionCode } })
  return (
    <GoodsRow
      label={data.name}
      onPress={openDetail}
      head={<GoodHeaderView product={data} />}
      figure={`库存：${data.stock}`}
      buttons={<OptionButtonView status="查看关联在售" optionHandle={closing(openOnSale)} />}
      menu={menu}
      menuEntries={[
        { label: '编辑仓储', onPress: closing(() => editStoredSource(data)) },
        { label: `${shelfWord(data.status)}仓储`, onPress: closing(() => changeSourceShelf(data, progress)) },
        { label: '删除仓储', isDanger: true, onPress: closing(() => deleteSource(data, progress)) },
      ]}
    >
      <GoodInfoView
        image={goodsCover(data.fileJson)}
        productStrStatus={sourceStateText(data.status)}
        title={data.name}
        description={data.description}
        stringPrice={factoryPrice(data)}
        tags={
          isSelfSold ? (
            <RowTag text="自卖" color={colors.muted} />
          ) : (
            <RowTag text="可代理" color={colors.main} />
          )
        }
      />
    </GoodsRow>
  )
}
