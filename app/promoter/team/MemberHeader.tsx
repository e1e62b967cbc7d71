import { StyleSheet, View } from 'react-native'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { UNKNOWN } from '../../core/utils/money'
import { common } from '../parts'
import type { PromoterSummary, TeamMember } from '../types'
import { roleName } from './roles'
import { SummaryTabs } from './SummaryTabs'

interface Props {
  member: TeamMember
  /** Missing until it has been loaded. */
  summary?: PromoterSummary
  /** The check-ins of a year that the person is measured against. Without it no progress shows. */
  target?: number
}

/** Who a member of the team is, and what he has brought the user. */
export function MemberHeader({ member, summary, target = 0 }: Props) {
  const { income, merchant } = summary ?? {}
  const count = merchant?.countUserYear ?? 0
  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <Portrait address={member.headimg} size={44} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={type.title}>
            {member.name || '名称'}
          </AppText>
          {target > 0 && (
            <View style={common.row}>
              <AppText style={[type.note, { color: colors.main }]}>{roleName(member)}</AppText>
              <View style={styles.track}>
                <View style={[styles.progress, { width: `${Math.min(1, count / target) * 100}%` }]} />
              </View>
              <AppText style={common.note}>{`年费${summary ? count : UNKNOWN}/${target}`}</AppText>
            </View>
          )}
        </View>
      </View>
      <SummaryTabs
        isKnown={Boolean(summary)}
        incomes={[['TA给我的年费收益', income?.sumUserYear]]}
        counts={[['TA的年费入驻', count]]}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  header: { marginBottom: w1(8), backgroundColor: colors.surface },
  person: { ...common.row, gap: w1(12), paddingHorizontal: w1(16), paddingTop: w1(8) },
  texts: { flex: 1, gap: w1(2) },
  track: {
    width: w1(50),
    height: w1(4),
    borderWidth: 1,
    borderColor: colors.main,
    borderRadius: radius.pill,
  },
  progress: { height: '100%', backgroundColor: colors.main },
})
