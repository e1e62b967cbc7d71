import { View } from 'react-native'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { GoodsWaterfall } from '../../../pages/merchantDragonList/GoodsWaterfall'
import { estateApi } from '../../estateApi'

const renderGap = () => <View style={{ height: w1(14) }} />

/** The real-estate goods of one enterprise. */
export default function RealEstateGoodList({ code }: { code: string }) {
  const fetchPage = (pageIndex: number) =>
    estateApi.eventStorePage({ pageIndex, pageLimit: 20, storeCode: code, productTypeCode: 'estate' })
  return (
    <Page back title="商品列表" scroll={false}>
      <GoodsWaterfall fetchPage={fetchPage} renderHeader={renderGap} footer="button" shares />
    </Page>
  )
}
