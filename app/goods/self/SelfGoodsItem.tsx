import { d } from '../../core/state'
import type { Enterprise } from '../../core/types/enterprise'
import type { GoodsEvent } from '../../core/types/goods'
import { IN_REVIEW, ON_SHELF } from '../../core/types/source'
import { goodsCover } from '../../core/utils/goodsMedia'
import { priceRange } from '../../core/utils/priceNumberUtils'
import {
  changeShelf,
  copyGoods,
  deleteGoods,
  editOwnGoods,
  maySellOwnGoods,
  openGoodsPage,
} from '../goodsCommands'
import type { RowHost } from '../list/ManagedList'
import { GoodHeaderView } from '../row/GoodHeaderView'
import { GoodInfoView } from '../row/GoodInfoView'
import { GoodsRow } from '../row/GoodsRow'
import { OptionButtonView } from '../row/OptionButtonView'
import { KindTag, PlayTag } from '../row/RowTag'
import {
  canCopy,
  deadlineText,
  goodsNotes,
  goodsStateText,
  kindTag,
  shelfWord,
  sourceStateText,
} from '../row/rowFacts'

interface Props extends RowHost {
  data: GoodsEvent
  /** Drafts show no state over their picture. */
  isDraft?: boolean
  permissionData?: Partial<Enterprise> | null
}

/** Goods that an enterprise sells of its own source, with all that can be done to them. */
export function SelfGoodsItem({ data, isDraft, permissionData, menu, showLoading, reload }: Props) {
  const { title, product, status } = data
  const isEstate = product.typeCode === 'estate'
  const shelfLabel = `${shelfWord(status)}商品`

  const shelve = async () => {
    if (status !== ON_SHELF && !(await maySellOwnGoods())) return
    menu.close()
    showLoading()
    await changeShelf(data)
    reload()
  }
  const edit = () => {
    menu.close()
    return editOwnGoods(data)
  }
  const copy = async () => {
    if (await copyGoods(data, permissionData)) menu.close()
  }
  const remove = () => {
    menu.close()
    deleteGoods(data, showLoading, reload)
  }

  return (
    <GoodsRow
      onPress={() => openGoodsPage(data)}
      head={<GoodHeaderView product={product} estateNote="该类货源仅能在电脑后台编辑" />}
      notes={goodsNotes(data)}
      figure={`销售量：${data.totalNum ?? 0}`}
      buttons={
        <OptionButtonView status={isEstate ? shelfLabel : '编辑'} optionHandle={isEstate ? shelve : edit} />
      }
      menu={isEstate ? undefined : menu}
      menuEntries={[
        canCopy(data, d.user?.merchantType) && { label: '复制发布', onPress: copy },
        status !== IN_REVIEW && { label: shelfLabel, onPress: shelve },
        { label: '删除商品', isDanger: true, onPress: remove },
      ]}
    >
      <GoodInfoView
        image={goodsCover(data.fileJson)}
        {...(!isDraft && {
          strStatus: goodsStateText(status),
          productStrStatus: sourceStateText(product.status),
        })}
        title={title}
        stringPrice={priceRange(data.minPrice, data.maxPrice)}
        strEndTime={deadlineText(data.endTime)}
        tags={
          <>
            <KindTag text={kindTag(product.typeCode, data.addressType)} />
            <PlayTag text={data.typeCodeName} />
          </>
        }
      />
    </GoodsRow>
  )
}
