import { type ReactNode, useContext, useRef } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { FormScroller } from '../../../component/form/FormPage'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'
import { useChange } from '../../../core/hooks/lifetime'
import type { FormFault } from '../rules/productFormVerify'

interface Props {
  /** What the form was last refused for. */
  fault?: FormFault | null
  /** The fields that stand here. */
  fields: string[]
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A part of a form that comes into sight, framed in red, when the form is refused for one of its fields. */
export function Refusable({ fault, fields, style, children }: Props) {
  const scroller = useContext(FormScroller)
  const part = useRef<View>(null)
  const isRefused = Boolean(fault && fields.includes(fault.field))
  useChange(fault, () => {
    const content = scroller?.current?.getInnerViewRef()
    if (isRefused && content)
      part.current?.measureLayout(content, (_x, y) => scroller?.current?.scrollTo({ y: y - w1(60) }))
  })
  return (
    <View ref={part} collapsable={false} style={[isRefused && styles.refused, style]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  refused: { borderWidth: 1, borderColor: colors.danger, borderRadius: radius.card },
})
