import { StyleSheet, View } from 'react-native'
import { BigButton } from '../../component/buttons/BigButton'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors } from '../../component/theme'
import type { Enterprise } from '../../core/types/enterprise'
import type { LiveChatroom } from '../../core/types/live'
import { look, roomColors } from '../room/look'
import { useStage } from '../room/stage'
import { roomCover } from '../rules/roomTitles'

interface Props {
  chatroom: LiveChatroom | null
  enterprise: Enterprise | null
  onRetry: () => void
  onLeave: () => void
}

/** Covers a room in which nothing plays. Its buttons also show when the enterprise could not be loaded. */
export function LiveEndedView({ chatroom, enterprise, onRetry, onLeave }: Props) {
  const { winWidth, winHeight, isLandscape } = useStage()
  const source = { uri: roomCover(chatroom, enterprise) }
  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]}>
      {enterprise && <NetImage source={source} width={winWidth} height={winHeight} thumbnailRatio={0.3} />}
      <View style={[StyleSheet.absoluteFill, look.centre, styles.veil]}>
        {enterprise && (
          <NetImage source={source} width={w1(80)} height={w1(80)} borderRadius={w1(40)} borderWidth={2} />
        )}
        <AppText numberOfLines={1} style={look.title}>
          {enterprise?.name || '企业'}
        </AppText>
        <View style={[look.row, styles.ended]}>
          <View style={styles.line} />
          <AppText style={look.body}>直播已结束</AppText>
          <View style={styles.line} />
        </View>
        <View style={isLandscape && [look.row, styles.ended]}>
          <BigButton type="middle" label="重试" onPress={onRetry} />
          <BigButton type="middle" label="退出" backgroundColor={roomColors.raised} onPress={onLeave} />
        </View>
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: roomColors.ground },
  veil: { gap: w1(14), backgroundColor: roomColors.ended },
  ended: { gap: w1(12) },
  line: { width: w1(48), height: StyleSheet.hairlineWidth, backgroundColor: colors.onMain },
})
