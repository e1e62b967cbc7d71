import FlagIcon from 'lucide-react-native/icons/flag'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { HomeEnterprise } from '../../../core/calls/merchantHome'
import { teamSize } from '../homeRules'
import { merchantHomeApi } from '../merchantHomeApi'
/** Tells how many people an enterprise's team has. `isPartner` is the viewer's role. */
export function EliteMembersBlock({
  data,
  isPartner = -1,
}: {
  data: HomeEnterprise
  isPartner?: number | null
}) {
  const [count, setCount] = useState<number | null>(null)
  const { code: merchantCode, userId, ultimate, channel } = data
  useEffect(() => {
    merchantHomeApi
      .getCountByParentUser({ merchantCode, userId })
      .then(answer => answer.success && setCount(answer.data))
  }, [merchantCode, userId])
  const flag = ultimate === 1 ? colors.title : channel === 1 ? colors.warning : colors.main
  return (
    <View style={styles.row}>
      <FlagIcon size={w1(16)} color={flag} fill={flag} />
      <AppText style={styles.label}>旗下精英</AppText>
      <View>
        <View
          style={[styles.bar, { backgroundColor: ultimate === 1 || channel === 1 ? '#F1DCAF' : '#CBE9FF' }]}
        />
        <AppText style={type.heading}>
          {teamSize(count, isPartner)}
          <AppText style={type.tiny}>人</AppText>
        </AppText>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(8),
    marginHorizontal: w1(16),
    paddingHorizontal: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  label: { ...type.body, flex: 1 },
  bar: { position: 'absolute', left: 0, right: 0, bottom: w1(3), height: w1(5), borderRadius: w1(3) },
})
