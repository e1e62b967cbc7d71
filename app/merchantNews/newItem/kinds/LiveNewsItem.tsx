import Radio from 'lucide-react-native/icons/radio'
import { StyleSheet } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import { filter365Name, getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import { toSource } from '../../../core/utils/mediaAddress'
import { NewsCard } from '../blocks/NewsCard'
import { liveNewItemHeight } from '../itemHeights'
import type { KindProps } from './kindProps'

/** Leads to an enterprise's broadcast. Whether it still runs is asked at the tap: a list may be hours old. */
export function LiveNewsItem({ data, onPress }: KindProps) {
  const { merchant } = data
  const color = merchant?.isLive ? colors.price : colors.hint
  return (
    <NewsCard data={data} height={liveNewItemHeight(data)} onPress={onPress} style={styles.row}>
      <NetImage
        source={toSource(getMerchantInfoHeadimg(merchant))}
        width={w1(36)}
        height={w1(36)}
        borderRadius={radius.control}
      />
      <AppText numberOfLines={1} style={styles.name}>
        {filter365Name(merchant?.name)}
      </AppText>
      <Radio size={w1(16)} color={color} />
      <AppText style={[type.note, { color }]}>{merchant?.isLive ? '直播中' : '直播已结束'}</AppText>
    </NewsCard>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  name: { ...type.strong, flex: 1 },
})
