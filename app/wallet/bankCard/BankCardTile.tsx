import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { BankCardRecord } from '../../core/types/payment'
import { getBankBgImg, getBankIcon } from '../bankIcons'

interface Props<Card> {
  data?: Card | null
  onPress?: (data: Card) => void
}

const WIDTH = w1(315)
const HEIGHT = w1(125)

/** A bank card. Of its number only the last four digits show. */
export function BankCardTile<Card extends Partial<BankCardRecord>>({ data, onPress }: Props<Card>) {
  if (!data) return null
  const { bank, bankName, bankCard = '', isCompanyAccount, isDefault } = data
  return (
    <Press onPress={onPress && (() => onPress(data))} style={styles.tile}>
      <View style={StyleSheet.absoluteFill}>{getBankBgImg(bank, WIDTH, HEIGHT)}</View>
      <View style={styles.row}>
        <View style={styles.icon}>{getBankIcon(bank, w1(24))}</View>
        <View style={styles.names}>
          <AppText numberOfLines={1} style={styles.bank}>
            {bank || bankName || '银行卡'}
          </AppText>
          <AppText style={styles.note}>储蓄卡</AppText>
        </View>
        <View style={styles.marks}>
          {isCompanyAccount === 1 && <AppText style={styles.note}>对公账户</AppText>}
          {isDefault === 1 && <AppText style={styles.note}>默认银行卡</AppText>}
        </View>
      </View>
      <View style={[styles.row, styles.number]}>
        {[0, 1, 2].map(group => (
          <AppText key={group} style={styles.digits}>
            ••••
          </AppText>
        ))}
        <AppText style={styles.digits}>{bankCard.slice(-4)}</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  tile: {
    width: WIDTH,
    height: HEIGHT,
    padding: w1(18),
    alignSelf: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
    borderRadius: radius.card,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  icon: { padding: w1(3), borderRadius: radius.pill, backgroundColor: colors.surface },
  names: { flex: 1 },
  marks: { alignItems: 'flex-end', alignSelf: 'flex-start' },
  bank: { ...type.title, color: colors.onMain },
  note: { ...type.note, color: colors.onMain, opacity: 0.85 },
  number: { justifyContent: 'space-between', paddingLeft: w1(40) },
  digits: { fontSize: 22, fontWeight: '600', color: colors.onMain },
})
