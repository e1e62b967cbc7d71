import Download from 'lucide-react-native/icons/download'
import QrCode from 'lucide-react-native/icons/qr-code'
import type { ShareTarget } from '../../component/shareModule/shareTargets'
import { colors } from '../../component/theme'

/** Keeps a poster, or its code alone, on the phone. */
export const save: ShareTarget<'save'> = {
  channel: 'save',
  label: '保存到本地',
  Icon: Download,
  color: colors.main,
}
export const saveCode: ShareTarget<'code'> = {
  channel: 'code',
  label: '保存二维码',
  Icon: QrCode,
  color: colors.text,
}
