import type { ComponentProps } from 'react'
import { BackButton } from '../component/bars/BackButton'
import { Page } from '../component/layout/Page'
import { colors } from '../component/theme'

/** The colours of the screens around videos. */
export const dark = {
  ground: '#161824',
  panel: '#242736',
  film: '#000000',
  veil: '#00000080',
  text: colors.onMain,
  muted: '#FFFFFF99',
  accent: '#FF3B4E',
} as const

/** Keeps white text readable on a bright video. */
export const onFilm = {
  color: dark.text,
  textShadowColor: '#00000080',
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
} as const

const BAR = { backgroundColor: dark.ground, titleColor: dark.text, statusBarIsWhite: true }

export const DarkPage = (props: ComponentProps<typeof Page>) => (
  <Page {...props} back={<BackButton white />} barProps={BAR} backgroundColor={dark.ground} />
)
