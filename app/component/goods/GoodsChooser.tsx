import { StyleSheet } from 'react-native'
import { toast } from '../../core/toast'
import type { GoodsEvent } from '../../core/types/goods'
import { CYList } from '../../large_list/CYList'
import type { LoadPage } from '../../large_list/Pager'
import { w1 } from '../screenScale'
import { EmptyView } from '../states/EmptyView'
import { colors } from '../theme'
import { ChoosableGoods, TILE } from './ChoosableGoods'
import { toggleChosen } from './chosenGoods'

interface Props {
  /** Fetches a page. */
  loadPage: LoadPage<GoodsEvent>
  /** In the order in which they were chosen. */
  chosen: readonly GoodsEvent[]
  onChange: (chosen: GoodsEvent[]) => void
  most: number
  /** The toast when the user taps more than `most` goods. */
  tooManyText?: string
  /** Returns why these goods cannot be chosen, or "" if they can. */
  refusalOf?: (goods: GoodsEvent) => string
}

const drawEmpty = () => <EmptyView noticeString="努力加载完成，但列表空空如也" fontColor={colors.hint} />

/** Goods two to a row, of which the user chooses some. */
export function GoodsChooser({ loadPage, chosen, onChange, most, tooManyText, refusalOf }: Props) {
  const toggle = (goods: GoodsEvent) => {
    const refusal = !chosen.some(({ code }) => code === goods.code) && refusalOf?.(goods)
    if (refusal) return toast(refusal)
    const next = toggleChosen(chosen, goods, most)
    if (next) onChange(next)
    else toast(tooManyText ?? `您最多只能选择${most}个商品！`)
  }
  return (
    <CYList<GoodsEvent>
      type="waterfallList"
      loadPage={loadPage}
      initItemHeight={TILE.height + w1(15)}
      itemOfferLeft={w1(7)}
      contentStyle={styles.content}
      waterfallListRenderEmpty={drawEmpty}
      renderItem={goods => (
        <ChoosableGoods
          goods={goods}
          isChosen={chosen.some(({ code }) => code === goods.code)}
          onPress={toggle}
        />
      )}
    />
  )
}

const styles = StyleSheet.create({ content: { paddingVertical: 15 } })
