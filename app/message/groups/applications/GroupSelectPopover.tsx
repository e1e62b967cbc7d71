import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { Press } from '../../../component/buttons/Press'
import { DialogCard } from '../../../component/dialogs/DialogCard'
import { ModalPopup } from '../../../component/dialogs/ModalPopup'
import { SelectedMark } from '../../../component/inputs/SelectedMark'
import { Portrait } from '../../../component/media/Portrait'
import { w1 } from '../../../component/screenScale'
import { AppText } from '../../../component/text/AppText'
import { colors, type } from '../../../component/theme'
import type { ImGroup } from '../../../core/types/groups'

interface Props {
  /** The groups to choose from. The dialog shows while there are any. */
  groups: ImGroup[]
  onSure: (groupId: string) => void
  onClose: () => void
}

/** Asks which of the owner's groups the applicants are to join. */
export function GroupSelectPopover({ groups, onSure, onClose }: Props) {
  const [tapped, setTapped] = useState('')
  const chosen = groups.find(({ groupId }) => groupId === tapped) ?? groups[0]
  const buttons = [
    { label: '取消', onPress: onClose },
    { label: '确定', onPress: () => onSure(chosen.groupId) },
  ]
  return (
    <ModalPopup visible={groups.length > 0} onClose={onClose} backgroundColor={colors.mask}>
      <DialogCard title="选择加入的企业群" buttons={buttons}>
        {groups.map(group => (
          <Press
            key={group.groupId}
            guard={0}
            role="radio"
            aria-checked={group === chosen}
            onPress={() => setTapped(group.groupId)}
            style={styles.row}
          >
            <Portrait address={group.headimg} size={40} />
            <AppText numberOfLines={1} style={styles.name}>
              {group.name}
            </AppText>
            <SelectedMark size={w1(20)} selected={group === chosen} />
          </Press>
        ))}
      </DialogCard>
    </ModalPopup>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: w1(12), height: w1(52) },
  name: { ...type.body, flex: 1 },
})
