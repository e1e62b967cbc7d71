import { Children, Fragment, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '../bars/NavBar'
import { w1 } from '../screenScale'
import { MultiStateView } from '../states/MultiStateView'
import { colors, radius, shadow } from '../theme'

interface Props {
  status?: 'loading' | 'content'
  back: ReactNode
  title: string
  rightView?: ReactNode
  children: ReactNode
}

/** A page of cards under a title bar. */
export function FormPage({ status = 'content', back, title, rightView, children }: Props) {
  return (
    <View style={styles.page}>
      <NavBar leftView={back} titleView={title} rightView={rightView} />
      <MultiStateView
        status={status}
        renderContentView={() => (
          <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        )}
      />
    </View>
  )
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
  page: { flex: 1, backgroundColor: colors.page },
  content: { padding: w1(16), gap: w1(12) },
  card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...shadow.card },
  line: { height: StyleSheet.hairlineWidth, marginLeft: w1(16), backgroundColor: '#E9EBEE' },
})
