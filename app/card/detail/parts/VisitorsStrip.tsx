import MessageCircleMore from 'lucide-react-native/icons/message-circle-more'
import { StyleSheet, View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { CardVisitor } from '../../../core/calls/cardHolder'
import { toSource } from '../../../core/utils/mediaAddress'

const MOST = 6

export function VisitorsStrip({ browList, hot = 0 }: { browList: CardVisitor[]; hot?: number }) {
  if (!browList.length) return <View style={styles.strip} />
  return (
    <View style={styles.strip}>
      {browList.slice(0, MOST).map(({ userId, headimg }) => (
        <View key={userId} style={styles.face}>
          <NetImage
            source={toSource(headimg)}
            width={w1(20)}
            height={w1(20)}
            borderRadius={w1(10)}
            quality={50}
            thumbnailRatio={browList.length > MOST ? 0.4 : 0.8}
          />
        </View>
      ))}
      {browList.length > MOST && (
        <MessageCircleMore size={w1(20)} color={colors.muted} fill={colors.surface} />
      )}
      <AppText style={styles.count}>{`已有${hot}人浏览`}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { flexGrow: 1, flexDirection: 'row', alignItems: 'center' },
  face: { marginRight: -w1(5) },
  count: {
    ...type.note,
    marginLeft: w1(10),
    paddingHorizontal: w1(8),
    paddingVertical: w1(2),
    borderRadius: radius.pill,
    color: colors.onMain,
    backgroundColor: colors.mask,
  },
})
