import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { Tag } from '../../../component/text/Tag'
import { colors, type } from '../../../component/theme'
import { displayName } from '../../../core/groups/groupTexts'
import { BUSINESS_PARTNER } from '../../../core/types/card'
import type { Candidate } from './candidates'
import { checkboxProps, type Mark, PickMark } from './PickMark'

export const ROW_HEIGHT = w1(56)
export const rowHeight = (): number => ROW_HEIGHT

interface Props {
  entry: Candidate
  mark?: Mark
  /** Only one person can be chosen. The check mark is at the right, and only on the chosen row. */
  single?: boolean
  /** Shows the position and the badge of a business partner. */
  detailed?: boolean
  isOwner?: boolean
  isAdmin?: boolean
  onPress: (entry: Candidate) => void
}

/** The row of a person in a picker. */
export const GroupMemberCheckRow = memo(function GroupMemberCheckRow(props: Props) {
  const { entry, mark, single, detailed, isOwner, isAdmin, onPress } = props
  return (
    <Press guard={0} {...checkboxProps(mark)} onPress={() => onPress(entry)} style={styles.row}>
      {mark && !single && <PickMark mark={mark} />}
      <Portrait address={entry.headimg} size={40} />
      <View style={styles.texts}>
        <View style={styles.line}>
          <AppText numberOfLines={1} style={[styles.name, mark === 'blocked' && !single && styles.grey]}>
            {displayName(entry)}
          </AppText>
          {isAdmin && <Tag text="管理员" />}
          {isOwner && <Tag text="群主" color={colors.warning} />}
        </View>
        {detailed && (
          <View style={styles.line}>
            <AppText numberOfLines={1} style={styles.position}>
              {entry.position}
            </AppText>
            {entry.role === BUSINESS_PARTNER && <Tag text="事业合伙人" color={colors.warning} />}
          </View>
        )}
      </View>
      {single && mark === 'on' && <PickMark mark="on" />}
    </Press>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    height: ROW_HEIGHT,
    paddingLeft: w1(16),
    paddingRight: w1(36),
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: w1(6) },
  name: { ...type.label, flexShrink: 1 },
  grey: { color: colors.hint },
  position: { ...type.note, flexShrink: 1, color: colors.muted },
})
