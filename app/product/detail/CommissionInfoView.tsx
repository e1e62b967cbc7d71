import { StyleSheet, View } from 'react-native'
import { useSelector } from 'react-redux'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import type { State } from '../../core/store'
import type { GoodsEvent } from '../../core/types/goods'
import { roleIn } from '../productState'
import { commissionTexts } from './commission'

const cardColors = { ground: '#FFF6EF', title: '#A85A1F' }

function Box({ label, amount }: { label: string; amount: string }) {
  return (
    <View style={styles.box}>
      <AppText style={styles.label}>{label}</AppText>
      <AppText numberOfLines={1} style={styles.amount}>
        {`¥ ${amount}`}
      </AppText>
    </View>
  )
}

/** What the staff of an enterprise earn by selling its card goods. Nobody else sees it. */
export function CommissionInfoView({ data }: { data: GoodsEvent }) {
  const role = useSelector((state: State) => roleIn(state, data))
  const isShown = data.typeCode === 'inreward' && data.merchant && data.merchant.merchantType !== '365'
  if (!isShown || role === -1) return null
  const { bonus, managerBonus, own, below } = commissionTexts(role, data)
  return (
    <View style={styles.card}>
      <AppText style={styles.title}>名片商城</AppText>
      <View style={styles.row}>
        {managerBonus && <Box label="事业合伙人提成" amount={managerBonus} />}
        <Box label="共享合伙人提成" amount={bonus} />
      </View>
      {own && (
        <View style={styles.row}>
          <Box label="我销售可获" amount={own} />
          {below && <Box label="下级销售我可获" amount={below} />}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    padding: w1(12),
    gap: w1(8),
    borderRadius: radius.card,
    backgroundColor: cardColors.ground,
  },
  title: { ...type.strong, color: cardColors.title },
  row: { flexDirection: 'row', gap: w1(8) },
  box: {
    flex: 1,
    gap: 2,
    paddingHorizontal: w1(12),
    paddingVertical: w1(8),
    borderRadius: radius.control,
    backgroundColor: colors.surface,
  },
  label: { ...type.note, color: colors.muted },
  amount: { ...type.title, color: colors.price },
})
