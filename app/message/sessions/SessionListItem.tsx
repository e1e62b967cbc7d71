import { memo, type ReactNode, useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { Portrait } from '../../component/media/Portrait'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { CountBadge } from '../../component/text/CountBadge'
import { Tag } from '../../component/text/Tag'
import { colors, type } from '../../component/theme'
import { d } from '../../core/state'
import type { ImSession } from '../../core/types/im'
import { GroupBadge } from '../GroupBadge'
import { formatDate } from '../timeLabels'
import { isService, previewOf, titleOf } from './sessionFacts'

interface Props {
  session: ImSession
  onPress: (session: ImSession) => void
  onLongPress?: (session: ImSession) => void
  /** Shows only the name, without the last message and the unread count, for pickers. */
  isTarget?: boolean
  /** Whether the session is chosen. Undefined unless several can be chosen. */
  selected?: boolean
  /** Replaces the text of the last message. */
  preview?: string
  unreadAsDot?: boolean
  /** The present day, in a list that stays open over midnight. */
  today?: number
}

const ROW_HEIGHT = w1(72)
export const sessionRowHeight = (): number => ROW_HEIGHT

/** The row of a person or a group in the list of sessions, in its search and in pickers. */
export const SessionListItem = memo(function SessionListItem({
  session,
  onPress,
  onLongPress,
  isTarget,
  selected,
  preview,
  unreadAsDot,
  today,
}: Props) {
  const time = session.isCustomer ? Date.now() : session.timestamp
  /** A message that comes during a long press moves the chats, and this row then shows another one. */
  const touched = useRef(session)
  return (
    <Press
      testID="session-row"
      guard={selected === undefined ? 1000 : 0}
      aria-selected={selected}
      onPress={() => onPress(session)}
      onPressIn={() => {
        touched.current = session
      }}
      // The session of the customer service cannot be deleted. It still needs a handler, because otherwise a long
      // press would count as a tap.
      onLongPress={onLongPress && (() => isService(touched.current) || onLongPress(touched.current))}
      style={[styles.row, isTarget && styles.target]}
    >
      {selected !== undefined && <SelectedMark size={w1(18)} selected={selected} />}
      <View>
        <Portrait address={session.headimg} size={isTarget ? 40 : 48} />
        {unreadAsDot && Number(session.count) > 0 && <View style={styles.dot} />}
        {!isTarget && !unreadAsDot && (
          <CountBadge type="number" count={Number(session.count)} fontSize={10} propsStyles={styles.badge} />
        )}
      </View>
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={styles.title}>
            {titleOf(session)}
          </AppText>
          {isService(session) && <Tag text="客服" />}
          <GroupBadge groupType={session.type} isOwn={session.owner === d.user?.id} />
          {!isTarget && time ? <AppText style={styles.time}>{formatDate(time, today)}</AppText> : null}
        </View>
        {!isTarget && (
          <AppText numberOfLines={1} style={styles.preview}>
            {preview ?? previewOf(session)}
          </AppText>
        )}
      </View>
    </Press>
  )
})

/** A row above the sessions that opens the list of groups. */
export function GroupsEntry({
  icon,
  title,
  note,
  onPress,
}: {
  icon: ReactNode
  title: string
  note?: string
  onPress: () => void
}) {
  return (
    <Press onPress={onPress} style={[styles.row, styles.target, styles.entry]}>
      <View style={styles.icon}>{icon}</View>
      <View style={styles.texts}>
        <AppText style={styles.title}>{title}</AppText>
        {note && <AppText style={styles.preview}>{note}</AppText>}
      </View>
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: ROW_HEIGHT,
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  target: { height: w1(64) },
  entry: { marginBottom: w1(10) },
  icon: {
    width: w1(40),
    height: w1(40),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: w1(7),
    backgroundColor: colors.main,
  },
  badge: { top: -w1(5), right: -w1(6) },
  dot: {
    position: 'absolute',
    top: -w1(3),
    right: -w1(3),
    width: w1(8),
    height: w1(8),
    borderRadius: w1(4),
    backgroundColor: colors.badge,
  },
  texts: { flex: 1, gap: w1(2) },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  title: { ...type.label, flexShrink: 1, fontWeight: '500' },
  time: { ...type.note, flexShrink: 0, marginLeft: 'auto', color: colors.hint },
  preview: { ...type.body, fontSize: 13, color: colors.hint },
})
