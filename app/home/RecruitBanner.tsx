import { Image, StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { Press } from '../component/buttons/Press'
import { GradientGround } from '../component/layout/GradientGround'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius } from '../component/theme'
import { useIsFirstRender } from '../core/hooks/useIsFirstRender'
import { openView } from '../core/routing/open'
import partners from '../img/partners.webp'

const WIDTH = 351
const HEIGHT = 88
/** The right end of the gradient. */
const endColor = '#7C8CFF'

const showProgramme = () => openView('TeamRecruitSquareExample')

/** A banner that opens the introduction of the partner programme. */
export function RecruitBanner() {
  const isFirst = useIsFirstRender()
  return (
    <Press onPress={showProgramme} activeOpacity={0.9} style={[styles.banner, isFirst && styles.plain]}>
      {!isFirst && <Content />}
    </Press>
  )
}

function Content() {
  return (
    <>
      <GradientGround from={colors.main} to={endColor} sideways />
      <Svg width={w1(WIDTH)} height={w1(HEIGHT)} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} style={styles.ground}>
        <Circle cx="290" cy="44" r="62" fill={colors.onMain} opacity={0.12} />
        <Circle cx="330" cy="4" r="44" fill={colors.onMain} opacity={0.1} />
      </Svg>
      <View style={styles.texts}>
        <AppText style={styles.title}>事业合伙人招募</AppText>
        <AppText style={styles.text}>分享身边好货，多一份收入</AppText>
      </View>
      <Image source={partners} style={styles.picture} />
    </>
  )
}

const styles = StyleSheet.create({
  banner: {
    width: w1(WIDTH),
    height: w1(HEIGHT),
    alignSelf: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
    justifyContent: 'center',
  },
  /** Until the gradient shows. */
  plain: { backgroundColor: colors.main },
  ground: { position: 'absolute', top: 0, left: 0 },
  texts: { marginLeft: w1(18), gap: w1(4) },
  title: { fontSize: 18, fontWeight: '700', color: colors.onMain },
  text: { fontSize: 12, color: colors.onMainMuted },
  picture: { position: 'absolute', right: w1(6), bottom: 0, width: w1(130), height: w1(88) },
})
