import { isValidElement, type ReactElement } from 'react'
import { Image, type ImageSourcePropType } from 'react-native'
import { NetImage, type NetImageProps } from '../media/NetImage'

/** An image source, or an icon component as an element. */
export type PictureSource = ImageSourcePropType | ReactElement

export interface PictureProps {
  source: PictureSource
  width?: number
  height?: number
  tintColor?: string
  resizeMode?: NetImageProps['resizeMode']
}

const isOnline = (source: PictureSource): source is { uri: string } =>
  typeof source === 'object' && 'uri' in source && /^https?:/.test(source.uri ?? '')

/** The picture of a control. An icon keeps its own size and colour. */
export function Picture({ source, width, height, tintColor, resizeMode = 'contain' }: PictureProps) {
  if (isValidElement(source)) return source
  if (isOnline(source) && !tintColor) {
    return <NetImage source={source} width={width} height={height} resizeMode={resizeMode} />
  }
  return (
    <Image
      source={source as ImageSourcePropType}
      resizeMode={resizeMode}
      tintColor={tintColor}
      style={{ width, height }}
    />
  )
}
