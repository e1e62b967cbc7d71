import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import type { PageState } from '../../component/states/multiStateConfig'
import { colors, pageMargin, radius, shadow } from '../../component/theme'

interface Props {
  status: PageState
  /** Stays below the scrolling content. */
  foot: ReactNode
  /** Does something else than to close the page. */
  onBack?: () => void
  children: ReactNode
}

/** The page of every order that its buyer still has to confirm. */
export function OrderPage({ status, foot, onBack, children }: Props) {
  return (
    <Page back={onBack ?? true} title="确认订单" status={status} foot={foot} contentStyle={styles.content}>
      {children}
    </Page>
  )
}

/** A white card for rows that belong together. */
export const OrderPageCard = ({ children }: { children: ReactNode }) => (
  <View style={styles.card}>{children}</View>
)

const styles = StyleSheet.create({
  content: { paddingVertical: w1(12), gap: w1(12) },
  card: {
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    paddingVertical: w1(4),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
