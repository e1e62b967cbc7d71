import { StyleSheet } from 'react-native'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { filterMero } from '../../core/utils/memo'
import type { AnyOrder } from '../../core/utils/orderLines'
import { DetailCard } from './DetailCard'

/** What the buyer wrote. Choices that the memo carries stand with the goods. */
export function OrderRemarkBlock({ data: { customerOrderMemo } }: { data: AnyOrder }) {
  const { Memos } = filterMero(customerOrderMemo)
  if (!Memos) return null
  return (
    <DetailCard row>
      <AppText style={type.title}>备注</AppText>
      <AppText style={styles.text}>{Memos}</AppText>
    </DetailCard>
  )
}

const styles = StyleSheet.create({
  text: { ...type.body, flex: 1, marginLeft: 24, textAlign: 'right', color: colors.text },
})
