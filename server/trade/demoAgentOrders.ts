import { offerOf } from '../goods/seed'
import { goodsStore } from '../goods/store'

/** Two agents of 青禾鲜果: the shop, the source that it sells, and its own title for it. */
const OFFERS = [
  ['M1012', '陕西徐香猕猴桃', '烘焙优选 绿心奇异果'],
  ['M1012', '野生蓝莓果干', '烘焙优选 浆果干'],
  ['M1016', '哈密瓜', '餐后鲜果 西州蜜'],
]

goodsStore.alsoSeed(({ sources, events }, world) => {
  for (const [place, [shop, name, title]] of OFFERS.entries()) {
    const source = [...sources.values()].find(one => one.storeCode === 'M1001' && one.name.startsWith(name))!
    const goods = offerOf(world, source, 9951 + place, { shop, title, play: 'original', more: 6 })
    events.set(goods.code, { ...goods, totalNum: 12, total: 9 })
  }
})

/** Further rows of the demo orders: the sales of these agents and of the branches of 山野集, and a regular's. */
export const agentOrderRows = `  3201 | M1012 | 烘焙优选 绿心奇异果 2 | 400 | done
  3205 | M1012 | 烘焙优选 绿心奇异果 1 | 130 | done
  3206 | M1012 | 烘焙优选 浆果干 3     | 80  | done
  3209 | M1012 | 烘焙优选 绿心奇异果 2 | 34  | sent
  3210 | M1016 | 餐后鲜果 西州蜜 1     | 106 | done
  3212 | M1016 | 餐后鲜果 西州蜜 2     | 58  | sent
  3213 | M1005 | 成都盖碗茶伴手礼 3    | 520 | done
  3214 | M1005 | 成都盖碗茶伴手礼 1    | 150 | done
  3215 | M1006 | 川香辣椒酱 2          | 310 | done
  3216 | M1006 | 川香辣椒酱 4          | 90  | done
  3203 | M1001 | 哈密瓜 2              | 600 | done
  3203 | M1001 | 陕西徐香猕猴桃 3      | 350 | done
`
