import { Image, StyleSheet, View } from 'react-native'
import { Press } from '../component/buttons/Press'
import { GradientGround } from '../component/layout/GradientGround'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, radius, type } from '../component/theme'
import partners from '../img/partners.webp'

const bannerColors = { end: '#7C8CFF', disc: '#FFFFFF1F' }

interface Props {
  title?: string
  /** The text of a small white button. */
  label?: string
  smallLabel?: boolean
  onPress?: () => void
}

export function PartnerBanner({ title = '发布招聘合伙人广告', label, smallLabel, onPress }: Props) {
  return (
    <Press onPress={onPress} activeOpacity={0.9} style={styles.banner}>
      <GradientGround from={colors.main} to={bannerColors.end} sideways />
      <View style={styles.disc} />
      <Image source={partners} style={styles.picture} />
      <AppText style={styles.title}>{title}</AppText>
      {Boolean(label) && (
        <View style={styles.button}>
          <AppText style={[smallLabel ? type.tiny : type.note, styles.label]}>{label}</AppText>
        </View>
      )}
    </Press>
  )
}

const styles = StyleSheet.create({
  banner: {
    height: w1(80),
    alignItems: 'flex-start',
    justifyContent: 'center',
    gap: w1(6),
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  disc: {
    position: 'absolute',
    right: 0,
    width: w1(124),
    height: w1(124),
    borderRadius: radius.pill,
    backgroundColor: bannerColors.disc,
  },
  picture: { position: 'absolute', right: w1(6), bottom: 0, width: w1(118), height: w1(80) },
  title: { ...type.heading, marginLeft: w1(18), color: colors.onMain },
  button: {
    marginLeft: w1(18),
    paddingHorizontal: w1(10),
    paddingVertical: w1(3),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  label: { color: colors.main },
})
