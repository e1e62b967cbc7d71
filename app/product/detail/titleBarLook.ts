export interface TitleBarLook {
  /** From 0 over the pictures to 1. */
  opacity: number
  iconColor: string
  backgroundColor: string
}

const STEPS = 256

/** The title bar turns white while the page scrolls by two thirds of its width. */
export const titleBarLook = (y: number, width: number): TitleBarLook => {
  const full = (width * 2) / 3
  if (y >= full) return { opacity: 1, iconColor: '#323232', backgroundColor: '#ffffffff' }
  const step = Math.floor((Math.max(0, y) / full) * STEPS)
  const alpha = step.toString(16).padStart(2, '0')
  return { opacity: step / (STEPS - 1), iconColor: '#ffffff', backgroundColor: `#ffffff${alpha}` }
}

interface Scroll {
  y: number
  /** Heights of what shows and of the whole page. */
  window: number
  content: number
  /** Where the last two of the three sections begin. */
  tops: [number, number]
}

const END = 50

/** The section that shows. The last one is often too short to reach the top: the end of the page is its own. */
export const sectionAt = ({ y, window, content, tops: [details, notes] }: Scroll): number => {
  if (y > notes || y + window >= content - END) return 2
  return y >= details ? 1 : 0
}
