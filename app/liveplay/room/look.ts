import { StyleSheet } from 'react-native'
import { colors, type } from '../../component/theme'

/** The colours of what lies over a video. */
export const roomColors = {
  ground: '#111318',
  /** Behind the heads of the live pages. */
  night: '#2B3A67',
  sheet: '#1A1D24FA',
  veil: '#00000059',
  /** Behind small coloured text, which a bright video would drown. */
  denseVeil: '#00000099',
  /** The upper end of a shade that grows into `denseVeil`. */
  clear: '#00000000',
  /** Over the cover of a room that has ended. */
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
  /** Lets touches through to what lies below, but for those on its children. */
  passThrough: { pointerEvents: 'box-none' },
  title: { ...type.title, color: colors.onMain },
  body: { ...type.body, color: colors.onMain },
  note: { ...type.note, color: colors.onMain },
  tiny: { ...type.tiny, color: colors.onMain },
  faint: { ...type.note, color: roomColors.faint },
})
