import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { ChevronRightIcon } from '../../component/icons'
import { w1 } from '../../component/screenScale'
import { colors, radius, type } from '../../component/theme'
import { copyText } from '../../core/copyText'
import { readPayload } from '../../core/messageCenter/payload'
import { openTarget } from '../../core/routing/open'
import { touchRouterWechat } from '../../core/routing/wechatRoute'
import { d } from '../../core/state'
import type { MessageCenterRecord } from '../../core/types/messages'
import { jumpCheckin } from './jumpCheckin'
import { MessageBody } from './MessageBody'
import { messageTime, rowTarget } from './messageFacts'
import { Line, rowStyles as row, Thumb } from './rowParts'

interface Props {
  data?: MessageCenterRecord | null
  /** Called at every tap, before the row opens its target. */
  onPress?: (record: MessageCenterRecord) => void
  onDelete?: (id: string) => void
}

/** One message of the message centre. */
export function MessageItem({ data, onPress, onDelete }: Props) {
  if (!data) return null
  const payload = readPayload(data.json)
  const target = rowTarget(data, Boolean(d.user))
  const { merchantCode: code, merchantName, merchantHeadimg } = payload ?? {}
  const hasHeader = Boolean(code && merchantName)
  const tap = () => {
    onPress?.(data)
    if (target === 'coupon') jumpCheckin(payload)
    else openTarget(target)
  }
  const copyAndDelete = () => {
    copyText(data.content, '已复制！')
    onDelete?.(data.id)
  }
  return (
    <Press
      testID="message"
      guard={2000}
      accessibilityRole="none"
      onPress={tap}
      onLongPress={copyAndDelete}
      style={row.card}
    >
      <View style={row.row}>
        {hasHeader && (
          <Press
            onPress={() => touchRouterWechat(code, 'home', { code })}
            style={[row.row, styles.enterprise]}
          >
            {Boolean(merchantHeadimg) && <Thumb address={merchantHeadimg} size={20} isRound />}
            <Line text={merchantName} style={[type.strong, styles.name]} />
          </Press>
        )}
        <View style={row.fill}>
          <Line text={data.title} style={hasHeader ? row.note : type.strong} />
        </View>
        <Line text={messageTime(data)} style={styles.time} />
        {data.isRead === 0 && <View testID="unread" style={styles.dot} />}
        {target && <ChevronRightIcon stroke={colors.hint} />}
      </View>
      <MessageBody record={data} payload={payload} />
    </Press>
  )
}

const styles = StyleSheet.create({
  enterprise: { maxWidth: '45%' },
  name: { flexShrink: 1 },
  time: { ...type.note, color: colors.hint },
  dot: { width: w1(7), height: w1(7), borderRadius: radius.pill, backgroundColor: colors.badge },
})
