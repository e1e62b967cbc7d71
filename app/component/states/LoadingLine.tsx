import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

/** A small indicator with its text beside it. */
export function LoadingLine({ text, color = colors.muted }: { text: string; color?: string }) {
  return (
    <View style={styles.line}>
      <ActivityIndicator size="small" color={color} />
      <AppText style={{ color }}>{text}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } })
