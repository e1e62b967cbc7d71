import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { GoodsWaterfall } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { BaseScreen } from '../../../shell/BaseScreen'
import { estateApi } from '../../estateApi'

const renderGap = () => <View style={{ height: w1(14) }} />

/** The real-estate goods of one enterprise. */
export default class RealEstateGoodList extends BaseScreen<{ code: string }> {
  private load = (pageIndex: number) =>
    estateApi.eventStorePage({
      pageIndex,
      pageLimit: 20,
      storeCode: this.params.code,
      productTypeCode: 'estate',
    })

  renderContentView() {
    return (
      <Page title="商品列表" back={this.getBackView()} scroll={false}>
        <GoodsWaterfall fetchPage={this.load} renderHeader={renderGap} footer="button" shares />
      </Page>
    )
  }
}
