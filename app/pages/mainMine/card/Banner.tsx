import type { LucideIcon } from 'lucide-react-native'
import { StyleSheet, View } from 'react-native'
import { AppText } from '../../../component/AppText'
import { CountBadge } from '../../../component/CountBadge'
import { GradientGround } from '../../../component/GradientGround'
import { Press } from '../../../component/Press'
import { w1 } from '../../../component/screenScale'
import { colors, radius } from '../../../component/theme'

interface Props {
  /** Design units. */
  width: number
  height: number
  from: string
  to: string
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

/** An invitation across the page. */
export function Banner(props: Props) {
  const { width, height, from, to, icon: Icon, title, text, action, isMarked, ...press } = props
  return (
    <View style={styles.place}>
      <Press {...press} guard={press.guard ?? 0} activeOpacity={0.9}>
        <View style={[styles.banner, { width: w1(width), height: w1(height) }]}>
          <GradientGround from={from} to={to} sideways />
          <View style={styles.backdrop}>
            <Icon size={w1(height * 1.25)} color="#FFFFFF26" strokeWidth={1.2} />
          </View>
          <View style={styles.texts}>
            <AppText style={styles.title}>{title}</AppText>
            {text && (
              <AppText fontSize={12} style={styles.text}>
                {text}
              </AppText>
            )}
          </View>
          {action && (
            <View style={styles.button}>
              <AppText fontSize={12} style={{ color: from, fontWeight: '600' }}>
                {action}
              </AppText>
            </View>
          )}
        </View>
        <CountBadge type="circle" count={Number(isMarked ?? 0)} propsStyles={styles.dot} />
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', marginTop: w1(10) },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: w1(16),
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  backdrop: { position: 'absolute', right: w1(76), top: 0, bottom: 0, justifyContent: 'center' },
  texts: { gap: w1(2) },
  title: { fontSize: 15, fontWeight: '600', color: colors.onMain },
  text: { color: '#FFFFFFD9' },
  button: {
    paddingHorizontal: w1(12),
    paddingVertical: w1(5),
    borderRadius: radius.pill,
    backgroundColor: colors.surface,
  },
  dot: { top: -w1(2), right: -w1(2) },
})
