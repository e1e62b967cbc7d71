import { StyleSheet } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { SelectedMark } from '../../component/inputs/SelectedMark'
import { NetImage } from '../../component/media/NetImage'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import type { RoomMember } from '../../core/types/live'

interface Props {
  data: RoomMember
  isChosen: boolean
  isEditing: boolean
  onChoose: (userId: string) => void
}

export const MEMBER_ROW = w1(52)

export function LiveMemberItem({ data, isChosen, isEditing, onChoose }: Props) {
  return (
    <Press
      guard={0}
      data={data.userId}
      onPress={isEditing ? onChoose : null}
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      style={styles.row}
    >
      {Boolean(data.headimg) && (
        <NetImage source={{ uri: data.headimg }} width={w1(32)} height={w1(32)} borderRadius={w1(16)} />
      )}
      <AppText numberOfLines={2} style={styles.name}>
        {data.nickname}
      </AppText>
      {isEditing && <SelectedMark size={w1(18)} selected={isChosen} />}
    </Press>
  )
}

const styles = StyleSheet.create({
  row: {
    height: MEMBER_ROW,
    flexDirection: 'row',
    alignItems: 'center',
    gap: w1(12),
    paddingHorizontal: w1(16),
    backgroundColor: colors.surface,
  },
  name: { ...type.body, flex: 1 },
})
