export interface BlockPlace {
  y: number
  height: number
}

/**
 * The index of the video block that plays: the first one that reaches into the viewport, if less than a third of it
 * is cut off. -1 for none.
 */
export const videoInView = (videos: Map<number, BlockPlace>, offset: number, viewport: number): number => {
  const isShown = (point: number) => point >= offset && point <= offset + viewport
  const first = [...videos]
    .sort(([a], [b]) => a - b)
    .find(([, { y, height }]) => isShown(y) || isShown(y + height / 3))
  if (!first) return -1
  const [index, { y, height }] = first
  const cutOff = offset > y ? offset - y : y + height - offset - viewport
  return cutOff < height / 3 ? index : -1
}
