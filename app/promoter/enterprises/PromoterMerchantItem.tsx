import Phone from 'lucide-react-native/icons/phone'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Divider } from '../../component/layout/Divider'
import { fittedFont, w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { merchantName } from '../../core/merchantTypes'
import { dial } from '../../core/routing/phone'
import { format } from '../../core/utils/dates'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import { common, Pill } from '../parts'
import type { PromotedMerchant } from '../types'

interface Props {
  data: PromotedMerchant
  onPress: (data: PromotedMerchant) => void
}

/** An enterprise that came through a promoter. A smart card has no home to open. */
export function PromoterMerchantItem({ data, onPress }: Props) {
  const phone = data.phone?.split(',').find(Boolean)
  const period = [data.checkInST, data.checkInET]
    .map(time => format(Math.round(time), 'YYYY年MM月DD日 HH:mm:ss'))
    .join(' 至 ')
  return (
    // No button role: the card holds a button of its own.
    <Press
      testID="promotedMerchant"
      accessibilityRole="none"
      data={data}
      onPress={data.merchantType === '365' ? null : onPress}
      style={common.card}
    >
      <View style={common.row}>
        <AppText numberOfLines={1} style={[type.strong, common.fill]}>
          {filter365Name(merchantName(data))}
        </AppText>
        {Boolean(data.tagName) && <Pill text={data.tagName} color={colors.onMain} background={colors.main} />}
      </View>
      <Divider />
      <View style={styles.period}>
        <View style={common.row}>
          <AppText style={[common.note, common.fill]}>入驻起止时间</AppText>
          {phone && Date.now() > data.checkInET ? (
            <Press onPress={() => dial(phone)} hitSlop={12} style={styles.call}>
              <Phone size={w1(12)} color={colors.main} />
              <AppText style={[type.note, { color: colors.main }]}>电话回访</AppText>
            </Press>
          ) : null}
        </View>
        <AppText style={styles.dates}>{period}</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  period: { gap: w1(4) },
  dates: { ...type.note, fontSize: fittedFont(12) },
  call: { ...common.row, gap: w1(4) },
})
