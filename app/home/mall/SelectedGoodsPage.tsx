import { createRef } from 'react'
import { CategoryChipBar } from '../../component/tabs/CategoryChipBar'
import type { CategoryCode } from '../../core/types/category'
import { BaseScreen } from '../../shell/BaseScreen'
import { PlazaAdvertSwiper } from '../adverts/PlazaAdvertSwiper'
import { CartBadgeButton } from '../cart/CartBadgeButton'
import type { HandOver } from '../feeds/goodsQuery'
import { IndustryShortcuts } from '../IndustryShortcuts'
import { MallHeading, MallList, mallPage } from './MallList'

const KINDS = [
  { code: null, name: '全部商品' },
  { code: 'service', name: '到店商品' },
  { code: 'logistics', name: '物流商品' },
]

/** Goods of all enterprises under adverts and industries, by how they are handed over. */
export default class SelectedGoodsPage extends BaseScreen<object, { productTypeCode?: HandOver }> {
  state: { productTypeCode?: HandOver } = {}
  private list = createRef<MallList>()

  dwSortType = (kind: CategoryCode) =>
    this.setState({ productTypeCode: (kind as HandOver | null) ?? undefined }, () =>
      this.list.current?.reload(),
    )

  private load = (pageIndex: number) => mallPage(pageIndex, this.state.productTypeCode)

  renderContentView() {
    return (
      <>
        <MallList ref={this.list} title="甄选商品" fetchPage={this.load}>
          <IndustryShortcuts />
          <PlazaAdvertSwiper />
          <MallHeading>精选好货</MallHeading>
          <CategoryChipBar
            data={KINDS}
            categoryCode={this.state.productTypeCode ?? null}
            changeEventType={this.dwSortType}
          />
        </MallList>
        <CartBadgeButton />
      </>
    )
  }
}
