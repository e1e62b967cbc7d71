import Newspaper from 'lucide-react-native/icons/newspaper'
import { StyleSheet, View } from 'react-native'
import { Divider } from '../../../component/layout/Divider'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import { NewsBottomBar, NewsCard } from '../blocks/NewsCard'
import { NewsItemText } from '../blocks/NewsItemText'
import { NewsMediaView } from '../blocks/NewsMediaView'
import { NewsShareBar } from '../blocks/NewsShareBar'
import type { CardKindProps } from './kindProps'

/** An article of the platform. */
export function NewsItemCard({ data, itemHeightData, onPress }: CardKindProps) {
  return (
    <NewsCard data={data} height={itemHeightData.totalHeight} onPress={onPress}>
      <View style={[styles.head, { height: itemHeightData.headHeight }]}>
        <Newspaper size={w1(24)} color={colors.main} strokeWidth={1.6} />
        <AppText style={type.strong}>平台资讯</AppText>
      </View>
      <Divider />
      <View style={{ height: itemHeightData.marginViewHeight12 }} />
      <NewsItemText data={data} itemHeightData={itemHeightData} />
      <NewsMediaView data={data} itemHeightData={itemHeightData} />
      <NewsBottomBar>
        <NewsShareBar data={data} />
      </NewsBottomBar>
    </NewsCard>
  )
}

const styles = StyleSheet.create({ head: { flexDirection: 'row', alignItems: 'center', gap: w1(8) } })
