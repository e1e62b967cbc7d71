import { AGENCY_ACCEPTED } from '../../app/core/types/agency'
import { OFF_SHELF } from '../../app/core/types/source'
import { DAY } from '../../app/core/utils/dates'
import { addAgency, agencies } from '../agency/store'
import { table } from '../core/table'
import { offerOf, sourceOf } from '../goods/seed'
import { findSource, goodsStore, type StoredSource } from '../goods/store'

const FIRST = 8101

const rows = table(
  ['shop', 'title', 'line', 'yuan', 'specs', 'icons', 'category', 'trait'] as const,
  `
  M1004 | 山野集招牌辣酱 门店专供 | 只在自家门店卖       | 39.9 |                     | hot-pepper jar             |          | locked
  M1001 | 黄桃果干 120g           | 慢烘十八个小时       | 24   | 规格:1袋,3袋+42     | peach wrapped-gift         | 当季推荐 | sold
  M1001 | 秋梨膏 350g             | 二十斤梨熬一瓶       | 48   |                     | honey-pot lemon            | 礼盒套餐 | bonus
  M1001 | 杨梅汁 4瓶装            | 夏天过去就下架       | 36   |                     | cherries wrapped-gift      | 当季推荐 | off
  M1001 | 无花果干 试制批次       | 还在调整甜度         | 32   |                     | grapes wine-glass          |          | draft
  M1001 | 企业定制果箱            | 可以印上公司的名字   | 158  |                     | wrapped-gift pear red-apple | 礼盒套餐 | private
  M1002 | 九曲红梅 罐装 80g       | 杭州人自己的红茶     | 88   |                     | teacup-without-handle herb | 红茶     |
  M1002 | 径山茶 雨前 125g        | 豆香清爽，耐泡       | 118  |                     | teapot cherry-blossom      |          |
  M1004 | 五香豆干 20小包         | 追剧时停不下来       | 19.9 |                     | peanuts cookie             |          |
  M1004 | 藤椒油 250ml            | 拌面滴两滴就够       | 26   |                     | hot-pepper jar             |          |
  M1007 | 速干运动袜 5双          | 跑完十公里还是干的   | 45   | 颜色:白,黑          | socks running-shoe         |          |
  M1007 | 轻量健步鞋              | 一只不到两百克       | 239  | 尺码:39,40,41       | running-shoe socks         |          |
`,
)

const TRAITS: Record<string, (source: StoredSource) => Partial<StoredSource>> = {
  locked: ({ skus }) => ({
    hidden: 1,
    isLockSku: 1,
    isLockInrewardBonus: 1,
    skus: skus.map(sku => ({ ...sku, sharePartnerBonus: 400, causePartnerBonus: 600 })),
  }),
  bonus: () => ({ bonus: 300 }),
  off: () => ({ status: OFF_SHELF }),
  draft: () => ({ status: OFF_SHELF, draft: 1 }),
  private: () => ({ hidden: 1 }),
}

const codeOf = (trait: string) => `P${FIRST + rows.findIndex(row => row.trait === trait)}`

goodsStore.alsoSeed(({ sources, events }, world) => {
  for (const [place, row] of rows.entries()) {
    const plain = { kind: 'logistics', play: 'original', stock: '200', freight: '', state: 'supply' }
    const source = sourceOf(world, { ...row, ...plain }, `P${FIRST + place}`)
    sources.set(source.code, { ...source, ...TRAITS[row.trait]?.(source) })
  }
  const sold = sources.get(codeOf('sold'))!
  for (const [place, shop] of ['M1002', 'M1011'].entries()) {
    const goods = offerOf(world, sold, FIRST + place, {
      shop,
      play: 'original',
      title: sold.name,
      more: 2 * place,
    })
    events.set(goods.code, goods)
  }
})

agencies.alsoSeed((all, world) => {
  const locked = findSource(world, codeOf('locked'))
  for (const branch of ['M1005', 'M1006'])
    Object.assign(addAgency(all, branch, locked, world.now() - 2 * DAY), {
      status: AGENCY_ACCEPTED,
      isSeenByBrand: true,
    })
})
