import Medal from 'lucide-react-native/icons/medal'
import { View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import { look } from '../look'

const medalColors = ['#FFDE0D', '#A0A0A0', '#F9BA2C']

/** `index` counts from 0. The first three places have a medal. */
export function RankBadge({ index }: { index?: number }) {
  if (index === undefined) return null
  const medal = medalColors[index]
  return (
    <View style={[look.row, { gap: w1(2) }]}>
      {medal && <Medal size={w1(15)} color={medal} fill={`${medal}55`} />}
      <AppText
        style={{ fontSize: 12, fontWeight: '700', color: medal ?? colors.muted }}
      >{`NO.${index + 1}`}</AppText>
    </View>
  )
}

/** The `index` for rankings that badge their first three rows only. */
export const medalPlace = (index: number): number | undefined =>
  index < medalColors.length ? index : undefined
