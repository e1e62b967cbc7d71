import Package from 'lucide-react-native/icons/package'
import Ticket from 'lucide-react-native/icons/ticket'
import { colors } from '../../../component/theme'
import { openView } from '../../../core/routing/open'
import { type KindChoice, KindSheet } from '../../list/KindSheet'
import type { NewSourceParams } from '../form/NewSourceForm'

const FORMS: KindChoice<'ProductSourceNewPage' | 'ProductSourceNewVirtualPage'>[] = [
  { kind: 'ProductSourceNewPage', label: '实体货源', Icon: Package, color: colors.main },
  { kind: 'ProductSourceNewVirtualPage', label: '虚拟货源', Icon: Ticket, color: colors.warning },
]

/** Asks whether a new source is physical or virtual, and opens its form. */
export function SourceKindSheet({
  visible,
  onClose,
  ...params
}: NewSourceParams & { visible: boolean; onClose: () => void }) {
  return (
    <KindSheet
      title="货源类型"
      choices={FORMS}
      visible={visible}
      onClose={onClose}
      onChoose={form => {
        onClose()
        openView(form, params)
      }}
    />
  )
}
