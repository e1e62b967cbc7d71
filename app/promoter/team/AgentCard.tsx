import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Divider } from '../../component/layout/Divider'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { common, Pill } from '../parts'
import type { TeamMember } from '../types'
import { agentMark, isAgent, roleName } from './roles'

const agentColor = '#C99A45'

/** One person of a team. */
export function AgentCard({ data, onPress }: { data?: TeamMember; onPress?: (data: TeamMember) => void }) {
  if (!data) return null
  const mark = agentMark(data)
  return (
    <Press data={data} onPress={onPress} style={common.card}>
      <View style={common.row}>
        <Portrait address={data.headimg} size={40} />
        <View style={styles.texts}>
          <View style={common.row}>
            <AppText numberOfLines={1} style={[type.strong, common.fill]}>
              {data.nickname}
            </AppText>
            <AppText style={[type.note, { color: isAgent(data) ? agentColor : colors.main }]}>
              {roleName(data)}
            </AppText>
            {Boolean(mark) && <Pill text={mark} color={colors.onMain} background={colors.main} />}
          </View>
          <AppText style={common.note}>{`Tel:${data.mobile ?? ''}`}</AppText>
        </View>
      </View>
      <Divider />
      <View style={common.row}>
        <AppText style={styles.figure}>{`旗下推广员：${data.promoters ?? 0}人`}</AppText>
        <AppText style={styles.figure}>{`入驻企业：${data.merchants ?? 0}家`}</AppText>
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  texts: { flex: 1, gap: w1(2), marginLeft: w1(2) },
  figure: { ...type.note, flex: 1, color: colors.text },
})
