import { useContext } from 'react'
import type { ImageSurfaceProps } from './imageSurfaceProps'
import { NearView } from './nearView'

/** Milliseconds. Pictures that load within this time appear together. */
const TOGETHER = 150

const loaded = new Set<HTMLImageElement>()
let shownAt = 0

const showLoaded = () => {
  shownAt = Date.now()
  for (const picture of loaded) {
    picture.style.visibility = ''
    picture.parentElement!.style.backgroundColor = ''
  }
  loaded.clear()
}

/** Every change of the page costs a moving list a frame, so its pictures do not appear one by one. */
const appear = (picture: HTMLImageElement) => {
  if (!loaded.size) setTimeout(showLoaded, Math.max(0, shownAt + TOGETHER - Date.now()))
  loaded.add(picture)
}

export function ImageSurface(props: ImageSurfaceProps) {
  const { uri, width, height, fit = 'cover', corners, borderWidth = 0, borderColor, ground, eager } = props
  const isNear = useContext(NearView)
  return (
    <div
      // A new element for each picture, so that the old one does not show while the new one loads.
      key={uri}
      style={{
        ...corners,
        width,
        height,
        border: borderWidth ? `${borderWidth}px solid ${borderColor}` : undefined,
        backgroundColor: ground,
        flexShrink: 0,
      }}
    >
      <img
        src={uri}
        alt=""
        draggable={false}
        data-optional={props.isOptional}
        decoding="async"
        loading={eager || isNear ? 'eager' : 'lazy'}
        style={{
          ...corners,
          width,
          height,
          objectFit: fit,
          display: 'block',
          visibility: isNear ? 'hidden' : undefined,
        }}
        onLoad={({ currentTarget }) => {
          appear(currentTarget)
          props.onLoad?.({ width: currentTarget.naturalWidth, height: currentTarget.naturalHeight })
          props.onLoadEnd?.()
        }}
        onError={({ currentTarget }) => {
          // The grey ground looks better than the browser's broken icon.
          currentTarget.style.visibility = 'hidden'
          props.onError?.()
          props.onLoadEnd?.()
        }}
      />
    </div>
  )
}
