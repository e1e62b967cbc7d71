import X from 'lucide-react-native/icons/x'
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { look, roomColors } from './look'
import { useStage } from './stage'

interface Props {
  title?: ReactNode
  /** The share of the room's height that the sheet takes in portrait. By default it is as high as its content. */
  part?: number
  /** Gives the sheet a dark background in portrait too. */
  dark?: boolean
  onClose: () => void
  children: ReactNode
}

/**
 * A panel over the video: at the bottom in portrait, at the right in landscape. It is not a `Modal`, because a
 * `Modal` would not turn with the room.
 */
export function RoomSheet({ title, part, dark, onClose, children }: Props) {
  const { isLandscape } = useStage()
  const isDark = dark || isLandscape
  const place = isLandscape
    ? styles.side
    : [styles.bottom, part ? { height: `${part * 100}%` as const } : null]
  return (
    <View style={[StyleSheet.absoluteFill, isLandscape && styles.across]}>
      <Press onPress={onClose} accessibilityLabel="收起" style={look.fill} />
      <View
        collapsable={false}
        style={[place, { backgroundColor: isDark ? roomColors.sheet : colors.surface }]}
      >
        <View style={styles.head}>
          {typeof title === 'string' ? (
            <AppText numberOfLines={1} style={[isDark ? look.title : type.title, look.fill]}>
              {title}
            </AppText>
          ) : (
            <View style={look.fill}>{title}</View>
          )}
          <Press onPress={onClose} accessibilityLabel="关闭面板" hitSlop={w1(12)}>
            <X size={w1(20)} color={isDark ? roomColors.faint : colors.hint} />
          </Press>
        </View>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  across: { flexDirection: 'row' },
  bottom: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card, overflow: 'hidden' },
  side: { width: w1(340) },
  head: {
    height: w1(48),
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(16),
    paddingHorizontal: w1(16),
  },
})
