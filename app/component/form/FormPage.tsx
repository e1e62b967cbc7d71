import {
  Children,
  type ComponentProps,
  createContext,
  Fragment,
  type ReactNode,
  type RefObject,
  useRef,
} from 'react'
import { type ScrollView, StyleSheet, View } from 'react-native'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { colors, pageMargin, radius, shadow } from '../theme'

/** React Native's types leave out the view around all that scrolls. */
type Scroller = ScrollView & { getInnerViewRef(): View | null }

/** What scrolls the cards. */
export const FormScroller = createContext<RefObject<Scroller | null> | null>(null)

/** A `Page` of cards. */
export function FormPage(page: ComponentProps<typeof Page>) {
  const scroller = useRef<Scroller>(null)
  return (
    <FormScroller value={scroller}>
      <Page contentStyle={styles.content} scrollProps={{ ref: scroller }} {...page} />
    </FormScroller>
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
  content: { padding: pageMargin, gap: w1(12) },
  card: { borderRadius: radius.card, backgroundColor: colors.surface, overflow: 'hidden', ...shadow.card },
  line: { height: StyleSheet.hairlineWidth, marginLeft: w1(16), backgroundColor: colors.line },
})
