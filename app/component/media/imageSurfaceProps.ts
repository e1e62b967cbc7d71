export interface ImageCorners {
  borderRadius?: number
  borderTopLeftRadius?: number
  borderTopRightRadius?: number
  borderBottomLeftRadius?: number
  borderBottomRightRadius?: number
}

/** The bare picture, on the phone and in a browser. */
export interface ImageSurfaceProps {
  uri: string
  width: number
  height: number
  fit?: 'cover' | 'contain' | 'fill' | 'scale-down'
  corners?: ImageCorners
  /** Lies around the picture. */
  borderWidth?: number
  borderColor?: string
  /** Shows until the picture has loaded. */
  ground?: string
  /** Does not wait until it comes into sight. */
  eager?: boolean
  onLoad?: (size: { width: number; height: number }) => void
  onError?: () => void
  /** Loaded or failed. */
  onLoadEnd?: () => void
}
