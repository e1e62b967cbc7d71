import { Image } from 'expo-image'
import { View } from 'react-native'
import { screenSize } from '../../core/native/screenSize'
import { resizeImg, toUrl } from '../../core/utils/mediaAddress'
import { w1 } from '../screenScale'

interface Props {
  source?: string | null
  width?: number
  height?: number
}

/** A small square picture of a chat or a live room; once here, it is never fetched again. */
export function FastThumbImage({ source, width = screenSize().width / 3, height = width }: Props) {
  const address = resizeImg(toUrl(source), w1(250), w1(250), 'fill')
  return (
    <View style={{ width, height, borderRadius: 5, backgroundColor: '#eeeeee' }}>
      <Image
        source={address}
        recyclingKey={address}
        priority="high"
        cachePolicy="memory-disk"
        style={{ width, height, borderRadius: 5 }}
      />
    </View>
  )
}
