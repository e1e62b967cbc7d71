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

interface Props extends ComponentProps<typeof Page> {
  /** Replaces closing the screen. */
  back?: () => void
}

export const DarkPage = ({ back, ...props }: Props) => (
  <Page
    {...props}
    back={<BackButton white onPress={back} />}
    barProps={BAR}
    backgroundColor={darkColors.ground}
  />
)
