import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { EmptyView } from '../../component/states/EmptyView'
import { AppText } from '../../component/text/AppText'
import { Tag } from '../../component/text/Tag'
import { colors } from '../../component/theme'
import { d } from '../../core/state'
import type { RoomMember } from '../../core/types/live'
import { LongList } from '../../large_list/LongList'
import type { PullProps } from '../../large_list/PullArea'
import { look } from '../room/look'
import { RoomSheet } from '../room/RoomSheet'

export interface ChatMembersProps extends PullProps {
  members: readonly RoomMember[]
}

const ROW = w1(52)
const heightOf = () => ROW
/** These entries only close the menu: users are muted in the room's administration. */
const MENU = ['禁言此人', '拉入黑名单']

/** The members of a room, as its host sees them. */
export function ChatMembers({ members, ...pull }: ChatMembersProps) {
  const [chosen, choose] = useState<RoomMember | null>(null)
  const close = () => choose(null)
  const renderRow = (member: RoomMember) => (
    <Press data={member} onPress={choose} style={[look.row, styles.row]}>
      <Portrait address={member.headimg} size={32} round />
      <AppText numberOfLines={2} style={[look.body, styles.name]}>
        {member.nickname}
      </AppText>
      {member.userId === d.user?.id && <Tag text="主播" color={colors.onMain} ground={colors.main} />}
    </Press>
  )
  return (
    <View style={look.fill}>
      <LongList
        {...pull}
        items={members}
        heightOf={heightOf}
        renderItem={renderRow}
        empty={<EmptyView height={w1(240)} noticeString="暂无数据" fontColor={colors.hint} />}
      />
      {chosen && (
        <RoomSheet dark title={chosen.nickname} onClose={close}>
          {MENU.map(entry => (
            <Press key={entry} onPress={close} style={[look.row, styles.row]}>
              <AppText style={look.body}>{entry}</AppText>
            </Press>
          ))}
        </RoomSheet>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { height: ROW, gap: w1(12), paddingHorizontal: w1(16) },
  name: { flexShrink: 1 },
})
