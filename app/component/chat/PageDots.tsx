import { StyleSheet, View } from 'react-native'
import { colors } from '../theme'

/** The dark grey of the present page lets its ground through. */
const dotColors = { present: '#3333338F', other: colors.line }

/** Tells which of several pages shows. */
export function PageDots({ count = 0, index = 0 }: { count?: number; index?: number }) {
  return (
    <View style={styles.row}>
      {Array.from({ length: count }, (_, i) => (
        <View
          key={i}
          style={[styles.dot, { backgroundColor: i === index ? dotColors.present : dotColors.other }]}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: 20, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  dot: { width: 8, height: 8, margin: 3, borderRadius: 4 },
})
