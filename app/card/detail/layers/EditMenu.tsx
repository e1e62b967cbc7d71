import Pencil from 'lucide-react-native/icons/pencil'
import Trash2 from 'lucide-react-native/icons/trash-2'
import { changeView } from '../../../core/routing/open'
import type { CardPage } from '../CardPage'
import { OwnerMenu } from './OwnerMenu'

/** The owner's menu on a greeting, video or poster card. `sentiment` is the present greeting. */
export function EditMenu({ page, sentiment }: { page: CardPage; sentiment: string }) {
  const edit = () => changeView('SelectCardTemplate', { data: page.card, sentiment })
  return (
    <OwnerMenu
      onClose={page.closePanel}
      entries={[
        { label: '编辑名片', Icon: Pencil, onPress: edit },
        { label: '删除名片', Icon: Trash2, onPress: page.askDelete },
      ]}
    />
  )
}
