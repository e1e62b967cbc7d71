import RefreshCw from 'lucide-react-native/icons/refresh-cw'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius } from '../../component/theme'
import { useModel } from '../../core/hooks/Model'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { format } from '../../core/utils/dates'
import { filter365Name } from '../../core/utils/enterpriseLabels'
import { look, roomColors } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import type { RoomFigures } from '../room/RoomFigures'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { LiveRecordingControl, type RecordingProps } from './LiveRecordingControl'

interface Props {
  figures: RoomFigures
  enterprise: Enterprise | null
  chatroom: LiveChatroom | null
  /** The host has an edit button, and sees the number of viewers only while he is on air. */
  isHost?: boolean
  isOnAir?: boolean
  /** The enterprise is among the viewer's favourites. */
  isCollected?: boolean
  /** Shows the recording control. */
  recording?: RecordingProps
  onDetails: () => void
  onCollect?: () => void
  onRefresh?: () => void
  onEdit?: () => void
}

function Badge({ text, ground = roomColors.veil }: { text: string; ground?: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: ground }]}>
      <AppText style={look.tiny}>{text}</AppText>
    </View>
  )
}

const actionOf = (props: Props): [label: string, onPress?: () => void] | null => {
  if (props.isHost) return ['编辑', props.onEdit]
  if (props.enterprise?.merchantType === '365') return null
  return props.isCollected ? ['店铺', props.onDetails] : ['收藏', props.onCollect]
}

/** The header of a live room: its enterprise and the number of viewers. */
export function LiveAnchorHeader(props: Props) {
  const { enterprise, chatroom: room, isHost, isOnAir, recording, onRefresh } = props
  const [{ viewers, precast }] = useModel(props.figures)
  if (!enterprise) return null
  const title = filter365Name(roomTitle(room, enterprise))
  const showsCount = viewers > 0 && (!isHost || isOnAir || Boolean(room?.recordingUrl))
  const action = actionOf(props)
  return (
    <View style={styles.header}>
      <View style={[look.row, styles.pill]}>
        <Press onPress={props.onDetails} style={[look.row, styles.anchor]}>
          <NetImage
            source={{ uri: roomCover(room, enterprise) }}
            width={w1(34)}
            height={w1(34)}
            borderRadius={w1(17)}
          />
          <View style={styles.words}>
            <AppText numberOfLines={1} style={look.note}>
              {title}
            </AppText>
            {showsCount && <AppText style={[look.tiny, styles.count]}>{`${viewers}人观看`}</AppText>}
          </View>
        </Press>
        {action && (
          <Press onPress={action[1]} onPressLogin={action[0] === '收藏'} style={[look.centre, styles.action]}>
            <AppText style={look.note}>{action[0]}</AppText>
          </Press>
        )}
      </View>
      <View style={[look.row, styles.badges]}>
        {onRefresh && <RoomButton icon={RefreshCw} label="刷新" size={24} onPress={onRefresh} />}
        {recording && room && <LiveRecordingControl {...recording} chatroomId={room.id} liveTitle={title} />}
        {Boolean(room?.recordingUrl) && <Badge text="录播中" ground={colors.price} />}
        {room?.isPrivate === 1 && <Badge text="私密" ground={roomColors.locked} />}
        {!isHost && precast && (
          <Badge text={`预播时间 ${format(precast.beginTime * 1000, 'YYYY-MM-DD HH:mm')}`} />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { alignItems: 'flex-start', gap: w1(8) },
  pill: {
    maxWidth: '100%',
    gap: w1(8),
    padding: w1(3),
    paddingRight: w1(6),
    borderRadius: radius.pill,
    backgroundColor: roomColors.veil,
  },
  anchor: { flexShrink: 1, gap: w1(6) },
  words: { flexShrink: 1 },
  count: { color: roomColors.faint },
  action: { width: w1(44), height: w1(28), borderRadius: radius.pill, backgroundColor: colors.main },
  badges: { flexWrap: 'wrap', gap: w1(6) },
  badge: { paddingVertical: w1(5), paddingHorizontal: w1(8), borderRadius: radius.pill },
})
