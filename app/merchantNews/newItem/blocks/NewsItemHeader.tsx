import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { NetImage } from '../../../component/media/NetImage'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { NewsRecord } from '../../../core/types/news'
import { filter365Name, getMerchantInfoHeadimg } from '../../../core/utils/enterpriseLabels'
import { toSource } from '../../../core/utils/mediaAddress'
import type { ItemHeightData } from '../itemHeights'
import { openPublisher } from '../openNews'
import { auditLabel, postTimeText } from '../postFacts'

export interface BlockProps {
  data?: NewsRecord | null
  itemHeightData?: ItemHeightData | null
}

/** The publishing enterprise. Only managers are given unpublished posts, so only they see a state here. */
export function NewsItemHeader({ data, itemHeightData }: BlockProps) {
  if (!data) return null
  const { merchant, typeName, action } = data
  const audit = auditLabel(data)
  return (
    <View style={[styles.head, { height: itemHeightData?.merchantHeadHeight }]}>
      <Press onPress={() => openPublisher(data)} style={styles.publisher}>
        <NetImage
          source={toSource(getMerchantInfoHeadimg(merchant))}
          width={w1(36)}
          height={w1(36)}
          borderRadius={radius.control}
        />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.strong}>
            {filter365Name(merchant?.name)}
          </AppText>
          <AppText numberOfLines={1} style={styles.note}>
            {[postTimeText(data), !action && typeName].filter(Boolean).join(' · ')}
          </AppText>
        </View>
      </Press>
      {audit && <AppText style={styles.state}>{audit}</AppText>}
    </View>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: w1(8) },
  publisher: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  texts: { flexShrink: 1 },
  note: { ...type.note, color: colors.hint },
  state: {
    ...type.tiny,
    flexShrink: 0,
    color: colors.danger,
    padding: w1(4),
    borderRadius: radius.tag,
    backgroundColor: colors.dangerSoft,
  },
})
