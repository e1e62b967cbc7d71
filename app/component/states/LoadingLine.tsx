import { ActivityIndicator, StyleSheet, View } from 'react-native'
import { AppText } from '../text/AppText'

/** A small indicator with its text beside it. */
export function LoadingLine({ text, color = '#888888' }: { text: string; color?: string }) {
  return (
    <View style={styles.line}>
      <ActivityIndicator size="small" color={color} />
      <AppText style={{ color }}>{text}</AppText>
    </View>
  )
}

const styles = StyleSheet.create({ line: { flexDirection: 'row', alignItems: 'center', gap: 8 } })
