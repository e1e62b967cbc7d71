import { colors } from '../../component/theme'

/** A title bar in the main colour. */
export const BLUE_BAR = {
  backgroundColor: colors.main,
  titleColor: colors.onMain,
  statusBarIsWhite: true,
  bShowBottomLine: false,
}
