import { StyleSheet, View } from 'react-native'
import { TemporaryMark } from '../../../card/detail/parts/OwnCardChooser'
import { Press } from '../../../component/buttons/Press'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, radius, type } from '../../../component/theme'
import type { OccasionMember } from '../../../core/types/occasion'
import { common } from '../parts/common'
import { GreyLine, NameText } from '../parts/marks'

export const MEMBER_HEIGHT = w1(108)

interface Props {
  member: OccasionMember
  selected: boolean
  onPress: (member: OccasionMember) => void
}

/** The card with which somebody takes part in an occasion. */
export function OccasionMemberItem({ member, selected, onPress }: Props) {
  const { clerk, follow, merchantCode } = member
  if (!clerk) return null
  const isMarked = selected && !follow
  return (
    <Press
      testID="member"
      guard={0}
      data={member}
      aria-selected={isMarked}
      onPress={onPress}
      style={[common.beside, styles.tile, isMarked && styles.marked]}
    >
      <Portrait address={clerk.headimg} size={50} />
      <View style={common.texts}>
        <View style={common.line}>
          <NameText>{clerk.name || '我的名字'}</NameText>
          <GreyLine>{clerk.phone}</GreyLine>
        </View>
        <GreyLine>{clerk.position}</GreyLine>
        <GreyLine>{clerk.company}</GreyLine>
      </View>
      <TemporaryMark merchantCode={merchantCode} />
      {follow && <AppText style={styles.collected}>已收藏</AppText>}
      {isMarked && (
        <View style={styles.check}>
          <SelectedMark size={w1(16)} />
        </View>
      )}
    </Press>
  )
}

/** The buttons under the members while several are being chosen. */
export function CollectBar({
  onAll,
  onCollect,
  onCancel,
}: Record<'onAll' | 'onCollect' | 'onCancel', () => void>) {
  return (
    <View style={styles.bar}>
      <Press onPress={onAll} style={styles.side}>
        <AppText style={[type.label, { color: colors.main }]}>全选</AppText>
      </Press>
      <Press once readsForm onPress={onCollect} style={styles.collect}>
        <AppText style={[type.label, { color: colors.onMain }]}>存入名片夹</AppText>
      </Press>
      <Press onPress={onCancel} style={styles.side}>
        <AppText style={type.label}>取消</AppText>
      </Press>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: {
    height: w1(100),
    marginTop: w1(8),
    marginHorizontal: w1(10),
    paddingHorizontal: w1(12),
    borderWidth: 1,
    borderColor: colors.surface,
    borderRadius: radius.card,
    overflow: 'hidden',
    backgroundColor: colors.surface,
  },
  marked: { borderColor: colors.main },
  check: { position: 'absolute', top: w1(6), right: w1(6) },
  collected: {
    ...type.tiny,
    position: 'absolute',
    bottom: 0,
    left: 0,
    paddingHorizontal: w1(8),
    paddingVertical: w1(3),
    borderTopRightRadius: radius.control,
    color: colors.onMain,
    backgroundColor: colors.main,
  },
  bar: { height: w1(65), flexDirection: 'row', alignItems: 'center', backgroundColor: colors.surface },
  side: { width: w1(84), alignItems: 'center', paddingVertical: w1(12) },
  collect: {
    flex: 1,
    height: w1(42),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
})
