import { useContext, useEffect, useLayoutEffect, useState } from 'react'
import { Image, type ImageProps } from 'react-native'
import { CapturedPictures, PictureLoad } from './capturedPictures'

interface Props extends ImageProps {
  source: { uri: string }
  /** The capture is also taken while this picture is broken, as a portrait that its owner has deleted. */
  isOptional?: boolean
}

/**
 * A picture inside a `CapturedView`, which waits for it. It does not fade in, or the capture would be pale.
 * `NetImage` draws it there by itself.
 */
export function CapturedImage({ isOptional = false, onLoad, onError, ...props }: Props) {
  const views = useContext(CapturedPictures)
  const [attempt, setAttempt] = useState(0)
  const [load] = useState(() => new PictureLoad(() => setAttempt(now => now + 1), isOptional))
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
  useEffect(() => () => load.end(true), [load])

  return (
    <Image
      {...props}
      key={`${attempt} ${uri}`}
      fadeDuration={0}
      // Otherwise React Native halves a poster until no side is longer than 2,048 pixels.
      resizeMethod="none"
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
