import { CLERK_TYPE, isLocked } from '../../app/core/cards/templates'
import type { ClerkCard } from '../../app/core/types/card'
import { DELETED } from '../../app/core/types/source'
import type { User } from '../../app/core/types/user'
import { between, oneOf } from '../core/random'
import { refuse } from '../core/refusal'
import { piece, type World } from '../core/world'
import { branchesOf, findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { manages } from '../enterprises/roles'
import { enterpriseGroupIds } from '../groups/table'
import type { Person } from '../people/people'
import { peopleTable } from '../people/table'
import { portrait } from '../pictures/address'
import { sentShares } from '../radar/shares'
import { skinsOf } from './styles'
import { type CardRow, cardTable } from './table'

export const VALID = 1
/** Stands for the enterprise's code on a card that belongs to none. */
export const TEMPORARY = 'temporary'

/** What the platform fills in from the card's enterprise. */
const ofEnterprise = (world: World, merchantCode: string) => {
  const merchant = findEnterprise(world, merchantCode)
  const { merchantType } = merchant
  const main = merchant.mainStoreCode ?? (merchantType === 'mainStore' ? merchantCode : undefined)
  const isFlagship = merchantType === 'ultimate' || merchantType === 'mainStore'
  return {
    company: merchant.name,
    addr: merchant.addr,
    tagCode: merchant.tagCode,
    tagName: merchant.tagName,
    merchantName: merchant.name,
    merchantShortName: merchant.shortName,
    merchantAddr: merchant.addr,
    merchantBgUrls: merchant.bgUrls,
    merchantHeadimg: merchant.headimg,
    merchantType,
    merchantStatus: merchant.status,
    merchantCertified: merchant.certified ?? 1,
    merchantUserId: merchant.userId,
    mainMerchantCode: main,
    live: merchant.isLive,
    lookEachOther: merchant.allowSee !== 0,
    ultimate: isFlagship ? '1' : '0',
    channel: merchantType.startsWith('channel') ? (1 as const) : (0 as const),
    merchantHidden: String(merchant.hidden),
    merchantFunRadar: isFlagship ? (1 as const) : (0 as const),
    branchCount: main ? branchesOf(world, main).filter(isListed).length : 0,
    isPrivate: merchant.isPrivate,
  }
}

/** A temporary card names its company itself. */
const withoutEnterprise = ({ company = '', addr = '' }: StoredCard): ReturnType<typeof ofEnterprise> => ({
  company,
  addr,
  tagCode: '',
  tagName: '',
  merchantName: company,
  merchantShortName: '',
  merchantAddr: addr,
  merchantBgUrls: [],
  merchantHeadimg: '',
  merchantType: '365',
  merchantStatus: 1,
  merchantCertified: 1,
  merchantUserId: '',
  mainMerchantCode: undefined,
  live: 0,
  lookEachOther: true,
  ultimate: '0',
  channel: 0,
  merchantHidden: '0',
  merchantFunRadar: 0,
  branchCount: 0,
  isPrivate: 0,
})

/** Fields that not every card has; those of a picture or sound belong to some styles. */
type Rare =
  'parentUserId' | 'groupId' | 'mainMerchantCode' | 'pendantUrl' | 'bgmUrl' | 'boxUrl' | 'imgUrl' | 'blessing'

/** A card as this platform answers it. Another one may leave out what is empty. */
export type FullCard = Required<Omit<ClerkCard, Rare>> & Pick<ClerkCard, Rare>

/** A card as its owner wrote it; its enterprise is joined when it is shown. */
export type StoredCard = Omit<
  FullCard,
  keyof ReturnType<typeof ofEnterprise> | 'clerkId' | 'memberCount' | 'shares'
> & {
  /** Only those of a temporary card are shown. */
  company?: string
  addr?: string
  /** The platform has voided it: it is gone like a deleted card, but still answered by its id. */
  isVoid?: boolean
  /** When its holder joined the enterprise. */
  joinedTime?: number
}

const SIGNATURES = ['认真做好一件小事', '有事随时找我', '让好东西被更多人看见', '']

type Holder = Pick<User, 'nickname' | 'phone' | 'headimg'>

const demoHolder = (userId: string): Holder => {
  const { nickname, phone, icon } = peopleTable.find(one => one.id === userId)!
  return { nickname, phone, headimg: portrait(icon) }
}

const make = (
  world: World,
  { userId, merchantCode, role, position, recruiterId }: CardRow,
  place: number,
  { nickname, phone, headimg }: Holder = demoHolder(userId),
) => {
  const merchant = findEnterprise(world, merchantCode)
  const key = userId + merchantCode
  const card: StoredCard = {
    id: String(7001 + place),
    userId,
    userCode: `U${userId}`,
    merchantCode,
    role,
    parentUserId: role === 2 ? undefined : (recruiterId ?? merchant.userId),
    status: VALID,
    groupId: enterpriseGroupIds(world).get(merchantCode),
    name: nickname,
    position,
    phone,
    email: `${userId}@example.com`,
    wx: `wx_${userId}`,
    qq: '',
    headimg,
    signature: oneOf(SIGNATURES, key),
    styleType: 'business',
    ...skinsOf(
      oneOf(
        CLERK_TYPE.filter(id => !isLocked(id, merchant.merchantType)),
        key,
      ),
    ),
    layoutConfig: '',
    albumUrl: JSON.stringify(merchant.albumBg),
    albumUrlList: '',
    voiceUrl: '',
    videoUrl: '',
    videoDesc: '',
    hot: between(20, 3000, key),
    joinedTime: world.now() - between(70, 400, `${key}joined`) * 86_400_000,
  }
  return card
}

export const cards = piece(
  world => new Map(cardTable.map((one, place) => make(world, one, place)).map(card => [card.id, card])),
)

/** Gives the owner of a new enterprise his card, unless he has one. `written` is what he has put on it. */
export const addOwnerCard = (
  world: World,
  merchantCode: string,
  holder: Holder,
  written?: Partial<StoredCard>,
): void => {
  const { userId } = findEnterprise(world, merchantCode)
  const all = cards(world)
  const former = [...all.values()].find(card => card.merchantCode === merchantCode && card.userId === userId)
  const id = former?.id ?? String(Math.max(...[...all.keys()].map(Number)) + 1)
  const row: CardRow = { userId, merchantCode, role: 2, position: '创始人', recruiterId: null }
  all.set(id, { ...make(world, row, 0, holder), id, hot: 0, wx: '', email: '', signature: '', ...written })
}

/** The cards that were not deleted. */
export const livingCards = (world: World): StoredCard[] =>
  [...cards(world).values()].filter(card => card.status !== DELETED)

export const livingCard = (world: World, id = ''): StoredCard | undefined =>
  livingCards(world).find(card => card.id === id)

export const findCard = (world: World, id = ''): StoredCard =>
  livingCard(world, id) ?? refuse('名片不存在', 'clerk.unknown')

export const ownCard = (world: World, user: Person, id?: string): StoredCard => {
  const card = findCard(world, id)
  return card.userId === user.id ? card : refuse('只能操作自己的名片', 'permission.denied')
}

/** A card as its viewer sees it: an enterprise may hide the contacts from all but its managers and the card's owner. */
export const showCard = (world: World, stored: StoredCard, viewer: Person | null = null): FullCard => {
  const { isVoid: _, ...card } = stored
  const enterprise =
    card.merchantCode === TEMPORARY ? withoutEnterprise(card) : ofEnterprise(world, card.merchantCode)
  const isInsider = () => viewer?.id === card.userId || manages(world, viewer, card.merchantCode, 'cards')
  return {
    ...card,
    ...enterprise,
    ...(!enterprise.lookEachOther && !isInsider() && { phone: '', wx: '' }),
    clerkId: card.id,
    shares: sentShares(world).filter(share => share.kind === 'clerk' && share.thingId === card.id).length,
    memberCount: livingCards(world).filter(
      one =>
        one.status === VALID && one.merchantCode === card.merchantCode && one.parentUserId === card.userId,
    ).length,
  }
}

/** Gives a person a card of an enterprise, as a shared partner unless `written` says otherwise. */
export const addPartnerCard = (
  world: World,
  merchantCode: string,
  holder: Holder & Pick<User, 'id'>,
  written?: Partial<StoredCard>,
): StoredCard => {
  const all = cards(world)
  const id = String(Math.max(...[...all.keys()].map(Number)) + 1)
  const row: CardRow = { userId: holder.id, merchantCode, role: 0, position: '合伙人', recruiterId: null }
  const card = { ...make(world, row, 0, holder), hot: 0, wx: '', email: '', signature: '', ...written, id }
  card.joinedTime = world.now()
  all.set(id, card)
  return card
}

/** Gives a person a card of no enterprise, with which he can join an occasion. */
export const addTemporaryCard = (world: World, userId: string, name: string, headimg: string): void => {
  const all = cards(world)
  const id = String(Math.max(...[...all.keys()].map(Number)) + 1)
  all.set(id, {
    id,
    userId,
    userCode: `U${userId}`,
    name,
    headimg,
    merchantCode: TEMPORARY,
    role: 0,
    status: VALID,
    hot: 0,
    position: '',
    signature: '',
    phone: '',
    email: '',
    wx: '',
    qq: '',
    voiceUrl: '',
    videoUrl: '',
    videoDesc: '',
    styleType: 'business',
    layoutConfig: '',
    albumUrl: '',
    albumUrlList: '',
    ...skinsOf(CLERK_TYPE[0]),
  })
}

/** The cards of an enterprise's owner and partners. */
export const validCardsAt = (world: World, merchantCode = ''): StoredCard[] =>
  livingCards(world).filter(card => card.merchantCode === merchantCode && card.status === VALID)

/** A person's cards at enterprises; those of occasions do not count. */
export const validCardsOf = (world: World, userId?: string): StoredCard[] =>
  livingCards(world).filter(
    card => card.userId === userId && card.status === VALID && card.merchantCode !== TEMPORARY,
  )
