import type { ReactNode } from 'react'
import { KeyboardAvoidingView, ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors, radius, shadow } from '../../component/theme'

interface Props {
  status: PageState
  back: ReactNode
  /** Stands below what scrolls. */
  foot: ReactNode
  children: ReactNode
}

/** The page of every order that its buyer still has to confirm. */
export function OrderPage({ status, back, foot, children }: Props) {
  return (
    <View style={styles.page}>
      <NavBar leftView={back} titleView="确认订单" />
      <View style={styles.page}>
        <MultiStateView
          status={status}
          renderContentView={() => (
            <KeyboardAvoidingView behavior="padding" style={styles.page}>
              <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
                {children}
              </ScrollView>
              {foot}
            </KeyboardAvoidingView>
          )}
        />
      </View>
    </View>
  )
}

/** Rows that belong together. */
export const OrderCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
)

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  content: { paddingVertical: w1(12), gap: w1(12) },
  card: {
    marginHorizontal: w1(12),
    paddingHorizontal: w1(14),
    paddingVertical: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
