import QrCode from 'lucide-react-native/icons/qr-code'
import type { ShareTarget } from '../../component/shareModule/shareTargets'
import { colors } from '../../component/theme'

export const saveCode: ShareTarget<'code'> = {
  channel: 'code',
  label: '保存二维码',
  Icon: QrCode,
  color: colors.text,
}
