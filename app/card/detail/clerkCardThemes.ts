import BadgeCheck from 'lucide-react-native/icons/badge-check'
import ChartColumn from 'lucide-react-native/icons/chart-column'
import Contact from 'lucide-react-native/icons/contact'
import Ellipsis from 'lucide-react-native/icons/ellipsis'
import Factory from 'lucide-react-native/icons/factory'
import Gem from 'lucide-react-native/icons/gem'
import Network from 'lucide-react-native/icons/network'
import QrCode from 'lucide-react-native/icons/qr-code'
import Radio from 'lucide-react-native/icons/radio'
import Share2 from 'lucide-react-native/icons/share-2'
import Store from 'lucide-react-native/icons/store'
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

const badgeColors = { shop: '#2E6DFF', maker: '#A9772B', brand: '#7343D6', chain: '#0E7FA8' }

const shop: KindBadge = { label: '商家', color: badgeColors.shop, Icon: Store }
const maker: KindBadge = { label: '厂家', color: badgeColors.maker, Icon: Factory }
const brand: KindBadge = { label: '品牌', color: badgeColors.brand, Icon: Gem }
const chain: KindBadge = { label: '智控', color: badgeColors.chain, Icon: Network }

const BADGES = new Map([
  ['merchant', shop],
  ['channel', maker],
  ['ultimate', brand],
  ['mainStore', chain],
  ['branchStore', chain],
])

interface Card {
  userId?: string
  merchantUserId?: string
  merchantType?: string
  merchantStatus?: number | string
  merchantHidden?: string
  status?: number | string
  ultimate?: string
  channel?: number
}

/** Icons take the tile's `buttonFontColor`; `ImageBackgroundSource` is a gradient. */
const tileColors = {
  usual: {
    fontColor: '#FFFFFF',
    subFontColor: '#FFFFFF',
    buttonFontColor: '#000000',
    ImageBackgroundSource: { from: '#4C86FF', to: '#1E55D6' },
    partnerBox: '#FFFFFF33',
    partnerFont: '#FFFFFF',
  },
  chain: {
    fontColor: '#FFECC7',
    subFontColor: '#FFECC7',
    buttonFontColor: '#FFFFFF',
    ImageBackgroundSource: { from: '#1B2F4B', to: '#070F1D' },
    partnerBox: '#FFECC733',
    partnerFont: '#FFECC7',
  },
  brand: {
    buttonFontColor: '#FFFFFF',
    ImageBackgroundSource: { from: '#4A3F78', to: '#1E1A38' },
  },
  maker: {
    fontColor: '#605239',
    subFontColor: '#605239',
    buttonFontColor: '#664630',
    ImageBackgroundSource: { from: '#FBEBC8', to: '#E2BC78' },
    partnerBox: '#60523933',
    partnerFont: '#605239',
  },
  smartCard: { ImageBackgroundSource: { from: '#1FA2C4', to: '#15709E' } },
}

const USUAL = {
  ...tileColors.usual,
  companyRoleIcon: null as KindBadge | null,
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
    return { ...tileColors.chain, companyRoleIcon: chain }
  if (ultimate === '1') return { ...tileColors.brand, companyRoleIcon: brand }
  if (channel === 1) return { ...tileColors.maker, companyRoleIcon: maker }
  return merchantType === '365' ? tileColors.smartCard : {}
}

const hasLapsed = ({ ultimate, merchantHidden, merchantStatus, status }: Card) => {
  if (merchantHidden === '1') return true
  if (ultimate && ultimate !== '0') return ultimate !== '1'
  return Number(merchantStatus) !== 1 || Number(status) === -1
}

/** An enterprise that waits for its payment, its review or better papers has yet to come into force. */
const isToCome = ({ merchantStatus, merchantHidden }: Card) =>
  merchantHidden !== '1' && [-1, 2, 4].includes(Number(merchantStatus))

/** The card is in force again once its enterprise has renewed, or is no longer taken down. */
const mayReturn = ({ merchantStatus, merchantHidden, status }: Card) =>
  Number(status) !== -1 &&
  (merchantHidden === '1' ? Number(merchantStatus) !== 0 : Number(merchantStatus) === 3)

/** Why a card cannot be used now; "" when it can. */
const obstacleOf = (card: Card) => {
  if (!hasLapsed(card)) return ''
  if (!isToCome(card) && !mayReturn(card)) return '名片已失效'
  return card.merchantHidden === '1' ? '名片所属企业被下架' : clerkStatus(card).discript
}

/** Owners are not asked to delete a card that may return: a deleted one would not. */
const isAbleDelect = (card: Card) =>
  hasLapsed(card) && !isToCome(card) && !(mayReturn(card) && card.userId === card.merchantUserId)

/** The looks of card tiles, by the kind of their enterprise. */
export const clerkCardThemes = {
  getStylesByMerchantType: ({ data }: { data: Card }) => ({
    ...USUAL,
    ...themeOf(data),
    ultimate: data.ultimate ?? '0',
    obstacle: obstacleOf(data),
    isAbleDelect: isAbleDelect(data),
  }),
  cardMerchantIcon: ({ merchantType = '' }: Card): KindBadge | undefined => BADGES.get(merchantType),
}
