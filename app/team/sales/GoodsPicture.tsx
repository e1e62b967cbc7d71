import { View } from 'react-native'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { colors, radius } from '../../component/theme'
import { goodsCover } from '../../core/utils/goodsMedia'
import { toSource } from '../../core/utils/mediaAddress'

interface Props {
  /** JSON text of the goods' media. */
  media?: string
  size: number
  height?: number
}

/** The first picture of goods, or a grey square. */
export function GoodsPicture({ media, size, height = size }: Props) {
  const cover = goodsCover(media)
  const frame = { width: w1(size), height: w1(height), borderRadius: radius.control }
  return (
    <View style={[frame, { backgroundColor: colors.sunken }]}>
      {Boolean(cover) && <NetImage source={toSource(cover)} {...frame} />}
    </View>
  )
}
