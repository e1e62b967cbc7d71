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
import { look, onVideo } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import type { RoomFigures } from '../room/RoomFigures'
import { roomCover, roomTitle } from '../rules/roomTitles'
import { LiveRecordingControl, type RecordingProps } from './LiveRecordingControl'

interface Props {
  figures: RoomFigures
  infodata: Enterprise | null
  chatroomData: LiveChatroom | null
  liveType?: 'push' | 'play'
  /** The viewer has collected the enterprise. */
  isFocus?: boolean
  eventType?: number
  /** Shows the recording control. */
  recording?: RecordingProps
  clickEnterTheStore: () => void
  clickPayAttention?: () => void
  clickRefresh?: () => void
  setTitle?: () => void
}

/** The `eventType`s of a host who is on air. */
const ON_AIR = [1, 6, 9]

function Badge({ text, ground = onVideo.veil }: { text: string; ground?: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: ground }]}>
      <AppText style={look.tiny}>{text}</AppText>
    </View>
  )
}

const actionOf = (props: Props): [label: string, onPress?: () => void] | null => {
  if (props.liveType === 'push') return ['编辑', props.setTitle]
  if (props.infodata?.merchantType === '365') return null
  return props.isFocus ? ['店铺', props.clickEnterTheStore] : ['收藏', props.clickPayAttention]
}

/** Who broadcasts, and how many watch. */
export function LiveAnchorHeader(props: Props) {
  const { infodata, chatroomData: room, eventType = 0, recording, clickRefresh } = props
  const [{ numberCount, preData }] = useModel(props.figures)
  if (!infodata) return null
  const isHost = props.liveType === 'push'
  const title = filter365Name(roomTitle(room, infodata))
  const showsCount = numberCount > 0 && (!isHost || ON_AIR.includes(eventType) || Boolean(room?.recordingUrl))
  const action = actionOf(props)
  return (
    <View style={styles.header}>
      <View style={[look.row, styles.pill]}>
        <Press
          onPress={props.clickEnterTheStore}
          accessibilityLabel="直播详情"
          style={[look.row, styles.anchor]}
        >
          <NetImage
            source={{ uri: roomCover(room, infodata) }}
            width={w1(34)}
            height={w1(34)}
            borderRadius={w1(17)}
          />
          <View style={styles.words}>
            <AppText numberOfLines={1} style={look.note}>
              {title}
            </AppText>
            {showsCount && <AppText style={[look.tiny, styles.count]}>{`${numberCount}人观看`}</AppText>}
          </View>
        </Press>
        {action && (
          <Press onPress={action[1]} onPressLogin={action[0] === '收藏'} style={[look.centre, styles.action]}>
            <AppText style={look.note}>{action[0]}</AppText>
          </Press>
        )}
      </View>
      <View style={[look.row, styles.badges]}>
        {clickRefresh && <RoomButton icon={RefreshCw} label="刷新" size={24} onPress={clickRefresh} />}
        {recording && room && <LiveRecordingControl {...recording} chatroomId={room.id} liveTitle={title} />}
        {Boolean(room?.recordingUrl) && <Badge text="录播中" ground={colors.price} />}
        {room?.isPrivate === 1 && <Badge text="私密" ground="#7A5AF8" />}
        {!isHost && preData && (
          <Badge text={`预播时间 ${format(preData.beginTime * 1000, 'YYYY-MM-DD HH:mm')}`} />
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
    backgroundColor: onVideo.veil,
  },
  anchor: { flexShrink: 1, gap: w1(6) },
  words: { flexShrink: 1 },
  count: { color: onVideo.faint },
  action: { width: w1(44), height: w1(28), borderRadius: radius.pill, backgroundColor: colors.main },
  badges: { flexWrap: 'wrap', gap: w1(6) },
  badge: { paddingVertical: w1(5), paddingHorizontal: w1(8), borderRadius: radius.pill },
})
