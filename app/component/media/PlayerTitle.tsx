import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { Press } from '../buttons/Press'
import { ChevronLeftIcon } from '../icons'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  title?: string
  onBack?: (() => void) | null
  style?: StyleProp<ViewStyle>
}

/** The back button and the title over a video. */
export function PlayerTitle({ title = '', onBack, style }: Props) {
  return (
    <View style={[styles.row, style]}>
      <Press onPress={onBack} accessibilityLabel="返回" hitSlop={w1(15)} style={styles.side}>
        <ChevronLeftIcon width={w1(10)} height={w1(15)} stroke={colors.onMain} />
      </Press>
      <AppText numberOfLines={1} fontSize={18} style={styles.title}>
        {title}
      </AppText>
      <View style={styles.side} />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  side: { width: w1(40), height: w1(30), justifyContent: 'center' },
  title: { flex: 1, color: colors.onMain, textAlign: 'center' },
})
