import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Note, Section } from '../../component/form/rows'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { MerchantFeeInfo, PayWay } from '../../core/types/fees'
import { priceOf, priceText, yuan } from './feeRules'

interface Props {
  title: string
  fee: MerchantFeeInfo | null
  way?: PayWay
  isFailed: boolean
  problem?: string | null
  onReload: () => void
}

interface LineProps {
  name: string
  fee?: number
  text?: string | null
}

export function AmountLine({ name, ...price }: LineProps) {
  return (
    <View style={styles.line}>
      <AppText style={styles.name}>{name}</AppText>
      <AppText style={type.body}>{priceText(price)}</AppText>
    </View>
  )
}

/** The lines of a fee and its total, or the way to ask for it again. */
export function FeeLines({ title, fee, way, isFailed, problem, onReload }: Props) {
  if (isFailed) {
    return (
      <Section title={title}>
        <Press once onPress={onReload} style={styles.failed}>
          {problem && <Note color={colors.danger}>{problem}</Note>}
          <Note color={colors.main}>费用信息加载失败，点击重新加载</Note>
        </Press>
      </Section>
    )
  }
  const first = fee && priceOf(fee, way)
  return (
    <Section title={title}>
      {fee?.list?.map((line, place) => (
        <AmountLine key={place} {...line} />
      ))}
      <View style={[styles.line, styles.total]}>
        <AppText style={[styles.name, type.strong]}>总计</AppText>
        {fee && <AppText style={styles.sum}>{yuan(fee.fee)}</AppText>}
        <Note>{fee ? (fee.text ?? '') : '--'}</Note>
      </View>
      {fee && first !== fee.fee && <AmountLine name="本次支付" fee={first!} />}
    </Section>
  )
}

const styles = StyleSheet.create({
  line: { minHeight: w1(32), flexDirection: 'row', alignItems: 'center' },
  name: { ...type.body, flex: 1, color: colors.text },
  total: {
    minHeight: w1(48),
    marginTop: w1(6),
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: colors.line,
  },
  sum: { ...type.heading, color: colors.main },
  failed: { alignItems: 'center', paddingVertical: w1(16) },
})
