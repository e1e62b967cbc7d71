import { View } from 'react-native'
import { NetImage, type NetImageProps } from '../../component/media/NetImage'
import { colors } from '../../component/theme'

const CORNER = 3

interface Props {
  source?: NetImageProps['source']
  width?: number
  height?: number
  backgroundColor?: string
  /** Of the frame, which has the colour of the ground. */
  borderWidth?: number
}

/** A picture in a thin frame. */
export function FramedImage({
  source,
  width = 68,
  height = 68,
  backgroundColor = colors.surface,
  borderWidth = 2,
}: Props) {
  return (
    <View style={{ width, height, padding: borderWidth, borderRadius: CORNER, backgroundColor }}>
      {source && (
        <NetImage
          source={source}
          width={width - 2 * borderWidth}
          height={height - 2 * borderWidth}
          borderRadius={CORNER}
        />
      )}
    </View>
  )
}
