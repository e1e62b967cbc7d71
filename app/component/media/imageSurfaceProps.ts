export interface ImageCorners {
  borderRadius?: number
  borderTopLeftRadius?: number
  borderTopRightRadius?: number
  borderBottomLeftRadius?: number
  borderBottomRightRadius?: number
}

/** Props of the picture view under `NetImage`, which has a version for the browser. */
export interface ImageSurfaceProps {
  uri: string
  width: number
  height: number
  fit?: 'cover' | 'contain' | 'fill' | 'scale-down'
  corners?: ImageCorners
  /** A border around the picture, outside of its size. */
  borderWidth?: number
  borderColor?: string
  /** Background colour until the picture has loaded. */
  ground?: string
  /** Loads at once, not when the picture comes into view. */
  eager?: boolean
  /** Draws all pixels of a contained picture, for somebody who may zoom it. A browser always does. */
  isDetailed?: boolean
  /** A capture of the view around it is also taken while this picture is broken. */
  isOptional?: boolean
  onLoad?: (size: { width: number; height: number }) => void
  onError?: () => void
  /** Called when the picture has loaded or failed. */
  onLoadEnd?: () => void
}
