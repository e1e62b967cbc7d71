import Phone from 'lucide-react-native/icons/phone'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Divider } from '../../component/layout/Divider'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { readPayload } from '../../core/messageCenter/payload'
import { openTarget } from '../../core/routing/open'
import { dial } from '../../core/routing/phone'
import type { MessageCenterRecord } from '../../core/types/messages'
import { hiddenString } from '../../core/utils/texts'
import { viewedTarget, visitorTarget, visitTime } from './messageFacts'
import { Line, rowStyles as row, Thumb } from './rowParts'

const CHANNELS = new Map([
  ['app', '客户来源app阅览'],
  ['wxapp', '客户来源微信好友分享'],
  ['h5', '客户来源朋友圈分享'],
])

interface Props {
  data?: MessageCenterRecord | null
  onDelete?: (id: string) => void
}

/** A message about a visitor: who came, through which channel, and what he looked at. */
export function VisitorMessageItem({ data, onDelete }: Props) {
  if (!data) return null
  const visit = readPayload(data.json, 'data')
  const { name, headimg, phone, client = '', content_before, content_middle, content_after } = visit ?? {}
  const askToDelete = () => onDelete?.(data.id)
  const openViewed = () =>
    openTarget(viewedTarget(data.type, visit), data.type === 'view_clerk' ? 'navigate' : 'navigateAuto')
  return (
    <View testID="visitor-message">
      <Line text={visitTime(data)} style={styles.time} />
      <Press
        accessibilityRole="none"
        guard={2000}
        onPress={() => openTarget(visitorTarget(visit), 'navigateAuto')}
        onLongPress={askToDelete}
        style={row.card}
      >
        <View style={row.row}>
          <Line text="你有访客来啦!" style={[type.strong, row.fill]} />
          <Line text={CHANNELS.get(client)} style={row.tag} />
        </View>
        <Divider />
        {visit && (
          <View style={row.top}>
            <Thumb address={headimg} size={44} />
            <View style={[row.column, styles.visitor]}>
              <View style={row.row}>
                <Line text={name} style={[type.body, styles.name]} />
                <Line text="客户" style={row.tag} />
              </View>
              {phone && (
                <Press hitSlop={6} onPress={() => dial(phone)} style={[row.row, styles.phone]}>
                  <Phone size={w1(13)} color={colors.main} />
                  <Line text={hiddenString(phone, 2, 3)} style={[type.note, styles.highlight]} />
                </Press>
              )}
            </View>
          </View>
        )}
        {Boolean(data.content) && (
          <Press onPress={openViewed} onLongPress={askToDelete}>
            {content_middle ? (
              <AppText style={row.text}>
                {content_before}
                <AppText style={styles.highlight}>{content_middle}</AppText>
                {content_after}
              </AppText>
            ) : (
              <AppText style={row.text}>{data.content}</AppText>
            )}
          </Press>
        )}
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  time: { ...type.note, marginTop: w1(14), textAlign: 'center', color: colors.hint },
  visitor: { justifyContent: 'center' },
  name: { flexShrink: 1 },
  phone: { alignSelf: 'flex-start', gap: w1(4) },
  highlight: { color: colors.main },
})
