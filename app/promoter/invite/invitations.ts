import {
  APP_NAME_STRING,
  invitationChannel,
  invitationMerchant,
  invitationUltimate,
  invite365,
  inviteExclysive,
  link_365Invite,
  link_channelInvite,
  link_merchantInvite,
  link_personalInvite,
  link_ultimateInvite,
  wxMinAppIdExclusive,
  wxMinAppIdTLYJ,
  wxMinId,
  wxMinIdExclusive,
} from '../../core/appConstants'
import { miniProgramUrls } from '../../core/share/miniProgramUrls'
import { UltimateStringName } from '../../core/utils/enterpriseLabels'

/** The codes of whoever invites. */
export interface Inviter {
  code: string
  promoterCode: string
}

/** One thing that a promoter can invite people to. */
export interface Invitation {
  /** The card's title, without the inviter's name before it. */
  title: string
  thumbnail: string
  /** The address of the poster's picture. */
  ground?: string
  /** The page of the mini program, as a code names it and as a card does. */
  page: string
  cardPage: string
  /** The mini program, as a code names it and as a card does. */
  appId: string
  userName: string
  /** What the page needs to know of the inviter; a card's path carries it when it has no batch id. */
  query: (inviter: Inviter) => Record<string, string | undefined>
  /** What else the stored record holds. */
  keys?: Record<string, string>
  /** The last part of the code's scene when there is no batch id. */
  letter?: string
}

export const CHECKIN_TYPES = ['business', 'channel', 'ultimate'] as const

const CHECKIN_PAGE = 'pages/tabBar_enter/settled_in/settled_in'
const INVITE_PAGE = miniProgramUrls.MINI_PROGRAMMER_URL.invite!

const checkin = (checkInType: string | undefined, letter: string) => ({
  letter,
  page: CHECKIN_PAGE,
  cardPage: `/${CHECKIN_PAGE}`,
  appId: wxMinAppIdTLYJ,
  userName: wxMinId,
  query: ({ code, promoterCode }: Inviter) => ({
    higherLevelCode: code,
    recommender: promoterCode,
    checkInType,
  }),
})

const product = {
  page: INVITE_PAGE,
  cardPage: INVITE_PAGE,
  query: ({ code, promoterCode }: Inviter) => ({ higherLevelCode: code, promoterCode }),
}

export const INVITATIONS = {
  business: {
    ...checkin('business', 'b'),
    title: `邀您的企业入驻${APP_NAME_STRING}`,
    thumbnail: link_merchantInvite,
    ground: invitationMerchant,
  },
  channel: {
    ...checkin('channel', 'c'),
    title: `邀您入驻${APP_NAME_STRING}品牌厂家`,
    thumbnail: link_channelInvite,
    ground: invitationChannel,
  },
  ultimate: {
    ...checkin('ultimate', 'u'),
    title: `邀您入驻${APP_NAME_STRING}${UltimateStringName}`,
    thumbnail: link_ultimateInvite,
    ground: invitationUltimate,
  },
  smartCard: {
    ...product,
    keys: { key: 'edit365' },
    title: '邀请您开通智能名片',
    thumbnail: link_365Invite,
    ground: invite365,
    appId: wxMinAppIdTLYJ,
    userName: wxMinId,
  },
  exclusive: {
    ...product,
    keys: { key: 'exclusiveSettled', merchantType: 'pbc' },
    title: '邀请开通个人专属小程序',
    thumbnail: link_personalInvite,
    ground: inviteExclysive,
    appId: wxMinAppIdExclusive,
    userName: wxMinIdExclusive,
  },
} satisfies Record<string, Invitation>

/** The invitation of a check-in type. An unknown type is sent as it is, and its poster has no picture. */
export const checkinInvitation = (type?: string): Invitation => {
  const known = CHECKIN_TYPES.find(one => one === type)
  return known ? INVITATIONS[known] : { ...INVITATIONS.business, ...checkin(type, 'b'), ground: undefined }
}

/** The record that the platform stores under a batch id. */
export const invitationRecord = (invitation: Invitation, inviter: Inviter, batchShare: string) => ({
  ...invitation.query(inviter),
  ...invitation.keys,
  batchShare,
})

export const fallbackScene = ({ letter }: Invitation, { code, promoterCode }: Inviter): string =>
  [code, promoterCode, letter].filter(Boolean).join('$')

export const cardPath = (
  invitation: Invitation,
  inviter: Inviter,
  batchShare: string,
  batchId?: string | null,
): string => {
  const query = batchId ? { batchId } : { ...invitation.query(inviter), batchShare }
  const pairs = Object.entries(query).map(([key, value = '']) => `${key}=${encodeURIComponent(value)}`)
  return `${invitation.cardPage}?${pairs.join('&')}`
}
