import { type ReactNode, useRef } from 'react'
import { Keyboard, type LayoutChangeEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { Page } from '../layout/Page'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, type } from '../theme'

interface Props {
  status: 'loading' | 'content'
  back: ReactNode
  /** The title of the title bar. */
  title?: string
  rightView?: ReactNode
  heading?: string
  /** A line under the heading. */
  hint?: string
  children: ReactNode
}

/** The height of four fields, or of two with their button and the links under it. */
const FORM = w1(250)

/** The white page on which somebody signs in, registers or proves who he is. */
export function EntryPage({ status, back, title, rightView, heading, hint, children }: Props) {
  const scroller = useRef<ScrollView>(null)
  const formTop = useRef(0)
  /**
   * On a short phone the keyboard would cover the button and the links: the heading makes room for them. A split screen has
   * no room for both, and there Android keeps the field itself in sight.
   */
  const showForm = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const hidden = FORM - layout.height
    if (Keyboard.isVisible() && formTop.current + hidden > 0 && hidden < w1(16))
      scroller.current?.scrollTo({ y: formTop.current + Math.max(hidden, -w1(16)) })
  }
  return (
    <Page
      back={back}
      title={title}
      right={rightView}
      status={status}
      backgroundColor={colors.surface}
      contentStyle={styles.content}
      scrollProps={{ ref: scroller, onLayout: showForm }}
    >
      {heading && <AppText style={styles.heading}>{heading}</AppText>}
      {hint && <AppText style={styles.hint}>{hint}</AppText>}
      <View
        onLayout={({ nativeEvent }) => {
          formTop.current = nativeEvent.layout.y
        }}
        style={styles.form}
      >
        {children}
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingHorizontal: w1(28), paddingTop: w1(20), paddingBottom: w1(32) },
  heading: { ...type.display, fontSize: 26, color: colors.title },
  hint: { ...type.body, marginTop: w1(6), color: colors.muted },
  form: { flexGrow: 1, marginTop: w1(28), gap: w1(14) },
})
