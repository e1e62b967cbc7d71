import { Dimensions, StyleSheet } from 'react-native'
import { w1 } from '../screenScale'
import { colors } from '../theme'

const { width, height } = Dimensions.get('window')
const mainWidth = w1(343)
const BorderRadius = w1(10)

export const commonStyles = {
  mainColor: colors.main,
  subFontColor: colors.hint,
  defaultFontColor: colors.text,
  mainWidth,
  BorderRadius,
  MarginTop: w1(16),
  screenW: width,
  screenH: height,
  comStyle: StyleSheet.create({
    card: { width: mainWidth, borderRadius: BorderRadius },
    container: { flex: 1 },
    row: { flexDirection: 'row' },
    flexRow: { flexDirection: 'row', alignItems: 'center' },
    flexRowCenter: { flexDirection: 'row', justifyContent: 'center', flexWrap: 'wrap' },
    flexColumnCenter: { alignItems: 'center', justifyContent: 'center' },
    spaceBetween: { justifyContent: 'space-between' },
    spaceAround: { justifyContent: 'space-around' },
    absolute: { position: 'absolute' },
  }),
  indexStyle: StyleSheet.create({
    headingBox: { width: '100%', marginTop: -w1(35), paddingBottom: w1(40), zIndex: 9 },
  }),
}

/** The main colours under further names. */
export const global_mainColor = {
  backgroundColor: colors.page,
  mainColor: colors.main,
  mainColorOpacityBg: colors.mainSoft,
  textBlack: colors.title,
}

export const multiStateColors = {
  background_native: colors.surface,
  text_import9: colors.main,
  text_import: colors.text,
  white: colors.surface,
}
