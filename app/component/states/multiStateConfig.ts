import { Dimensions } from 'react-native'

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

const { width, height } = Dimensions.get('window')

/** The size of the window when the app has started. */
export const multiStateConfig = { window: { width, height } }
