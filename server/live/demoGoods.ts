import { table } from '../core/table'
import { offerOf, sourceOf } from '../goods/seed'
import { goodsStore } from '../goods/store'

/** With the two that 青禾鲜果 sells anyway, they fill more than a page of its room's goods list. */
const rows = table(
  ['title', 'yuan', 'icons', 'category'] as const,
  `
  直播专享 爱媛果冻橙   | 39.9 | tangerine basket        | 柑橘
  直播专享 砂糖橘 5斤   | 29.9 | tangerine leafy-green   | 柑橘
  直播专享 香水柠檬     | 15.8 | lemon basket            | 柑橘
  直播专享 红心蜜柚     | 32   | melon basket            | 柑橘
  直播专享 巨峰葡萄     | 36   | grapes basket           | 葡萄莓果
  直播专享 奶油草莓     | 59   | strawberry basket       | 葡萄莓果
  直播专享 高山蓝莓     | 42   | blueberries basket      | 葡萄莓果
  直播专享 树熟樱桃     | 88   | cherries basket         | 葡萄莓果
  直播专享 四季果篮     | 128  | basket red-apple pear   | 礼盒套餐
  直播专享 热带水果礼盒 | 158  | wrapped-gift pineapple  | 礼盒套餐
`,
)

goodsStore.alsoSeed(({ sources, events }, world) => {
  for (const [place, row] of rows.entries()) {
    const full = {
      ...row,
      shop: 'M1001',
      kind: 'logistics',
      play: 'inreward 2+3',
      line: '直播间现摘现发',
      stock: '300',
      specs: '',
      freight: '',
      state: '',
    }
    const source = sourceOf(world, full, `P${8901 + place}`)
    // Old and little sold, so that they stand behind the shop's other goods in its lists.
    const long = world.now() - 365 * 86_400_000
    const goods = {
      ...offerOf(world, source, 8901 + place, full),
      id: String(98_801 + place),
      totalNum: 12 - place,
      startTime: long,
      modifiedTime: long,
    }
    sources.set(source.code, source)
    events.set(goods.code, goods)
  }
})
