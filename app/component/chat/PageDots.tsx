import { StyleSheet, View } from 'react-native'
import { chatStyleConstants } from './chatStyleConstants'

const { color_hei_56, color_hei_240 } = chatStyleConstants

export function PageDots({ count = 0, index = 0 }: { count?: number; index?: number }) {
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, i) => (
        <View key={i} style={[styles.dot, { backgroundColor: i === index ? color_hei_56 : color_hei_240 }]} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, margin: 3, borderRadius: 4 },
})
