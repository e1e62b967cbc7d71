import Download from 'lucide-react-native/icons/download'
import type { ShareTarget } from '../../component/shareModule/shareTargets'
import { colors } from '../../component/theme'

/** Keeps a poster on the phone. */
export const save: ShareTarget<'save'> = {
  channel: 'save',
  label: '保存到本地',
  Icon: Download,
  color: colors.main,
}
