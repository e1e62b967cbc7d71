import { Children, type ComponentProps, Fragment, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { colors, radius, shadow } from '../theme'

/** A `Page` of cards. */
export function FormPage(page: ComponentProps<typeof Page>) {
  return <Page contentStyle={styles.content} {...page} />
}

/** Rows that belong together, with thin lines between them. */
export function Card({ children }: { children: ReactNode }) {
  return (
    <View style={styles.card}>
      {Children.toArray(children).map((row, i) => (
        <Fragment key={i}>
          {i > 0 && <View style={styles.line} />}
          {row}
        </Fragment>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  content: { padding: w1(16), gap: w1(12) },
  card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...shadow.card },
  line: { height: StyleSheet.hairlineWidth, marginLeft: w1(16), backgroundColor: colors.line },
})
