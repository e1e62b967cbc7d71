import { useContext, useEffect, useLayoutEffect, useState } from 'react'
import { Image, type ImageProps } from 'react-native'
import { CapturedPictures, PictureLoad } from './capturedPictures'

/**
 * A picture inside a `CapturedView`, which waits for it. It does not fade in, or the capture would be pale.
 * `NetImage` draws it there by itself.
 */
export function CapturedImage({ onLoad, onError, ...props }: ImageProps & { source: { uri: string } }) {
  const views = useContext(CapturedPictures)
  const [attempt, setAttempt] = useState(0)
  const [load] = useState(() => new PictureLoad(() => setAttempt(now => now + 1)))
  const { uri } = props.source

  useLayoutEffect(() => {
    if (uri) load.begin()
    else load.end(true)
  }, [uri, load])
  useEffect(() => {
    for (const pictures of views) pictures.add(load)
    return () => {
      for (const pictures of views) pictures.delete(load)
    }
  }, [views, load])

  return (
    <Image
      {...props}
      key={`${attempt} ${uri}`}
      fadeDuration={0}
      onLoad={event => {
        load.end(true)
        onLoad?.(event)
      }}
      onError={event => {
        load.end(false)
        onError?.(event)
      }}
    />
  )
}
