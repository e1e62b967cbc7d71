import { type StyleProp, StyleSheet, type TextStyle } from 'react-native'

/** Sizes of the design are shown as they are; converting one twice changes nothing. */
export const displayFontSize = (size: number): number => size
export const displayFontSizeLock = displayFontSize

/** The style with the size to show it in: its own, else the given one. */
export const dealFontSize = (style: StyleProp<TextStyle>, size = 14): StyleProp<TextStyle>[] => [
  style,
  { fontSize: displayFontSize(StyleSheet.flatten(style)?.fontSize ?? size) },
]
export const dealFontSizeLock = dealFontSize
