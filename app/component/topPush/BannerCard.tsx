import X from 'lucide-react-native/icons/x'
import { type ReactNode, useEffect } from 'react'
import { AccessibilityInfo, StyleSheet, View } from 'react-native'
import { toSource } from '../../core/utils/mediaAddress'
import { Press } from '../buttons/Press'
import { AppLogo } from '../graphics/AppLogo'
import { NetImage } from '../media/NetImage'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors, radius, shadow, type } from '../theme'

interface Props {
  /** The product's logo stands in for a missing one. */
  picture?: string
  name: string
  tag?: string
  /** Shown in a pill when it is above 1. */
  count?: number
  time?: string
  title?: string
  titleLines?: number
  content?: string
  /** A second card peeks out below. */
  isStacked?: boolean
  buttons?: ReactNode
  onPress: () => void
  onClose?: () => void
}

const ICON = w1(18)

/** The white card of all banners and of the rows of unread conversations. */
export function BannerCard(props: Props) {
  const { picture, name, tag, count = 1, time, title, titleLines = 1, content, buttons, onClose } = props
  const news = onClose ? [name, title, content].filter(Boolean).join(' ') : ''
  useEffect(() => {
    if (news) AccessibilityInfo.announceForAccessibility(news)
  }, [news])
  return (
    <View style={styles.area}>
      {props.isStacked && <View style={styles.stack} />}
      <Press accessibilityRole="none" activeOpacity={1} guard={0} onPress={props.onPress} style={styles.card}>
        <View style={styles.header}>
          <View style={styles.icon}>
            {picture ? (
              <NetImage source={toSource(picture)} width={ICON} height={ICON} borderRadius={radius.tag} />
            ) : (
              <AppLogo size={ICON} />
            )}
          </View>
          <AppText numberOfLines={1} style={styles.name}>
            {name}
          </AppText>
          {Boolean(tag) && <AppText style={[styles.pill, styles.tag]}>{tag}</AppText>}
          {count > 1 && <AppText style={styles.pill}>{count}</AppText>}
          <AppText style={styles.time}>{time}</AppText>
          {onClose && (
            <Press accessibilityLabel="关闭横幅" guard={0} hitSlop={16} onPress={onClose}>
              <X size={w1(14)} color={colors.hint} />
            </Press>
          )}
        </View>
        <AppText numberOfLines={titleLines} style={type.strong}>
          {title}
        </AppText>
        {Boolean(content) && (
          <AppText numberOfLines={1} style={styles.content}>
            {content}
          </AppText>
        )}
        {Boolean(buttons) && <View style={styles.buttons}>{buttons}</View>}
      </Press>
    </View>
  )
}

export function BannerButton({ label, onPress }: { label: string; onPress: () => void }) {
  return (
    <Press guard={0} onPress={onPress} style={styles.button}>
      <AppText style={styles.content}>{label}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  area: { width: w1(367), alignSelf: 'center' },
  card: {
    gap: w1(4),
    padding: w1(12),
    borderRadius: radius.card,
    backgroundColor: colors.surface,
    ...shadow.float,
  },
  stack: {
    position: 'absolute',
    left: w1(6),
    bottom: -w1(8),
    width: w1(355),
    height: w1(40),
    borderRadius: 14,
    backgroundColor: colors.line,
  },
  header: { flexDirection: 'row', alignItems: 'center', gap: w1(6), marginBottom: w1(4) },
  // A browser would drag the picture instead of the banner.
  icon: { pointerEvents: 'none' },
  name: { ...type.note, flexShrink: 1, color: colors.muted },
  pill: {
    ...type.tiny,
    paddingHorizontal: w1(5),
    overflow: 'hidden',
    borderRadius: radius.pill,
    color: colors.onMain,
    backgroundColor: colors.badge,
  },
  tag: { borderRadius: radius.tag, color: colors.main, backgroundColor: colors.mainSoft },
  time: { ...type.note, flexGrow: 1, textAlign: 'right', color: colors.hint },
  content: { ...type.body, color: colors.text },
  buttons: { flexDirection: 'row', gap: w1(10), marginTop: w1(6) },
  button: {
    flex: 1,
    height: w1(32),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.control,
    backgroundColor: colors.sunken,
  },
})
