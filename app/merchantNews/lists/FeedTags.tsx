import type { ComponentProps, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { TagChips } from '../../component/tabs/TagChips'
import { colors } from '../../component/theme'

interface Props extends ComponentProps<typeof TagChips> {
  /** Stands at the end of the row, once the industries are there. */
  end?: ReactNode
}

/** The industries over a list of posts. */
export function FeedTags({ end, ...chips }: Props) {
  return (
    <View style={styles.strip}>
      <View style={styles.fill}>
        <TagChips {...chips} />
      </View>
      {chips.chips.length > 0 && end}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', backgroundColor: colors.surface },
  fill: { flex: 1 },
})
