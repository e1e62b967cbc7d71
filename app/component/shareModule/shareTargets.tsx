import Aperture from 'lucide-react-native/icons/aperture'
import Download from 'lucide-react-native/icons/download'
import Images from 'lucide-react-native/icons/images'
import Link from 'lucide-react-native/icons/link'
import MessageSquareText from 'lucide-react-native/icons/message-square-text'
import Store from 'lucide-react-native/icons/store'
import UsersRound from 'lucide-react-native/icons/users-round'
import type { ComponentType } from 'react'
import type { ShareChannel } from '../../core/types/share'
import { WechatIcon } from '../graphics/WechatIcon'
import { colors } from '../theme'

const targetColors = { cardShop: '#FF6B35', poster: '#8B5CF6', moments: '#F7A32B' }

export interface ShareTarget<Channel extends string = ShareChannel> {
  channel: Channel
  label: string
  /** `ground` is the colour behind it. */
  Icon: ComponentType<{ size: number; color: string; ground?: string }>
  color: string
}

export const cardShop: ShareTarget = {
  channel: 'clerkShop',
  label: '名片商城',
  Icon: Store,
  color: targetColors.cardShop,
}
export const poster: ShareTarget = {
  channel: 'poster',
  label: '海报',
  Icon: Images,
  color: targetColors.poster,
}
export const friend: ShareTarget = {
  channel: 'Friend',
  label: '微信',
  Icon: WechatIcon,
  color: colors.wechat,
}
export const moments: ShareTarget = {
  channel: 'PYQ',
  label: '朋友圈',
  Icon: Aperture,
  color: targetColors.moments,
}
export const link: ShareTarget = { channel: 'Url', label: '链接', Icon: Link, color: colors.main }
const textMessage: ShareTarget = {
  channel: 'message',
  label: '短信',
  Icon: MessageSquareText,
  color: colors.success,
}
const ownChat: ShareTarget = { channel: 'IM', label: '企业群', Icon: UsersRound, color: colors.main }

/** The channels that a panel offers, always in the same order. */
export const offeredTargets = (labels: readonly string[], withoutChats = false): ShareTarget[] => [
  ...[cardShop, poster, friend, moments, link, textMessage].filter(({ label }) => labels.includes(label)),
  ...(withoutChats ? [] : [ownChat]),
]

/** Saves a poster to the album. */
export const save: ShareTarget<'save'> = {
  channel: 'save',
  label: '保存到本地',
  Icon: Download,
  color: colors.main,
}
