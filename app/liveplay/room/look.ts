import { StyleSheet } from 'react-native'
import { colors, type } from '../../component/theme'

/** The colours of everything that shows over the video of a live room. */
export const roomColors = {
  ground: '#111318',
  /** The background of the title bars of the live pages. */
  night: '#2B3A67',
  sheet: '#1A1D24FA',
  veil: '#00000059',
  /** The background of small coloured texts, which would be unreadable on a bright video. */
  denseVeil: '#00000099',
  /** The start of a gradient that ends with `denseVeil`. */
  clear: '#00000000',
  /** The layer over the cover of a broadcast that has ended. */
  ended: '#24272EE0',
  /** The badge of a private room. */
  locked: '#7A5AF8',
  raised: '#FFFFFF1F',
  faint: '#FFFFFFA6',
  name: '#9CD2FF',
  gold: '#FBCF45',
  red: '#FF2832',
} as const

export const look = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  centre: { alignItems: 'center', justifyContent: 'center' },
  /** Lets touches through to the views below, except for those on its children. */
  passThrough: { pointerEvents: 'box-none' },
  title: { ...type.title, color: colors.onMain },
  body: { ...type.body, color: colors.onMain },
  note: { ...type.note, color: colors.onMain },
  tiny: { ...type.tiny, color: colors.onMain },
  faint: { ...type.note, color: roomColors.faint },
})
