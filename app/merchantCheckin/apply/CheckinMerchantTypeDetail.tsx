import { ScrollView, StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page } from '../../component/layout/Page'
import { AutoSizeImage } from '../../component/media/AutoSizeImage'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { getMerchantTypeName } from '../../core/merchantTypeNames'
import { openView } from '../../core/routing/open'
import type { CheckinTypeEntry, MerchantServiceItem } from '../../core/types/fees'
import { artworkOf, PictureButton } from '../parts/artwork'
import { formParams } from './MerchantCheckinSelect'

export interface TypeDetailParams {
  data?: CheckinTypeEntry
  servicesList?: MerchantServiceItem[]
  go_back_key?: string
}

/** The full picture of one type. */
export default function CheckinMerchantTypeDetail({
  data,
  servicesList = [],
  go_back_key,
}: TypeDetailParams) {
  if (!data) return <Page back />
  const { merchantType, url } = data
  const enter = () => openView('MerchantEnter', { ...formParams(data), servicesList, go_back_key })
  const showFunctions = () => openView('CheckinServicesHtmlPage', { content: { title: '全部专享功能', url } })
  return (
    <Page
      title={getMerchantTypeName(merchantType)}
      back
      scroll={false}
      foot={<PictureButton merchantType={merchantType} name="btn" label="立即入驻" onPress={enter} />}
    >
      <ScrollView>
        <AutoSizeImage source={artworkOf(merchantType, 'detail')} />
      </ScrollView>
      <Press onPress={showFunctions} accessibilityLabel="全部专享功能" style={styles.tab}>
        <NetImage source={artworkOf(merchantType, 'more')} width={w1(88)} height={w1(32)} />
      </Press>
    </Page>
  )
}

const styles = StyleSheet.create({
  tab: {
    position: 'absolute',
    right: 0,
    top: '40%',
    borderTopLeftRadius: w1(16),
    borderBottomLeftRadius: w1(16),
    overflow: 'hidden',
  },
})
