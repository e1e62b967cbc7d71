import { View } from 'react-native'
import { Picture, type PictureSource } from '../graphics/Picture'
import { Press, type PressContract } from './Press'

type Props<Data> = PressContract<Data> & {
  image: PictureSource
  imageWidth?: number
  imageHeight?: number
  tintColor?: string
  margin?: number
  accessibilityLabel?: string
}

export function ImageButton<Data>({
  image,
  imageWidth,
  imageHeight,
  tintColor,
  margin = 8,
  ...contract
}: Props<Data>) {
  return (
    <Press {...contract}>
      <View style={{ margin }}>
        <Picture source={image} width={imageWidth} height={imageHeight} tintColor={tintColor} />
      </View>
    </Press>
  )
}
