import { colors } from '../theme'

export interface TitleBarLook {
  /** Opacity of the title: 0 while the bar lies over pictures, up to 1. */
  opacity: number
  iconColor: string
  backgroundColor: string
}

const STEPS = 256

/** The title bar turns white while the page scrolls to the offset `full`. */
export const titleBarLook = (y: number, full: number): TitleBarLook => {
  if (y >= full) return { opacity: 1, iconColor: colors.title, backgroundColor: `${colors.surface}ff` }
  const step = Math.floor((Math.max(0, y) / full) * STEPS)
  const alpha = step.toString(16).padStart(2, '0')
  return { opacity: step / (STEPS - 1), iconColor: colors.onMain, backgroundColor: colors.surface + alpha }
}
