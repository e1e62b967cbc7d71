import FlagIcon from 'lucide-react-native/icons/flag'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, pageMargin, radius, type } from '../../../component/theme'
import type { HomeEnterprise } from '../../../core/calls/merchantHome'
import { useChange } from '../../../core/hooks/lifetime'
import { useAnswer } from '../../../core/hooks/useAnswer'
import { homeColors } from '../homeColors'
import { teamSize } from '../homeRules'
import { merchantHomeApi } from '../merchantHomeApi'

interface Props {
  data: HomeEnterprise
  /** The viewer's role in the enterprise; -1 for a stranger. */
  role: number
  /** Counts the pulls of the page. Each loads the number again. */
  pulls: number
}

/** How many people an enterprise's team has. */
export function EliteMembersBlock({ data, role, pulls }: Props) {
  const { code: merchantCode, userId, ultimate, channel } = data
  const count = useAnswer(
    () => merchantHomeApi.getCountByParentUser({ merchantCode, userId }),
    [merchantCode, userId],
  )
  useChange(pulls, count.refresh)
  const isBrand = ultimate === 1 || channel === 1
  const flag = ultimate === 1 ? colors.title : channel === 1 ? colors.warning : colors.main
  return (
    <View style={styles.row}>
      <FlagIcon size={w1(16)} color={flag} fill={flag} />
      <AppText style={styles.label}>旗下精英</AppText>
      <View>
        <View style={[styles.bar, { backgroundColor: isBrand ? homeColors.gold : homeColors.sky }]} />
        <AppText style={type.heading}>
          {teamSize(count.data, role)}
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
    marginHorizontal: pageMargin,
    paddingHorizontal: w1(14),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
  },
  label: { ...type.body, flex: 1 },
  bar: { position: 'absolute', left: 0, right: 0, bottom: w1(3), height: w1(5), borderRadius: w1(3) },
})
