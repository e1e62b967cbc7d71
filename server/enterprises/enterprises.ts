import type { Enterprise, EnterpriseType } from '../../app/core/types/enterprise'
import { industry } from '../catalogue/industries'
import { between, chance } from '../core/random'
import { refuse } from '../core/refusal'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { roomTable } from '../live/table'
import { peopleTable } from '../people/table'
import { logo, shopPhoto } from '../pictures/address'
import { type CityName, cities } from '../places/cities'
import { rankedAt, ranksOf } from './ranks'
import { enterpriseTable } from './table'

type Row = (typeof enterpriseTable)[number]

/** Chains: the main store of every branch. */
const MAIN_STORE = 'M1004'

/** An enterprise as the platform keeps it: its lists are there, also when they are empty. */
export type StoredEnterprise = Enterprise & Required<Pick<Enterprise, 'bgUrls' | 'albumBg'>>

/** An enterprise of the demo world. */
export const demoEnterprise = (
  row: Row,
  place: number,
  owner: { id: string; phone: string } = peopleTable.find(person => person.nickname === row.owner)!,
): StoredEnterprise => {
  const city = cities[row.city as CityName]
  const icons = words(row.icons)
  const room = roomTable.find(one => one.shop === row.code)
  return {
    id: place + 1,
    code: row.code,
    userId: owner.id,
    name: row.name,
    shortName: row.shortName,
    intro: row.intro,
    status: Number(row.status) as Enterprise['status'],
    merchantType: row.type as EnterpriseType,
    mainStoreCode: row.type === 'branchStore' ? MAIN_STORE : undefined,
    hidden: 0,
    tagCode: row.tag,
    tagName: industry(row.tag).name,
    headimg: logo(icons),
    bgUrls: [shopPhoto(icons), shopPhoto(icons, 1)],
    albumBg: [shopPhoto(icons), shopPhoto(icons, 1), shopPhoto(icons, 2)],
    phone: owner.phone,
    hiddenPhone: 0,
    addr: `${city.province}省${city.name}市${row.address}`,
    lng: Number((city.lng + chance(`${row.code}lng`) * 0.12 - 0.06).toFixed(5)),
    lat: Number((city.lat + chance(`${row.code}lat`) * 0.12 - 0.06).toFixed(5)),
    provinceId: String(Math.floor(city.id / 10_000) * 10_000),
    merchantCityId: String(city.id),
    hot: between(800, 96_000, row.code),
    ...rankedAt(0),
    isFavorites: 0,
    chatroomId: room?.id,
    isLive: room?.state === 'live' || room?.state === 'private' ? 1 : 0,
    isPrivate: room?.state === 'private' ? 1 : 0,
    template: row.tag === 'newHouse' ? { templateCode: 'estate' } : undefined,
  }
}

const rank = (all: StoredEnterprise[]): StoredEnterprise[] =>
  all.map(one => ({ ...one, ...ranksOf(one, all) }))

export const enterprises = piece(
  () =>
    new Map(
      rank(enterpriseTable.map((row, place) => demoEnterprise(row, place))).map(one => [one.code, one]),
    ),
)

export const findEnterprise = (world: World, code = ''): StoredEnterprise =>
  enterprises(world).get(code) ?? refuse('企业不存在', 'merchant.unknown')

/** What an enterprise is called where there is little room. Not every one has a short name. */
export const shortNameOf = ({ shortName, name }: Pick<Enterprise, 'shortName' | 'name'>): string =>
  shortName || name

/** Whether it is paid, and not cancelled. */
export const isLiving = ({ status }: Enterprise): boolean => status > 0

const [IN_FORCE, EXPIRED] = [1, 3]

/** Nobody has checked the name of a smart card, nor any other before the audit: it could be anybody's. */
export const hasCheckedName = ({ status, merchantType }: Enterprise): boolean =>
  merchantType !== '365' && (status === IN_FORCE || status === EXPIRED)

/** An enterprise that people can still ask for something. */
export const findLiving = (world: World, code = ''): StoredEnterprise => {
  const found = findEnterprise(world, code)
  return isLiving(found) ? found : refuse('该企业已停止服务', 'merchant.closed')
}

/** The branches that a main store has now. */
export const branchesOf = (world: World, mainStoreCode: string): StoredEnterprise[] =>
  [...enterprises(world).values()].filter(one => one.mainStoreCode === mainStoreCode && isLiving(one))

/** A person's own enterprise: the latest, if he has founded another after cancelling one. */
export const enterpriseOwnedBy = (world: World, userId: string): StoredEnterprise | undefined =>
  [...enterprises(world).values()].findLast(one => one.userId === userId)

/** 1 for the types of brand makers. */
export const channelOf = ({ merchantType }: Enterprise): 0 | 1 =>
  ['channel', 'channelPro', 'ultimate', 'mainStore'].includes(merchantType) ? 1 : 0
