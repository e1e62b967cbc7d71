import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { GradientGround } from '../../../component/layout/GradientGround'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { CountBadge } from '../../../component/text/CountBadge'
import { colors, radius } from '../../../component/theme'
import { CARD_WIDTH } from './WorkbenchCard'

interface Props {
  /** Design units. The picture is never wider than a card; the area that can be pressed may be. */
  width: number
  height: number
  /** The colours of the gradient, from left to right. */
  ground: [string, string]
  /** The colour of texts, icon and button. */
  ink: string
  icon: LucideIcon
  title: string
  text?: string
  /** What the button says. */
  action?: string
  isMarked?: boolean
  onPress: () => void
  onPressLogin?: boolean
  guard?: number
}

/** A coloured banner across the page that invites to something. */
export function Banner(props: Props) {
  const { width, height, ground, ink, icon: Icon, title, text, action, isMarked, guard = 0, ...press } = props
  const size = { width: w1(Math.min(width, CARD_WIDTH)), height: w1(height) }
  return (
    <Press {...press} guard={guard} activeOpacity={0.9} style={[styles.place, { width: w1(width) }]}>
      <View style={[styles.banner, size]}>
        <GradientGround from={ground[0]} to={ground[1]} sideways />
        <View style={styles.backdrop}>
          <Icon size={w1(Math.min(72, height * 1.2))} color={`${ink}1F`} strokeWidth={1.2} />
        </View>
        <View style={styles.texts}>
          <AppText style={[styles.title, { color: ink }]}>{title}</AppText>
          {text && (
            <AppText fontSize={12} style={{ color: `${ink}B3` }}>
              {text}
            </AppText>
          )}
        </View>
        {action && (
          <View style={[styles.button, { backgroundColor: ink }]}>
            <AppText fontSize={12} style={styles.action}>
              {action}
            </AppText>
          </View>
        )}
      </View>
      <CountBadge type="circle" count={Number(isMarked ?? 0)} propsStyles={styles.dot} />
    </Press>
  )
}

const styles = StyleSheet.create({
  place: { alignSelf: 'center', alignItems: 'center', marginTop: w1(10) },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
    borderRadius: w1(12),
    overflow: 'hidden',
  },
  backdrop: { position: 'absolute', right: w1(84), top: 0, bottom: 0, justifyContent: 'center' },
  texts: { gap: w1(2) },
  title: { fontSize: 15, fontWeight: '600' },
  button: { paddingHorizontal: w1(12), paddingVertical: w1(5), borderRadius: radius.pill },
  action: { fontWeight: '600', color: colors.onMain },
  dot: { top: -w1(2), right: -w1(2) },
})
