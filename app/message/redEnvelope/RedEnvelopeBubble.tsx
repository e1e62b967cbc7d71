import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { BubbleProps } from '../bubbles/bubble'
import { useChat } from '../chat/chatContext'
import { DEFAULT_GREETING, redColors } from './look'
import { RedEnvelopeIcon } from './RedEnvelopeIcon'

const OPEN = '未领取'

export function RedEnvelopeBubble({ message: { envelope } }: BubbleProps) {
  const { status, data } = useChat().envelopes?.[envelope.relationCode ?? ''] ?? {}
  const claimed = data?.amount ? '已领取' : '已被领完'
  const state = status === 2 ? claimed : status === 3 ? '已过期' : OPEN
  return (
    <View
      collapsable={false}
      needsOffscreenAlphaCompositing
      testID="red-envelope"
      style={[styles.card, state !== OPEN && styles.done]}
    >
      <View style={styles.top}>
        <RedEnvelopeIcon height={w1(40)} />
        <View style={styles.texts}>
          <AppText numberOfLines={1} style={[type.title, styles.white]}>
            {envelope.contentText || DEFAULT_GREETING}
          </AppText>
          <AppText style={[type.note, styles.white]}>{state}</AppText>
        </View>
      </View>
      <AppText style={[type.tiny, styles.white, styles.kind]}>
        {envelope.attachedType ? '任务红包' : '普通红包'}
      </AppText>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    width: w1(230),
    height: w1(86),
    paddingHorizontal: w1(12),
    borderRadius: 6,
    backgroundColor: redColors.bubble,
  },
  done: { opacity: 0.4 },
  top: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: w1(10) },
  texts: { flex: 1 },
  white: { color: colors.onMain },
  kind: { paddingVertical: w1(4), borderTopWidth: StyleSheet.hairlineWidth, borderColor: colors.onMainMuted },
})
