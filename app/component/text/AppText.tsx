import type { ReactNode } from 'react'
import { StyleSheet, Text, type TextProps } from 'react-native'
import { useNativeTextStyle } from '../../core/native/nativeTextStyle'

interface Props extends TextProps {
  /** Trims the content's outer blanks. */
  trim?: boolean
  /** Used when the style names no size. */
  fontSize?: number
  children?: ReactNode
}

export const trimmed = (content: ReactNode): ReactNode => {
  if (typeof content === 'string') return content.trim()
  if (!Array.isArray(content)) return content
  const last = content.length - 1
  return content.map((piece, i) =>
    typeof piece === 'string' && (i === 0 || i === last) ? piece.trim() : piece,
  )
}

const SIZE = 14

/** The fonts of Chinese and Latin letters differ in height; this keeps lines of both alike. */
const lineHeight = (size: number) => ({ lineHeight: Math.round(size * 1.4) })

/** Every text of the client. It ignores the phone's font scale; the colour comes from the style. */
export function AppText({ trim = true, fontSize = SIZE, style, children, ...rest }: Props) {
  const own = StyleSheet.flatten(style)
  const nativeStyle = useNativeTextStyle(own?.fontWeight)
  return (
    <Text
      {...rest}
      allowFontScaling={false}
      style={[
        styles.text,
        fontSize !== SIZE && { fontSize },
        !own?.lineHeight && lineHeight(own?.fontSize ?? fontSize),
        style,
        nativeStyle,
      ]}
    >
      {trim ? trimmed(children) : children}
    </Text>
  )
}

const styles = StyleSheet.create({
  text: { fontSize: SIZE, includeFontPadding: false },
})
