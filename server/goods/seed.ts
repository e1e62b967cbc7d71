import type { PlaySku, PlayType } from '../../app/core/types/goods'
import {
  EXPIRED,
  type GoodsKind,
  IN_REVIEW,
  OFF_SHELF,
  ON_SHELF,
  type OwnCategory,
  type ShelfStatus,
  TAKEN_DOWN,
} from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { between, chance } from '../core/random'
import { words } from '../core/table'
import type { World } from '../core/world'
import { findEnterprise } from '../enterprises/enterprises'
import { freightTemplates } from '../freight/templates'
import { detailPhoto, goodsPhoto } from '../pictures/address'
import { attachedOf, combinationsOf, dimensionsOf, skuKey } from './specifications'
import type { GoodsStore, StoredGoods, StoredSource } from './store'
import { agentTable, type GoodsRow, goodsTable, managedAgentTable, managedTable } from './table'
import { videoOf } from './videos'

const PLAYS: Record<string, PlayType> = {
  original: 'original',
  rebate: 'universalRebate',
  inreward: 'inreward',
}
const STATES: Record<string, ShelfStatus> = {
  '': ON_SHELF,
  ended: EXPIRED,
  off: OFF_SHELF,
  draft: OFF_SHELF,
  taken: TAKEN_DOWN,
  review: IN_REVIEW,
}
const PLACES: Record<GoodsKind, 'user' | 'merchant' | 'none'> = {
  logistics: 'user',
  fresh: 'merchant',
  service: 'merchant',
  virtual: 'none',
  deposit: 'none',
  estate: 'none',
}
const fen = (yuan: string | number) => Math.round(Number(yuan) * 100)

/** Grams, from what the SKU or the title says: 5斤, 250g, 1.8kg; furniture weighs what it weighs. */
const gramsOf = (name: string, title: string, freight: string) => {
  const [, amount, unit] = /([\d.]+)(斤|kg|g)(?![a-z])/.exec(`${name} ${title}`) ?? []
  if (amount) return Number(amount) * { 斤: 500, kg: 1000, g: 1 }[unit]!
  return freight === '大件按重' ? between(6, 40, title) * 1000 : between(3, 15, title) * 100
}

const skusOf = ({ title, yuan, stock, specs, icons, freight, kind }: GoodsRow): StoredSource['skus'] => {
  const stocks = stock.split(',')
  return combinationsOf(dimensionsOf(specs)).flatMap((choices, place) => {
    const own = stocks.length > 1 ? stocks[place] : stock
    if (own === '-') return []
    const name = choices.map(choice => choice.value).join('-')
    const price = fen(choices.reduce((sum, choice) => sum + choice.more, Number(yuan)))
    return {
      properties: skuKey(choices),
      name: name || '默认',
      price,
      stock: Number(own),
      url: goodsPhoto(words(icons), place),
      weight: gramsOf(name, title, freight),
      ...(kind === 'deposit' && { damagePrice: Math.round(price / 10) }),
    }
  })
}

const mediaOf = (icons: string[]) => {
  const video = videoOf(icons)
  const photos = [0, 1, 2, 3].map(variant => goodsPhoto(icons, variant))
  return JSON.stringify({
    illustration: video ? [...photos, video] : photos,
    longPicture: [0, 1, 2].map(variant => detailPhoto(icons, variant)),
  })
}

/** The source categories of a shop, numbered in the order of its goods. */
const categoriesOf = ({ shop, category }: GoodsRow): OwnCategory[] => {
  if (!category) return []
  const names = [...new Set(goodsTable.filter(row => row.shop === shop).map(row => row.category))]
  return [{ typeCode: `${shop}S${names.indexOf(category) + 1}`, name: category }]
}

/** Demo goods have categories that are named like those of their sources. */
const goodsCategoriesOf = ({ categoryCodes }: StoredSource): OwnCategory[] =>
  categoryCodes.map(({ typeCode, name }) => ({ typeCode: typeCode.replace('S', 'C'), name }))

export const sourceOf = (world: World, row: GoodsRow, code: string): StoredSource => {
  const store = findEnterprise(world, row.shop)
  const template = [...freightTemplates(world).values()].find(
    one => one.storeCode === row.shop && one.name === row.freight,
  )
  if (row.freight && !template) throw new Error(`${row.shop} has no template ${row.freight}`)
  const isForAgents = row.state === 'supply' || agentTable.some(one => one.title === row.title)
  const kind = row.kind as GoodsKind
  return {
    code,
    name: row.title,
    description: row.line,
    tagCode: store.tagCode,
    tagName: store.tagName,
    categoryCodes: categoriesOf(row),
    fileJson: mediaOf(words(row.icons)),
    skus: skusOf(row).map(sku =>
      isForAgents ? { ...sku, price: Math.round(sku.price * 0.6), suggestedPrice: sku.price } : sku,
    ),
    attachSpecList: attachedOf(row.specs),
    sourceType: isForAgents ? 'agent' : 'self_sell',
    typeCode: kind,
    addressType: PLACES[kind],
    logistictempCode: template?.code,
    autoFinishTime: kind === 'service' ? 7 : 0,
    startTime: world.now() - 200 * DAY,
    endTime: world.now() + 400 * DAY,
    returnAble: 1,
    autoAgent: isForAgents ? 1 : 0,
    hidden: 0,
    isLockSku: 0,
    isLockInrewardBonus: 0,
    unit: '件',
    delayHours: 48,
    status: ON_SHELF,
    draft: 0,
    storeCode: row.shop,
  }
}

/** Reads `inreward 5+8 -2`: the play type, the commissions, what a friend's buyer saves. */
const playOf = (text: string) => {
  const [name, ...amounts] = text.split(' ')
  const [bonus, managerBonus] = amounts.find(one => !one.startsWith('-'))?.split('+') ?? []
  const discount = amounts.find(one => one.startsWith('-'))
  return {
    typeCode: PLAYS[name],
    values: {
      discountPrice: discount ? fen(discount.slice(1)) : 0,
      ...(bonus && { bonus: fen(bonus) }),
      ...(managerBonus && { managerBonus: fen(managerBonus) }),
    },
  }
}

/** A price elsewhere, for a third of the goods. */
const referenceOf = (price: number, title: string) =>
  chance(title) < 0.35 ? { referencePrice: Math.ceil(price / 800) * 1000 } : {}

interface Offer {
  shop: string
  play: string
  title: string
  state?: string
  /** Yuan that the offer costs more than the maker's own. */
  more?: number
}

export const offerOf = (world: World, source: StoredSource, number: number, offer: Offer): StoredGoods => {
  const { shop, play, title, state = '', more = 0 } = offer
  const merchant = findEnterprise(world, shop)
  const { typeCode, values } = playOf(play)
  const key = shop + title
  const prices = source.skus.map(sku => (sku.suggestedPrice ?? sku.price) + fen(more))
  const age = between(3, 200, key)
  const sold = state === 'draft' ? 0 : Math.round(8 + chance(`${key}sold`) ** 3 * 9000)
  const playSkus: PlaySku[] = source.skus.map((sku, place) => ({
    skuProperties: sku.properties,
    ...values,
    ...referenceOf(prices[place], key),
  }))
  return {
    id: String(number),
    code: `E${number}`,
    typeCode,
    title,
    description: source.description,
    tagCode: merchant.tagCode,
    tagName: merchant.tagName,
    categoryCodes: shop === source.storeCode ? goodsCategoriesOf(source) : [],
    fileJson: source.fileJson,
    status: STATES[state],
    draft: state === 'draft' ? 1 : 0,
    currentAuditEventSub:
      state === 'taken'
        ? { reasonName: '描述与实物不符', suggestion: '请补充检测报告后重新提交' }
        : undefined,
    startTime: world.now() - age * DAY,
    endTime: world.now() + (state === 'ended' ? -2 : between(60, 700, key)) * DAY,
    modifiedTime: world.now() - between(0, age, `${key}changed`) * DAY,
    discountPrice: values.discountPrice,
    totalNum: sold,
    attendNum: Math.min(sold, between(0, 400, `${key}joined`)),
    total: state === 'draft' ? 0 : Math.round(5 + chance(`${key}sold`) ** 3 * 6000),
    isTimeoutReaded: 0,
    allowCoupon: 1,
    addressType: source.addressType,
    storeCode: shop,
    productCode: source.code,
    onshelfCode: `O${number}`,
    onshelfSkus: source.skus.map(({ properties, name = '', url }, place) => ({
      properties,
      name,
      price: prices[place],
      url: url ?? '',
    })),
    playSkus,
  }
}

const FIRST = 10_001

/** Fills the shops: each maker's goods, then the offers of those who sell them too. */
export const seedGoods = (world: World): GoodsStore => {
  const sources = goodsTable.map((row, place) => sourceOf(world, row, `P${FIRST + place}`))
  const own = goodsTable.map((row, place) => offerOf(world, sources[place], FIRST + place, row))
  const agents = agentTable.map((offer, place) => {
    const made = goodsTable.findIndex(row => row.title === offer.title)
    const more = Number(offer.yuan) - Number(goodsTable[made].yuan)
    return offerOf(world, sources[made], FIRST + goodsTable.length + place, { ...offer, more })
  })
  const next = FIRST + goodsTable.length + agentTable.length
  const managed = managedTable.map((row, place) => sourceOf(world, row, `P${next + place}`))
  const offers = [...managedTable.filter(row => row.state !== 'supply'), ...managedAgentTable].map(
    (offer, place) => offerOf(world, managed.find(one => one.name === offer.title)!, next + place, offer),
  )
  return {
    sources: new Map([...sources, ...managed].map(source => [source.code, source])),
    events: new Map([...own, ...agents, ...offers].map(event => [event.code, event])),
  }
}
