import { useRef } from 'react'
import { View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { homeEventApi } from '../../home/homeEventApi'
import { GoodsWaterfall } from './GoodsWaterfall'

const renderGap = () => <View style={{ height: w1(14) }} />

/** The special offers of all enterprises. */
export default function SpecialOfferEventPage() {
  /** The platform decides how long its pages are. */
  const pageLimit = useRef(20)

  const eventFastSpecialPage = async (pageIndex: number, isFirst: boolean) => {
    const answer = await homeEventApi.eventFastSpecialPageAsync({
      pageIndex: isFirst ? 0 : pageIndex,
      pageLimit: pageLimit.current,
    })
    pageLimit.current = answer.data?.limit || pageLimit.current
    return answer
  }

  return (
    <Page title="特价商品" back scroll={false}>
      <GoodsWaterfall fetchPage={eventFastSpecialPage} renderHeader={renderGap} footer="button" evenRows />
    </Page>
  )
}
