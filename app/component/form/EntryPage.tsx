import type { ReactNode } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '../bars/NavBar'
import { w1 } from '../screenScale'
import { MultiStateView } from '../states/MultiStateView'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  status: 'loading' | 'content'
  back: ReactNode
  /** Stands in the title bar. */
  title?: string
  rightView?: ReactNode
  heading?: string
  /** A line under the heading. */
  hint?: string
  children: ReactNode
}

/** The white page on which somebody signs in, registers or proves who he is. */
export function EntryPage({ status, back, title, rightView, heading, hint, children }: Props) {
  return (
    <View style={styles.page}>
      <NavBar leftView={back} titleView={title} rightView={rightView} />
      <MultiStateView
        status={status}
        renderContentView={() => (
          <KeyboardAvoidingView behavior="padding" style={styles.fill}>
            <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
              {heading && <AppText style={styles.heading}>{heading}</AppText>}
              {hint && <AppText style={styles.hint}>{hint}</AppText>}
              <View style={styles.form}>{children}</View>
            </ScrollView>
          </KeyboardAvoidingView>
        )}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  fill: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: w1(28), paddingTop: w1(20), paddingBottom: w1(32) },
  heading: { ...type.display, fontSize: 26, color: colors.title },
  hint: { ...type.body, marginTop: w1(6), color: colors.muted },
  form: { flexGrow: 1, marginTop: w1(28), gap: w1(14) },
})
