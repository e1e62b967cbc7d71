export interface Crop {
  left: number
  top: number
  width: number
  height: number
}

/** The middle of a small picture in the proportion 5 : 4. A large picture is resized instead, and gets none. */
export const invitationCrop = (fullWidth: number, fullHeight: number): Crop | null => {
  if (fullWidth > 500 && fullHeight > 400) return null
  const margin = (full: number, part: number) => Math.max(0, Math.floor((full - part) / 2))
  if (fullWidth > fullHeight) {
    const width = Math.floor((5 * fullHeight) / 4)
    return { left: margin(fullWidth, width), top: 0, width, height: fullHeight }
  }
  const height = Math.floor((4 * fullWidth) / 5)
  return { left: 0, top: margin(fullHeight, height), width: fullWidth, height }
}
