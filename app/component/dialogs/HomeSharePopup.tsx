import FileText from 'lucide-react-native/icons/file-text'
import Store from 'lucide-react-native/icons/store'
import { StyleSheet, View } from 'react-native'
import { Press } from '../buttons/Press'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

interface Props {
  right?: number
  top?: number
  backgroundColor?: string
  onSimple: () => void
  onNormal: () => void
}

/** Offers the two ways to share an enterprise's home, under a share button. */
export function HomeSharePopup({
  right = w1(12),
  top = 0,
  backgroundColor = colors.surface,
  onSimple,
  onNormal,
}: Props) {
  return (
    <View style={[styles.card, { right, top, backgroundColor }]}>
      <Press onPress={onSimple} style={styles.row}>
        <FileText size={w1(18)} color={colors.text} />
        <AppText style={type.body}>分享精简主页</AppText>
      </Press>
      <Press onPress={onNormal} style={styles.row}>
        <Store size={w1(18)} color={colors.text} />
        <AppText style={type.body}>分享常规主页</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  card: { position: 'absolute', width: w1(164), height: w1(96), borderRadius: radius.card, ...shadow.float },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(10), paddingHorizontal: w1(20) },
})
