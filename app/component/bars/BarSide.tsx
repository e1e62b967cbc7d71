import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

/** The left or right part of a title bar: a text becomes a label, a view stays as it is. */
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
  // The box can overlap the title, which must stay pressable.
  box: { width: w1(230), alignItems: 'center', pointerEvents: 'none' },
  label: { padding: w1(16), color: colors.text },
})
