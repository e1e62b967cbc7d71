/*
 * Puts together the audited view of an enterprise: its record, its papers, the changes still
 * waiting and the functions it may use. papersOf makes the papers at the first request and keeps
 * them in the world; auditedEnterprise lays the waiting proposals over them and works out the
 * functions anew on each call, from the enterprise's type and its services in force.
 */
import type { AuditedEnterprise, AuditItem, AuditState, Enterprise } from '../../app/core/types/enterprise'
import { isOfficial } from '../catalogue/industries'
import { servicesInForce } from '../checkin/membership'
import { PUBLIC_FLOW } from '../checkin/offers'
import { table } from '../core/table'
import { piece, type World } from '../core/world'
import { people } from '../people/people'
import { goodsPhoto } from '../pictures/address'
import { channelOf, findEnterprise } from './enterprises'
import { takedownReason } from './takedown'

/**
 * Each name also yields a field of the papers by adding `Audit`, as `docs` gives `docsAudit`, so a
 * new item needs that field in AuditedEnterprise too.
 */
export const ITEMS: AuditItem[] = [
  'headimg',
  'name',
  'shortName',
  'tagCode',
  'phone',
  'intro',
  'nature',
  'albumBg',
  'docs',
  'incharge',
  'inchargePhone',
  'addr',
]

/** Functions that enterprises buy, and from which type on they come with the enterprise. */
const functions = table(
  ['code', 'name', 'types'] as const,
  `
  merchant.order.show.original | 原价商品公域流量 | merchant channel channelPro ultimate mainStore branchStore
  merchant.order.show.product  | 货源广场展示     | channel channelPro ultimate mainStore
  merchant.order.show.rebate   | 全民赚佣公域流量 | merchant channel channelPro ultimate mainStore branchStore
  merchant.home.live           | 首页直播展示     | merchant channel channelPro ultimate mainStore branchStore
  merchant.home.rank           | 首页排名展示     | ultimate mainStore
  merchant.home.advert         | 首页广告展示     | ultimate mainStore
  merchant.home.news           | 首页动态展示     | 365store merchant channel channelPro ultimate mainStore branchStore
  merchant.staffing            | 招聘信息发布     | merchant channel channelPro ultimate mainStore branchStore
`,
)

/** What enterprises of smaller types may do once they have bought a service. */
const UNLOCKED: Record<string, string[]> = {
  [PUBLIC_FLOW.code]: ['merchant.order.show.original', 'merchant.order.show.rebate', 'merchant.home.news'],
}

/**
 * Left out are the fields that auditedEnterprise takes from the enterprise or computes at each
 * reading; stored here, they would go stale.
 */
type Papers = Omit<AuditedEnterprise, keyof Enterprise | 'merchantTypeStatus' | 'products' | 'checkProducts'>

/**
 * Gives every item the same state: results(1) is { headimgAudit: 1, nameAudit: 1, … }. The cast
 * restores the keys, which Object.fromEntries loses.
 */
const results = (state: AuditState) =>
  Object.fromEntries(ITEMS.map(item => [`${item}Audit`, state])) as Record<`${AuditItem}Audit`, AuditState>

/** How the review of the papers stands, by the state of the enterprise. */
const reviews: Record<Enterprise['status'], Partial<Papers>> = {
  1: results(1),
  3: results(1),
  0: results(1),
  2: { ...results(2), statusAudit: 2, dataStatus: 2, merchantTypeAudit: 'merchant' },
  [-1]: { ...results(0), docs: [], statusAudit: 0, dataStatus: 0 },
  4: {
    ...results(1),
    docsAudit: -1,
    docsReason: '营业执照照片不清晰，请重新上传',
    statusAudit: -1,
    merchantTypeAudit: 'merchant',
    reason: '营业执照照片不清晰',
  },
}

/** The papers of every enterprise, by its code. */
export const papers = piece(() => new Map<string, Papers>())

/** Changes that have not passed the audit, by enterprise and item. Only the owner sees them. */
export const proposals = piece(
  () => new Map<string, Partial<Record<AuditItem, Partial<AuditedEnterprise>>>>(),
)

/** The demo enterprise that a person runs without a company. */
const PERSONAL_DEMO = 'M1019'

/**
 * The status counts only when the papers are first made: once stored, they stay as they are when
 * the enterprise's status changes. The stored object itself is returned, so whoever changes it
 * changes the papers of the world.
 */
export const papersOf = (world: World, merchantCode: string): Papers => {
  const { status, phone, userId } = findEnterprise(world, merchantCode)
  const known = papers(world).get(merchantCode)
  if (known) return known
  const isPersonal = merchantCode === PERSONAL_DEMO
  // Later spreads win. For status 4, results(1) passes all items and the review then sets
  // `docsAudit` to -1 with a reason, while the other items stay 1. For status -1 the review also
  // replaces the demo `docs` with an empty list.
  const own: Papers = {
    nature: isPersonal ? 0 : 1,
    docs: isPersonal
      ? [0, 1].map(side => goodsPhoto(['identification-card'], side))
      : [goodsPhoto(['scroll', 'classical-building'])],
    incharge: people(world).get(userId)?.user.nickname ?? '',
    inchargePhone: phone.split(',')[0],
    statusAudit: 1,
    dataStatus: 1,
    merchantTypeAudit: null,
    reason: '',
    ...results(1),
    ...reviews[status],
  }
  papers(world).set(merchantCode, own)
  return own
}

/**
 * Waiting changes are part of the result, so the caller decides who may receive it.
 */
export const auditedEnterprise = (world: World, merchantCode: string): AuditedEnterprise => {
  const merchant = findEnterprise(world, merchantCode)
  // Splitting compares whole words: a search in the text would find `channel` within `channelPro`
  // as well.
  const included = functions.filter(one => one.types.split(' ').includes(merchant.merchantType))
  const services = servicesInForce(world, merchantCode)
  // A set, because a function can come both with the type and with a service: a `merchant` that
  // bought PUBLIC_FLOW would otherwise list `merchant.order.show.original` twice. The service's
  // own code is included beside what it unlocks.
  const products = new Set([
    ...included.map(({ code }) => code),
    ...services.flatMap(code => [code, ...(UNLOCKED[code] ?? [])]),
  ])
  // The order matters: proposals cover the accepted values, and the `Src` fields after them keep
  // the accepted nature and tag readable beside the proposed ones. A takedown reason goes before
  // the one in the papers.
  return {
    ...merchant,
    channel: channelOf(merchant),
    ...papersOf(world, merchantCode),
    ...(Object.assign({}, ...Object.values(proposals(world).get(merchantCode) ?? {})) as object),
    natureSrc: papersOf(world, merchantCode).nature,
    tagCodeSrc: merchant.tagCode,
    reason: takedownReason(world, merchantCode) ?? papersOf(world, merchantCode).reason,
    merchantTypeStatus: merchant.status,
    official: isOfficial(merchant.tagCode ?? '') ? 1 : 0,
    products: [...products].map(code => ({ code })),
    checkProducts: functions.map(({ code, name }) => ({ code, checkTips: `您还没有购买“${name}”服务` })),
  }
}
