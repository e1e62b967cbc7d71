import type { ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, View } from 'react-native'
import Svg, { Circle } from 'react-native-svg'
import { BackButton } from '../../component/bars/BackButton'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { look, radarColors } from './look'

const BAR = { backgroundColor: 'transparent', titleColor: colors.onMain, statusBarIsWhite: true }

/** A transparent title bar on the radar's picture, and the content over both. */
export function RadarFrame({ title, children }: { title: string; children: ReactNode }) {
  return (
    <View style={styles.screen}>
      <View style={styles.picture}>
        <GradientGround from={colors.main} to={radarColors.sky} />
        <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
          {[40, 85, 130, 175].map(r => (
            <Circle key={r} cx={w1(320)} cy={w1(50)} r={w1(r)} fill={colors.onMain} fillOpacity={0.05} />
          ))}
        </Svg>
      </View>
      <Page
        title={title}
        back={<BackButton white />}
        barProps={BAR}
        backgroundColor="transparent"
        scroll={false}
        contentStyle={styles.content}
      >
        {children}
      </Page>
    </View>
  )
}

export function RadarPullHeader() {
  return (
    <View style={[look.row, styles.pull]}>
      <ActivityIndicator color={colors.main} />
      <AppText style={[type.note, { color: colors.main }]}>Loading...</AppText>
    </View>
  )
}
RadarPullHeader.height = () => 48

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  picture: { position: 'absolute', left: 0, right: 0, height: w1(240) },
  content: {
    marginTop: w1(16),
    marginHorizontal: w1(14),
    overflow: 'hidden',
    borderTopLeftRadius: radius.control,
    borderTopRightRadius: radius.control,
  },
  pull: {
    alignSelf: 'center',
    height: 36,
    paddingHorizontal: 14,
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
})
