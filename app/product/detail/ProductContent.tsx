import { type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { writeOffText } from '../order/orderNotice'
import { selectionIn } from '../productState'
import { bUserInputAddress } from '../purchaseCheck'
import { chosenText, commissions } from '../skuSelection'
import { ChoiceLine } from './ChoiceLine'
import { CommissionInfoView } from './CommissionInfoView'
import { GoodsHeading } from './GoodsHeading'
import { ProductFreightLine } from './ProductFreightLine'
import { ProductImageList } from './ProductImageList'
import { ProductMediaHeader } from './ProductMediaHeader'
import { ProductMerchantBlock } from './ProductMerchantBlock'
import type { ProductPage } from './ProductPage'
import { ProductPriceCountdown } from './ProductPriceCountdown'
import { PurchaseNotes } from './PurchaseNotes'
import { ServiceAddress } from './ServiceAddress'
import { servicePlace } from './servicePlace'

interface Props {
  page: ProductPage
  event: GoodsEvent
  /** Called with the offset at which the details (1) or the notes (2) begin. */
  onTop: (section: 1 | 2, top: number) => void
}

const topOf = (report: (top: number) => void) => (layout: LayoutChangeEvent) =>
  report(layout.nativeEvent.layout.y)

/** Everything of a product page that scrolls. */
export function ProductContent({ page, event, onTop }: Props) {
  const [{ attendee, quote, showsReward }, { media, pauseVideo }] = useModel(page)
  const selection = useSelector((state: State) => selectionIn(state, event))
  const place = servicePlace(event)
  const writeOff = writeOffText(event)
  const isSent = bUserInputAddress(event)
  const hasRows = isSent || place || (selection && chosenText(selection))
  return (
    <>
      <ProductMediaHeader ref={media} data={event} onLoaded={page.sharing.prepare} />
      <View style={styles.offer}>
        <ProductPriceCountdown data={event} onEnd={page.hearEnd} />
        <GoodsHeading
          data={event}
          attendee={attendee}
          reward={showsReward ? commissions(event).rebateeventBonus : 0}
        />
        {/* Else a voucher seems to last as long as its offer, whose end stands beside the price. */}
        {Boolean(writeOff) && <AppText style={type.note}>{writeOff}</AppText>}
        <CommissionInfoView data={event} />
      </View>
      <View style={hasRows && styles.rows}>
        <ChoiceLine data={event} onPress={page.checkCart} />
        {isSent && (
          <ProductFreightLine
            data={event}
            skuProperties={selection?.selectPropertiesStr}
            buyNum={selection?.buyNum}
            quote={quote}
            pauseVideo={pauseVideo}
          />
        )}
        {place && <ServiceAddress place={place} onPress={page.openPlace} />}
      </View>
      <ProductMerchantBlock data={event} openMerchantOnPress={page.openMerchant} />
      <View style={styles.section} onLayout={topOf(top => onTop(1, top))}>
        <AppText style={styles.title}>商品详情</AppText>
        {Boolean(event.description) && <AppText style={styles.description}>{event.description}</AppText>}
        <ProductImageList sources={goodsMedia(event.fileJson).longPicture} onPress={pauseVideo} />
      </View>
      <View style={styles.section} onLayout={topOf(top => onTop(2, top))}>
        <PurchaseNotes data={event} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  offer: { gap: w1(10), padding: w1(16), backgroundColor: colors.surface },
  rows: { marginTop: 12, paddingHorizontal: w1(16), backgroundColor: colors.surface },
  section: { marginTop: 12, backgroundColor: colors.surface },
  title: { ...type.title, padding: w1(16), paddingBottom: w1(8), color: colors.title },
  description: { ...type.body, paddingHorizontal: w1(16), paddingBottom: w1(12), color: colors.text },
})
