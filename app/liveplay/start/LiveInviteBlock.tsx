import Aperture from 'lucide-react-native/icons/aperture'
import Link from 'lucide-react-native/icons/link'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { w1 } from '../../component/screenScale'
import type { SharePanelHandle } from '../../component/shareModule/SharePanel'
import { AppText } from '../../component/text/AppText'
import type { Enterprise } from '../../core/types/enterprise'
import { LiveShare, usePosterSwitch } from '../room/LiveShare'
import { look, roomColors } from '../room/look'
import { RoomButton } from '../room/RoomButton'
import type { Draft } from './roomDraft'

const CHANNELS = [
  ['PYQ', '朋友圈', Aperture],
  ['Friend', '微信', MessageCircle],
  ['Url', '复制链接', Link],
] as const

/** Buttons that invite friends before the broadcast begins. */
export function LiveInviteBlock({
  roomId,
  enterprise,
  draft,
}: {
  roomId: string
  enterprise: Enterprise
  draft: Draft
}) {
  const panel = useRef<SharePanelHandle>(null)
  return (
    <View style={styles.block}>
      <View style={[look.row, styles.heading]}>
        <View style={styles.rule} />
        <AppText style={look.faint}>快邀请好友来看直播吧</AppText>
        <View style={styles.rule} />
      </View>
      <View style={[look.row, styles.channels]}>
        {CHANNELS.map(([channel, label, icon]) => (
          <RoomButton
            key={channel}
            captioned
            icon={icon}
            label={label}
            size={44}
            ground={roomColors.raised}
            onPress={() => panel.current?.mainHandle(channel)}
          />
        ))}
      </View>
      <LiveShare
        ref={panel}
        type="pushLive"
        isStaff={2}
        roomId={roomId}
        enterprise={enterprise}
        {...draft}
        bShowPoster={usePosterSwitch()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: w1(16), paddingVertical: w1(36) },
  heading: { gap: w1(10) },
  rule: { width: w1(32), height: StyleSheet.hairlineWidth, backgroundColor: roomColors.faint },
  channels: { gap: w1(40) },
})
