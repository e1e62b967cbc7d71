import type { Ref } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { SourceSalesData } from '../../core/calls/sources'
import { openView } from '../../core/routing/open'
import type { HouseType } from '../../core/types/estate'
import type { SourceRecord } from '../../core/types/source'
import { goodsMedia } from '../../core/utils/goodsMedia'
import { ProductImageList } from '../../product/detail/ProductImageList'
import { type Pausable, ProductMediaHeader } from '../../product/detail/ProductMediaHeader'
import { EstateImageSwiper } from '../../RealEstate/blocks/EstateImageSwiper'
import { ProjectBlocks } from '../../RealEstate/blocks/ProjectBlocks'
import { projectMedia } from '../../RealEstate/estateMedia'
import { StoreLine } from '../row/StoreLine'
import { MerchantNewsBlock } from './MerchantNewsBlock'
import { SourceDataBlock } from './SourceDataBlock'
import { SourceHeading } from './SourceHeading'

interface Props {
  data: SourceRecord
  sales: SourceSalesData | null
  permissionCode?: string | null
  media: Ref<Pausable>
  onSpecs: () => void
  /** Runs before another screen covers the video. */
  onLeave: () => void
}

/** The blocks of the source detail, from top to bottom. */
export function SourceContent({ data, sales, permissionCode, media, onSpecs, onLeave }: Props) {
  const estate = data.typeCode === 'estate' ? data.orderRealEstateAttach : null
  const openHouseType = (estateUnitInfo: HouseType) => {
    onLeave()
    openView('LayoutDetail', { estateUnitInfo, isShowRight: false })
  }
  const openBrand = () => {
    onLeave()
    openView('BrandSourceList', { merchantCode: data.storeCode, permissionCode })
  }
  const openGoods = () => {
    onLeave()
    openView('MerchantEventList', { code: data.storeCode })
  }
  return (
    <View style={styles.blocks}>
      <View>
        {estate ? (
          <EstateImageSwiper ref={media} media={projectMedia(data.fileJson, estate)} />
        ) : (
          <ProductMediaHeader ref={media} data={data} />
        )}
        <SourceHeading data={data} />
      </View>
      <SourceDataBlock data={data} sales={sales} onSpecs={onSpecs} />
      {estate && (
        <ProjectBlocks data={estate} title={data.name} onHouseType={openHouseType} onLeave={onLeave} />
      )}
      {data.store && (
        <View style={styles.padded}>
          <StoreLine store={data.store} onPress={openBrand} />
        </View>
      )}
      <View>
        <View style={styles.padded}>
          <AppText style={type.title}>图文详情</AppText>
          <AppText style={styles.description}>{data.description}</AppText>
        </View>
        <ProductImageList sources={goodsMedia(data.fileJson).longPicture} onPress={onLeave} />
      </View>
      <MerchantNewsBlock code={data.storeCode} bShowBottomBtn onPressChangeTab={openGoods} />
    </View>
  )
}

const styles = StyleSheet.create({
  blocks: { gap: w1(8) },
  padded: { gap: w1(8), padding: w1(16), backgroundColor: colors.surface },
  description: { ...type.body, color: colors.text },
})
