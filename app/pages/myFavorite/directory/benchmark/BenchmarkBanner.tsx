import Award from 'lucide-react-native/icons/award'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { GradientGround } from '../../../../component/layout/GradientGround'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, radius, type } from '../../../../component/theme'

/** The benchmark programme has colours of its own: gold on night blue. */
export const programmeColors = {
  night: '#1B2550',
  dusk: '#3B4C96',
  gold: '#FFDFA0',
  text: '#FFFFFFB3',
  card: '#FFFFFF14',
}

interface Props {
  title: string
  text: string
  height?: number
  onPress: () => void
}

/** Leads to the benchmark enterprises, or into their programme. */
export function BenchmarkBanner({ title, text, height = w1(104), onPress }: Props) {
  return (
    <Press
      onPress={onPress}
      accessibilityLabel={title}
      aria-valuetext={text}
      activeOpacity={0.9}
      style={[styles.banner, { height }]}
    >
      <GradientGround from={programmeColors.night} to={programmeColors.dusk} sideways />
      <View style={styles.content}>
        <View>
          <AppText style={styles.title}>{title}</AppText>
          <AppText style={styles.text}>{text}</AppText>
        </View>
        <Award size={height * 0.55} color={programmeColors.gold} strokeWidth={1.5} />
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  banner: { width: w1(343), alignSelf: 'center', borderRadius: radius.card, overflow: 'hidden' },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(20),
  },
  title: { ...type.heading, color: programmeColors.gold },
  text: { ...type.note, marginTop: w1(4), color: colors.onMainMuted },
})
