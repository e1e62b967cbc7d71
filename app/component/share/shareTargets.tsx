import Aperture from 'lucide-react-native/icons/aperture'
import Link from 'lucide-react-native/icons/link'
import MessageCircleMore from 'lucide-react-native/icons/message-circle-more'
import type { ShareChannel } from '../../core/types/share'

export interface ShareTarget {
  channel: ShareChannel
  label: string
  Icon: typeof Link
  color: string
}

export const friend: ShareTarget = {
  channel: 'Friend',
  label: '微信',
  Icon: MessageCircleMore,
  color: '#07C160',
}
export const moments: ShareTarget = { channel: 'PYQ', label: '朋友圈', Icon: Aperture, color: '#F7A32B' }
export const link: ShareTarget = { channel: 'Url', label: '链接', Icon: Link, color: '#2E6DFF' }
