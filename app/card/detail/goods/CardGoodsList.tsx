import type { ReactElement } from 'react'
import { View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import { CategoryChipBar } from '../../../component/tabs/CategoryChipBar'
import { colors } from '../../../component/theme'
import type { Category, CategoryCode } from '../../../core/types/category'
import type { GoodsEvent } from '../../../core/types/goods'
import { EmptyArea } from '../../../large_list/EmptyArea'
import { LongList } from '../../../large_list/LongList'
import { MoreLink } from '../../../large_list/MoreLink'
import { isOwnCard, isRecruiterOf } from '../cardDetailHelpers'
import { CardGoodsRow, CardGoodsTile, ROW_HEIGHT } from './CardGoodsItems'
import { type CardGoods, openAllTypes, withAllGoods } from './cardGoods'
import { itemHeight } from './commissions'

const gridColor = '#031637'

interface Props {
  goods: CardGoods
  /** Two columns of tiles, in place of rows. */
  tiles?: boolean
  header?: ReactElement
  scrolls?: boolean
  /** Loads what the header shows, when the user pulls the list down. */
  onRefresh?: () => void
  onOpen?: () => void
  onPressShare?: (goods: GoodsEvent) => void
}

export function CardGoodsList({
  goods,
  tiles = false,
  header,
  scrolls,
  onRefresh,
  onOpen,
  onPressShare,
}: Props) {
  const { card, paging, more } = goods
  const refresh = () => {
    onRefresh?.()
    goods.refresh()
  }
  const heightOf = (data: GoodsEvent) =>
    tiles ? itemHeight(data, card.role, isOwnCard(card) || isRecruiterOf(card)) : ROW_HEIGHT
  const item = { card, onPress: onOpen, onPressShare }
  const shape = tiles ? { columns: 2, sides: w1(10) } : {}
  return (
    <LongList
      {...shape}
      items={paging.items}
      heightOf={heightOf}
      renderItem={data =>
        tiles ? (
          <CardGoodsTile {...item} data={data} height={heightOf(data)} />
        ) : (
          <CardGoodsRow {...item} data={data} />
        )
      }
      header={header}
      scrollEnabled={scrolls}
      refreshing={paging.answered && paging.running === 'first'}
      onRefresh={refresh}
      onEndNear={more}
      empty={
        <EmptyArea
          {...shape}
          paging={paging}
          onRetry={refresh}
          renderEmpty={() => <EmptyView noticeString="努力加载完成，但列表空空如也" height={w1(260)} />}
        />
      }
      footer={
        <View style={{ minHeight: w1(20), alignItems: 'center' }}>
          <MoreLink paging={paging} labelStyle={{ color: colors.hint }} onMore={more} />
        </View>
      }
    />
  )
}

interface CategoryProps {
  merchantCode: string
  typeList: Category[]
  categoryCode: CategoryCode
  changeEventType: (code: CategoryCode) => void
}

/** The categories of an enterprise's goods, of which one can be chosen. */
export function CategoryStrip({ merchantCode, typeList, categoryCode, changeEventType }: CategoryProps) {
  if (!typeList.length) return null
  return (
    <CategoryChipBar
      solid
      data={withAllGoods(typeList)}
      categoryCode={categoryCode}
      changeEventType={changeEventType}
      onShowAll={() => openAllTypes(merchantCode, changeEventType)}
    />
  )
}

/** The goods as tiles on a dark ground. */
export function CardGoodsGrid(list: Props) {
  if (!list.goods.paging.items.length) return null
  return (
    <View style={{ flex: 1, paddingTop: w1(15), backgroundColor: gridColor }}>
      <CardGoodsList {...list} tiles />
    </View>
  )
}
