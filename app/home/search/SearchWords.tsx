import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'

interface Props {
  title: string
  words: readonly string[]
  onPress: (word: string) => void
  /** A control at the end of the heading. */
  right?: ReactNode
}

/** Texts to search for at a tap, in three rows. */
export function SearchWords({ title, words, onPress, right }: Props) {
  const rows = [words.slice(0, 4), words.slice(4, 8), words.slice(8)]
  return (
    <View>
      <View style={styles.heading}>
        <AppText style={styles.title}>{title}</AppText>
        {right}
      </View>
      {rows.map((row, i) => (
        <View key={i} style={row.length > 0 && styles.row}>
          {row.map(word => (
            <Press key={word} data={word} onPress={onPress} style={styles.chip}>
              <AppText numberOfLines={1} style={styles.word}>
                {word}
              </AppText>
            </Press>
          ))}
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  heading: {
    height: w1(40),
    marginTop: w1(12),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 16, fontWeight: '600', color: colors.title },
  row: { flexDirection: 'row', gap: w1(10), marginBottom: w1(10) },
  chip: {
    height: w1(32),
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: w1(14),
    borderRadius: radius.pill,
    backgroundColor: colors.sunken,
  },
  word: { fontSize: 13, color: colors.text },
})
