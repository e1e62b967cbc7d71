/** Plans how to cut and shrink a picture. Sizes are in pixels; a plan of null leaves the picture as it is. */
export interface Size {
  width: number
  height: number
}

export interface Edit {
  crop?: Size & { originX: number; originY: number }
  /** Width to scale to, after cutting. */
  width?: number
  /** Degrees, clockwise. */
  rotate?: number
}

/** A phone has no room for several large photos at once. */
export const oneByOne = async <In, Out>(items: In[], work: (item: In) => Promise<Out>): Promise<Out[]> => {
  const done: Out[] = []
  for (const item of items) done.push(await work(item))
  return done
}

const scaled = (size: Size, frame: Size) => {
  const scale = Math.min(frame.width / size.width, frame.height / size.height)
  return scale < 1 ? Math.round(size.width * scale) : undefined
}

/** Makes a picture small enough for the frame. */
export const within =
  (frame: Size) =>
  (size: Size): Edit | null => {
    const width = scaled(size, frame)
    return width ? { width } : null
  }

/** Cuts the middle in the proportions of the frame, and makes it small enough for it. */
export const intoFrame =
  (frame: Size) =>
  (size: Size): Edit | null => {
    const ratio = frame.width / frame.height
    const width = Math.min(size.width, Math.round(size.height * ratio))
    const height = Math.min(size.height, Math.round(size.width / ratio))
    if (width === size.width && height === size.height) return within(frame)(size)
    const originX = Math.floor((size.width - width) / 2)
    const originY = Math.floor((size.height - height) / 2)
    return { crop: { originX, originY, width, height }, width: scaled({ width, height }, frame) }
  }

/** The platform takes no picture whose sides are both longer. */
const LARGEST = 4068
/** The shorter side to which one is made smaller: that of a photo of 12 megapixels. */
const USUAL = 3072

/** Makes a photo smaller that has more pixels than the platform takes. */
export const fitForPlatform = ({ width, height }: Size): Edit | null => {
  const shorter = Math.min(width, height)
  return shorter > LARGEST ? { width: Math.round((width * USUAL) / shorter) } : null
}
