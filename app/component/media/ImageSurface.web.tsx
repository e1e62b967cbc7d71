import { useRef } from 'react'
import type { ImageSurfaceProps } from './imageSurfaceProps'

/** A picture that comes so soon, in milliseconds, stands there at once. */
const SOON = 100

/** Fades in and clears its ground without a drawing of React: long lists load hundreds of pictures. */
const appear = (picture: HTMLImageElement, took: number) => {
  const box = picture.parentElement!
  const clear = () => {
    box.style.backgroundColor = ''
  }
  if (took < SOON) clear()
  else picture.animate([{ opacity: 0 }, { opacity: 1 }], 150).onfinish = clear
}

export function ImageSurface(props: ImageSurfaceProps) {
  const { uri, width, height, fit = 'cover', corners, borderWidth = 0, borderColor, ground, eager } = props
  const asked = useRef({ uri: '', at: 0 })
  if (asked.current.uri !== uri) asked.current = { uri, at: Date.now() }
  return (
    <div
      // Another picture is another element: the old one must not stand in its place.
      key={uri}
      style={{
        ...corners,
        width,
        height,
        border: borderWidth ? `${borderWidth}px solid ${borderColor}` : undefined,
        backgroundColor: ground,
        overflow: 'hidden',
        flexShrink: 0,
      }}
    >
      <img
        src={uri}
        alt=""
        draggable={false}
        decoding="async"
        loading={eager ? 'eager' : 'lazy'}
        style={{ width, height, objectFit: fit, display: 'block' }}
        onLoad={({ currentTarget }) => {
          appear(currentTarget, Date.now() - asked.current.at)
          props.onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight })
          props.onLoadEnd?.()
        }}
        onError={() => {
          props.onError?.()
          props.onLoadEnd?.()
        }}
      />
    </div>
  )
}
