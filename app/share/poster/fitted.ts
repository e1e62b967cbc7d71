interface Size {
  width: number
  height: number
}

/** The largest size of a background that fits into an area; the whole area while it is unknown. */
export const fitted = (area: Size, background?: { w: number; h: number } | null): Size => {
  if (!background?.w || !background.h) return area
  const width = (area.height / background.h) * background.w
  return width > area.width
    ? { width: area.width, height: (area.width / background.w) * background.h }
    : { width, height: area.height }
}
