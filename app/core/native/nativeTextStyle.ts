import { useContext } from 'react'
import { unstable_TextAncestorContext as TextAncestor, type TextStyle } from 'react-native'
import type { NativeTextStyle } from './types'

/** React Native knows two weights of a font that it takes by name. The middle one has a name of its own. */
const fonts = {
  regular: { fontFamily: 'sans-serif', fontWeight: '400' },
  medium: { fontFamily: 'sans-serif-medium', fontWeight: '400' },
  bold: { fontFamily: 'sans-serif', fontWeight: '700' },
} as const satisfies Record<string, TextStyle>

const fontOf = (weight: TextStyle['fontWeight'] = 'normal') => {
  if (weight === 'bold' || Number(weight) >= 600) return fonts.bold
  return Number(weight) === 500 ? fonts.medium : fonts.regular
}

/**
 * Names the phone's own font. Without a name, phones that make all letters bolder draw a text with other letters than
 * React Native measures, and its end is cut off. A text inside another one has the font and the height of its lines:
 * Android gives all lines the height that the first piece asks for.
 */
export const useNativeTextStyle: NativeTextStyle = weight => {
  const isPiece = useContext(TextAncestor)
  return { ...((weight || !isPiece) && fontOf(weight)), ...(isPiece && { lineHeight: undefined }) }
}
