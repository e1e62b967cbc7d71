import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

/** What stands at a side of a title bar: a ready view as it is, a text as a label. */
export function BarSide({ children }: { children: ReactNode }) {
  if (typeof children !== 'string') return children
  return (
    <View style={styles.box}>
      <AppText numberOfLines={1} style={styles.label}>
        {children}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  // It may lie over the title, which can be pressed.
  box: { width: w1(230), alignItems: 'center', pointerEvents: 'none' },
  label: { padding: w1(16), color: colors.text },
})
