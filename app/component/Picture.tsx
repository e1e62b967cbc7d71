import { isValidElement, type ReactElement } from 'react'
import { Image, type ImageResizeMode, type ImageSourcePropType } from 'react-native'

/** An image, or a drawn icon. */
export type PictureSource = ImageSourcePropType | ReactElement

interface Props {
  source: PictureSource
  width?: number
  height?: number
  tintColor?: string
  resizeMode?: ImageResizeMode
}

/** The picture of a control. A drawn icon brings its own size and colour. */
export function Picture({ source, width, height, tintColor, resizeMode = 'contain' }: Props) {
  if (isValidElement(source)) return source
  return (
    <Image
      source={source as ImageSourcePropType}
      resizeMode={resizeMode}
      tintColor={tintColor}
      style={{ width, height }}
    />
  )
}
