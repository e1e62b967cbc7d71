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
