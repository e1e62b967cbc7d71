import { Dimensions, PixelRatio } from 'react-native'
import { colors } from '../theme'

/** The look of lists with a letter index. */
export const Colors = {
  white: 'white',
  Subject: '#22C3B5',
  SheetItem: '#25C2B7',
  maskLayers: '#999999',
  subsidiary_text: '#8c8c8c',
  subsidiary_white: '#f9f9f9',
  subsidiary_black: '#1F1F1F',
  border: '#f5f5f5',
  indexColor: colors.main,
  facilityItemColor: '#979797',
  funcBgColor: '#fdfdfd',
  inactiveTintColor: '#616161',
  activeTintColor: '#22C3B5',
}

/** Sizes of a drawing that is 750 wide. */
export const Px = (x: number): number => Math.round((x * Dimensions.get('window').width) / 750)

export const Fonts = { size: { s: Px(27), m: Px(34) } }

const ratio = PixelRatio.get()
/** The thinnest line that the screen can draw. */
export const Height = { pixelSize: ratio >= 3 ? 0.333 : ratio >= 2 ? 0.5 : 1 }

export const Styles = { closeStyle: { width: Px(38), height: Px(38) } }
