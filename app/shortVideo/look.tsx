import type { ComponentProps } from 'react'
import { BackButton } from '../component/bars/BackButton'
import { Page } from '../component/layout/Page'
import { colors } from '../component/theme'

/** The colours of the dark screens for short videos. */
export const darkColors = {
  ground: '#161824',
  panel: '#242736',
  film: colors.black,
  /** The background of a missing picture. */
  empty: '#3A3E4F',
  veil: '#00000080',
  /** The background of a lesson's title and time line. */
  haze: '#00000033',
  text: colors.onMain,
  muted: '#FFFFFF99',
  accent: '#FF3B4E',
} as const

/** The style of a white text that stays readable on a bright video. */
export const onFilm = {
  color: darkColors.text,
  textShadowColor: darkColors.veil,
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
} as const

const BAR = { backgroundColor: darkColors.ground, titleColor: darkColors.text, statusBarIsWhite: true }

export const DarkPage = (props: ComponentProps<typeof Page>) => (
  <Page {...props} back={<BackButton white />} barProps={BAR} backgroundColor={darkColors.ground} />
)
