import { Dimensions } from 'react-native'
import { colors } from '../theme'

export const PageStatus = {
  /** The loading box alone. */
  init: 'init',
  /** The loading box over the content. */
  loading: 'loading',
  content: 'content',
  empty: 'empty',
  error: 'error',
} as const

export type PageState = (typeof PageStatus)[keyof typeof PageStatus]

export const multiStateColors = {
  background_native: colors.surface,
  text_import9: colors.main,
  text_import: colors.text,
  white: colors.surface,
}

const { width, height } = Dimensions.get('window')

export const multiStateConfig = { window: { width, height }, Color: multiStateColors, PageStatus }
