import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { Badge } from '../cards/Badge'
import { look, radarColors } from '../frame/look'
import { clientLabel, roleLabel, shareLabel, visitLabel } from '../rules'
import type { SourceLevel, ThingType } from '../types'

const LEVEL = 56

function Level({ customer, role, client, type: kind, isLast }: SourceLevel & { isLast: boolean }) {
  return (
    <View style={styles.level}>
      <View style={styles.rail}>
        <View style={[styles.halo, isLast && styles.lit]}>
          <View style={isLast ? styles.end : styles.dot} />
        </View>
        {!isLast && <View style={styles.line} />}
      </View>
      <View style={styles.texts}>
        <View style={look.row}>
          <AppText numberOfLines={1} style={styles.name}>
            {customer}
          </AppText>
          {Boolean(roleLabel(role)) && <Badge text={roleLabel(role)} />}
        </View>
        <AppText style={styles.channel}>{clientLabel(client) + shareLabel(kind)}</AppText>
      </View>
    </View>
  )
}

/** Who led a customer here, from the origin down. Without levels it says what he looked at first. */
export function SourceChain({ levels, firstType }: { levels: SourceLevel[]; firstType?: ThingType }) {
  return (
    <View style={[look.card, styles.card]}>
      <AppText style={styles.title}>{`客户来源层级：共${levels.length}层`}</AppText>
      <View style={styles.body}>
        <AppText style={styles.label}>
          {levels.length ? '溯源：' : `从app查看${visitLabel(firstType)}`}
        </AppText>
        <View style={look.fill}>
          {levels.map((level, place) => (
            <Level key={place} {...level} isLast={place === levels.length - 1} />
          ))}
        </View>
      </View>
    </View>
  )
}

const circle = (size: number) => ({ width: size, height: size, borderRadius: radius.pill })

const styles = StyleSheet.create({
  card: { paddingHorizontal: w1(14) },
  title: { ...type.strong, lineHeight: 48 },
  body: { minHeight: LEVEL, flexDirection: 'row', gap: 8 },
  label: { ...look.note, lineHeight: 20 },
  level: { height: LEVEL, flexDirection: 'row', gap: 10 },
  rail: { alignItems: 'center' },
  halo: { ...circle(20), alignItems: 'center', justifyContent: 'center' },
  lit: { backgroundColor: `${colors.main}1A` },
  dot: { ...circle(8), backgroundColor: radarColors.chain },
  end: { ...circle(12), backgroundColor: colors.main },
  line: { flex: 1, width: 1, backgroundColor: radarColors.chain },
  texts: { flex: 1, gap: 4 },
  name: { ...type.body, flexShrink: 1 },
  channel: { ...type.tiny, color: colors.hint },
})
