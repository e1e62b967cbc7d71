import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { homeEventApi } from '../../home/homeEventApi'
import { GoodsWaterfall } from './GoodsWaterfall'

const eventFastSpecialPage = (pageIndex: number) =>
  homeEventApi.eventFastSpecialPageAsync({ pageIndex, pageLimit: 20 })

const renderGap = () => <View style={{ height: w1(14) }} />

/** The special offers of all enterprises. */
export default function SpecialOfferEventPage() {
  return (
    <Page title="特价商品" back scroll={false}>
      <GoodsWaterfall fetchPage={eventFastSpecialPage} renderHeader={renderGap} footer="button" evenRows />
    </Page>
  )
}
