import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import type { GoodsEvent } from '../../core/types/goods'
import { saleNotice } from './saleState'

/** Says over the buttons why goods are not on sale. */
export function SaleStrip({ data }: { data: GoodsEvent }) {
  const notice = saleNotice(data, d.user?.merchantCode)
  if (!notice) return null
  return (
    <View style={styles.strip}>
      <AppText style={type.strong}>{notice.title}</AppText>
      {notice.reasons.map(reason => (
        <AppText key={reason} style={styles.reason}>
          {reason}
        </AppText>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  strip: { alignItems: 'center', gap: 2, paddingVertical: w1(8), backgroundColor: colors.line },
  reason: { ...type.note, color: colors.muted },
})
