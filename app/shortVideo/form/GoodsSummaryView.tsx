import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { GoodsEvent } from '../../core/types/goods'
import { darkColors } from '../look'
import { CaptionedPicture } from './CaptionedPicture'
import { goodsSummary } from './formRules'

const KIND_COLORS: Record<string, string> = {
  物流商品: '#3AA0FF',
  到店商品: colors.main,
  虚拟商品: darkColors.accent,
  定金商品: colors.warning,
}

const Chip = ({ label, color }: { label: string; color?: string }) =>
  label ? <AppText style={[styles.chip, { color, borderColor: color }]}>{label}</AppText> : null

export function GoodsSummaryView({ data, caption }: { data: GoodsEvent; caption?: string }) {
  const { picture, title, price, kind, playType } = goodsSummary(data)
  return (
    <View style={styles.row}>
      {(picture || caption) && <CaptionedPicture uri={picture} size={w1(100)} caption={caption} />}
      <View style={styles.facts}>
        <AppText numberOfLines={2} style={styles.title}>
          {title}
        </AppText>
        <View style={styles.chips}>
          <Chip label={kind} color={KIND_COLORS[kind]} />
          <Chip label={playType ?? ''} color={data.typeCode === 'original' ? colors.hint : colors.warning} />
        </View>
        <AppText style={styles.price}>{price}</AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: w1(12) },
  facts: { flex: 1, height: w1(100), justifyContent: 'space-between' },
  title: { ...type.body, color: darkColors.text },
  chips: { flexDirection: 'row', gap: w1(6) },
  chip: {
    ...type.tiny,
    paddingHorizontal: w1(5),
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: radius.tag,
  },
  price: { ...type.title, color: colors.price },
})
