import { View } from 'react-native'
import { Picture, type PictureSource } from '../graphics/Picture'
import { Press, type PressContract } from './Press'

interface Props extends PressContract {
  image: PictureSource
  imageWidth?: number
  imageHeight?: number
  tintColor?: string
  margin?: number
  accessibilityLabel?: string
}

export function ImageButton({ image, imageWidth, imageHeight, tintColor, margin = 8, ...contract }: Props) {
  return (
    <Press {...contract}>
      <View style={{ margin }}>
        <Picture source={image} width={imageWidth} height={imageHeight} tintColor={tintColor} />
      </View>
    </Press>
  )
}
