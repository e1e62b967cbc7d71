import { View } from 'react-native'
import { NetImage, type NetImageProps } from '../../component/media/NetImage'
import { colors } from '../../component/theme'

const CORNER = 3

interface Props {
  source?: NetImageProps['source']
  width?: number
  height?: number
  borderWidth?: number
}

/** A picture in a thin white frame. */
export function FramedImage({ source, width = 68, height = 68, borderWidth = 2 }: Props) {
  return (
    <View
      style={{ width, height, padding: borderWidth, borderRadius: CORNER, backgroundColor: colors.surface }}
    >
      {source && (
        <NetImage
          source={source}
          width={width - 2 * borderWidth}
          height={height - 2 * borderWidth}
          borderRadius={CORNER}
          isOptional
        />
      )}
    </View>
  )
}
