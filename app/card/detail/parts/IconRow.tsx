import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { MenuEntry } from '../layers/OwnerMenu'

export interface IconEntry extends MenuEntry {
  isActive?: boolean
  needsLogin?: boolean
  guard?: number
}

/** A row of labelled icons; entries that are false are left out. */
export function IconRow({
  entries,
  color = colors.onMain,
}: {
  entries: (IconEntry | false)[]
  color?: string
}) {
  return (
    <View style={styles.row}>
      {entries.map(entry => {
        if (!entry) return null
        const tint = entry.isActive ? colors.warning : color
        return (
          <Press
            key={entry.label}
            guard={entry.guard}
            onPressLogin={entry.needsLogin}
            onPress={entry.onPress}
            style={styles.entry}
          >
            <entry.Icon size={w1(20)} color={tint} />
            <AppText numberOfLines={1} style={[type.tiny, { color: tint }]}>
              {entry.label}
            </AppText>
          </Press>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingHorizontal: w1(8) },
  entry: { flex: 1, alignItems: 'center', gap: w1(4), paddingVertical: w1(12) },
})
