import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import type { Growth } from './memberCardRules'
import type { MemberCardTheme } from './memberCardThemes'

/** A bar with what a member still needs for the next level. */
export function GrowthBar({ growth: { percent, next }, theme }: { growth: Growth; theme: MemberCardTheme }) {
  const { color, growthValueText } = theme
  const words = [styles.text, { color: growthValueText }]
  return (
    <>
      <View style={styles.bar}>
        <View style={[styles.line, { flex: percent, backgroundColor: `${color}80` }]} />
        <View style={[styles.dot, { backgroundColor: next ? color : `${color}30` }]} />
        <View style={[styles.line, { flex: 100 - percent, backgroundColor: `${color}30` }]} />
      </View>
      {next ? (
        <View style={styles.row}>
          <AppText style={words}>升级VIP{next.level}还需</AppText>
          <AppText style={[styles.text, styles.pill, { color: `${color}80`, backgroundColor: `${color}30` }]}>
            {next.missing}
          </AppText>
          <AppText style={words}>成长值</AppText>
        </View>
      ) : (
        <AppText style={[styles.text, { color: `${color}60` }]}>您已达到最高级</AppText>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  bar: { width: w1(128), height: w1(14), flexDirection: 'row', alignItems: 'center' },
  line: { height: 2, borderRadius: 2 },
  dot: { width: 3, height: 3, borderRadius: 2 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: w1(3) },
  text: { fontSize: 11 },
  pill: { paddingHorizontal: w1(4), fontWeight: '500', borderRadius: 6 },
})
