import BadgeCheck from 'lucide-react-native/icons/badge-check'
import ChartColumn from 'lucide-react-native/icons/chart-column'
import Contact from 'lucide-react-native/icons/contact'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Factory from 'lucide-react-native/icons/factory'
import Gem from 'lucide-react-native/icons/gem'
import JapaneseYen from 'lucide-react-native/icons/japanese-yen'
import Network from 'lucide-react-native/icons/network'
import QrCode from 'lucide-react-native/icons/qr-code'
import Radio from 'lucide-react-native/icons/radio'
import Receipt from 'lucide-react-native/icons/receipt'
import Share2 from 'lucide-react-native/icons/share-2'
import Smile from 'lucide-react-native/icons/smile'
import Store from 'lucide-react-native/icons/store'
import UserStar from 'lucide-react-native/icons/user-star'
import Users from 'lucide-react-native/icons/users'
import type { ComponentType } from 'react'
import { clerkStatus } from '../../core/cards/clerkStatus'

type Icon = ComponentType<{ size?: number; color?: string }>

/** The sign of a kind of enterprise. */
export interface KindBadge {
  label: string
  color: string
  Icon: Icon
}

const shangjiaicon: KindBadge = { label: '商家', color: '#2E6DFF', Icon: Store }
const changjiaicon: KindBadge = { label: '厂家', color: '#A9772B', Icon: Factory }
const pingpaiicon: KindBadge = { label: '品牌', color: '#7343D6', Icon: Gem }
const zhikongicon: KindBadge = { label: '智控', color: '#0E7FA8', Icon: Network }

const BADGES = new Map([
  ['merchant', shangjiaicon],
  ['channel', changjiaicon],
  ['ultimate', pingpaiicon],
  ['mainStore', zhikongicon],
  ['branchStore', zhikongicon],
])

interface Card {
  merchantType?: string
  merchantStatus?: number | string
  merchantHidden?: string
  status?: number | string
  ultimate?: string
  channel?: number
}

/** Icons take the tile's `buttonFontColor`; the ground is a gradient. */
const USUAL = {
  fontColor: '#ffffff',
  subFontColor: '#ffffff',
  buttonFontColor: '#000000',
  ImageBackgroundSource: { from: '#4C86FF', to: '#1E55D6' },
  companyRoleIcon: null as KindBadge | null,
  partnerBox: 'rgba(255,255,255,0.2)',
  partnerFont: '#ffffff',
  moreIcon: Ellipsis,
  buttonIconStatic: ChartColumn,
  buttonIconTeam: Users,
  buttonIconWechat: Share2,
  buttonIconPartner: Contact,
  buttonIconEmployees: BadgeCheck,
  qrIcon: QrCode,
  liveIcon: Radio,
}

const themeOf = ({ merchantType, ultimate, channel }: Card): Partial<typeof USUAL> => {
  if (merchantType === 'mainStore' || merchantType === 'branchStore')
    return {
      ImageBackgroundSource: { from: '#1B2F4B', to: '#070F1D' },
      fontColor: '#FFECC7',
      subFontColor: '#FFECC7',
      buttonFontColor: '#FFFFFF',
      companyRoleIcon: zhikongicon,
      partnerBox: 'rgba(255, 236, 199, 0.2)',
      partnerFont: 'rgba(255, 236, 199, 1)',
    }
  if (ultimate === '1')
    return {
      ImageBackgroundSource: { from: '#4A3F78', to: '#1E1A38' },
      buttonFontColor: '#FFFFFF',
      companyRoleIcon: pingpaiicon,
    }
  if (channel === 1)
    return {
      ImageBackgroundSource: { from: '#FBEBC8', to: '#E2BC78' },
      fontColor: '#605239',
      subFontColor: '#605239',
      buttonFontColor: '#664630',
      companyRoleIcon: changjiaicon,
      partnerBox: 'rgba(96, 82, 57, 0.2)',
      partnerFont: 'rgba(96,82,57,1)',
    }
  return merchantType === '365' ? { ImageBackgroundSource: { from: '#1FA2C4', to: '#15709E' } } : {}
}

const hasLapsed = ({ ultimate, merchantHidden, merchantStatus, status }: Card) => {
  if (merchantHidden === '1') return true
  if (ultimate && ultimate !== '0') return ultimate !== '1'
  return Number(merchantStatus) !== 1 || Number(status) === -1
}

/** An enterprise that waits for its payment, its review or better papers has yet to come into force. */
const isToCome = ({ merchantStatus, merchantHidden }: Card) =>
  merchantHidden !== '1' && [-1, 2, 4].includes(Number(merchantStatus))

/** Why a card cannot be used now; "" when it can. */
const obstacleOf = (card: Card) => {
  if (!hasLapsed(card)) return ''
  return isToCome(card) ? clerkStatus(card).discript : '名片已失效'
}

/** The looks of card tiles, by the kind of their enterprise. */
export const clerkCardThemes = {
  getStylesByMerchantType: ({ data }: { data: Card }) => ({
    ...USUAL,
    ...themeOf(data),
    ultimate: data.ultimate ?? '0',
    obstacle: obstacleOf(data),
    isAbleDelect: hasLapsed(data) && !isToCome(data),
  }),
  templateByType: (_: { type?: string }) => ({
    totalPriceUrl: JapaneseYen,
    totalNumUrl: Receipt,
    totalJYUrl: UserStar,
    totalSVUrl: Smile,
  }),
  cardMerchantIcon: ({ merchantType = '' }: Card): KindBadge | undefined => BADGES.get(merchantType),
}
