import IdCard from 'lucide-react-native/icons/id-card'
import { View } from 'react-native'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'
import { toSource } from '../../../core/utils/mediaAddress'

export function PaperPicture({ headimg }: { headimg?: string }) {
  if (headimg)
    return (
      <NetImage source={toSource(headimg)} width={w1(68)} height={w1(68)} borderRadius={radius.control} />
    )
  return (
    <View style={{ padding: w1(18), borderRadius: radius.control, backgroundColor: colors.sunken }}>
      <IdCard size={w1(32)} color={colors.hint} />
    </View>
  )
}
