import { StyleSheet, View } from 'react-native'
import { shareEarnings } from '../../core/share/shareEarnings'
import type { GoodsEvent } from '../../core/types/goods'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  data?: GoodsEvent | null
  isMineClerk?: boolean
  isStaff?: number
}

/** Tells what the user earns when shared goods are sold. */
export function ShareGoodsHeader({ data, isMineClerk, isStaff }: Props) {
  if (!data) return null
  return (
    <View style={styles.header}>
      <AppText style={styles.title}>分享商品</AppText>
      <View style={styles.lines}>
        {shareEarnings(data, isMineClerk, isStaff).map(({ label, amount }) => (
          <AppText key={label} style={styles.line}>
            {`${label}${amount}元`}
          </AppText>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { alignItems: 'center' },
  title: { fontSize: 14, color: colors.text },
  lines: { flexDirection: 'row' },
  line: { margin: w1(5), marginBottom: 0, fontSize: 12, color: colors.danger },
})
