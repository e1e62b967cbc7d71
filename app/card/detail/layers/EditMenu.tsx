import Pencil from 'lucide-react-native/icons/pencil'
import Trash2 from 'lucide-react-native/icons/trash-2'
import { OwnerMenu } from './OwnerMenu'

/** The owner's menu on a greeting, video or poster card. */
export function EditMenu({
  onEdit,
  onDelete,
  onClose,
}: {
  onEdit: () => void
  onDelete: () => void
  onClose: () => void
}) {
  return (
    <OwnerMenu
      onClose={onClose}
      entries={[
        { label: '编辑名片', Icon: Pencil, onPress: onEdit },
        { label: '删除名片', Icon: Trash2, onPress: onDelete },
      ]}
    />
  )
}
