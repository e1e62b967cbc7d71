/**
 * What the screens for managing goods need. Columns: see `goodsTable`. The state `supply` is a source that is
 * offered to agents and that its maker does not sell himself.
 */
export const managed = {
  M1001: `
  logistics | original | 冻干草莓脆 30g           | 一袋是半斤鲜果             | 19.9 | 600 | 口味:原味,酸奶+3    | strawberry shortcake       | 江浙沪包邮 | 葡萄莓果 | supply
  logistics | original | 鲜榨橙汁 6瓶装           | 配料表里只有橙子           | 59   | 240 |                     | tangerine leafy-green      | 江浙沪包邮 | 柑橘     | supply
  logistics | original | 象山红美人 12枚          | 像果冻一样的橘子           | 88   | 60  |                     | tangerine leafy-green      |            | 柑橘     | review
  logistics | original | 广西沃柑 5斤             | 过了清明就没有了           | 29.9 | 80  |                     | tangerine leafy-green      |            | 柑橘     | off
  logistics | original | 四川春见耙耙柑           | 皮一撕就开                 | 45   | 70  |                     | tangerine leafy-green      |            | 柑橘     | off
  logistics | original | 永春芦柑 8斤             | 小时候过年的味道           | 39   | 90  |                     | tangerine leafy-green      |            | 柑橘     | off
  logistics | rebate 2 | 香水柠檬 6枚             | 手打柠檬茶就用它           | 22   | 150 |                     | lemon tropical-drink       |            | 柑橘     | off
  logistics | original | 海南青柠 2斤             | 挤一点，整盘菜都亮了       | 18.8 | 120 |                     | lemon tropical-drink       |            | 柑橘     | off
  logistics | original | 浦江巨峰 3斤             | 老品种，葡萄味最足         | 42   | 66  |                     | grapes wine-glass          |            | 葡萄莓果 | off
  logistics | original | 云南夏黑 无籽            | 不用吐籽，也不用剥皮       | 36   | 88  |                     | grapes wine-glass          |            | 葡萄莓果 | off
  logistics | original | 建德红颜 两盒装          | 早上摘，下午到             | 56   | 40  |                     | strawberry shortcake       |            | 葡萄莓果 | off
  logistics | original | 大兴安岭蓝莓酱           | 抹面包，拌酸奶             | 26   | 110 |                     | blueberries jar            |            | 葡萄莓果 | off
  logistics | original | 大连美早樱桃 2斤         | 一年只有三周               | 98   | 30  |                     | cherries wrapped-gift      |            | 当季推荐 | off
  logistics | original | 奉化玉露桃 8枚           | 七月的第一口甜             | 72   | 48  |                     | peach wrapped-gift         |            | 当季推荐 | off
  logistics | original | 炎陵黄桃 5斤             | 脆着吃，放软了也好吃       | 59   | 75  |                     | peach wrapped-gift         |            | 当季推荐 | off
  logistics | original | 阿克苏冰糖心 10斤        | 切开看得见糖               | 69   | 200 |                     | red-apple basket           |            | 当季推荐 | off
  logistics | original | 青森王林 6枚             | 看着酸，其实很甜           | 64   | 52  |                     | green-apple                |            | 当季推荐 | off
  logistics | original | 蒲江红心果 15枚          | 切开是一朵小太阳           | 39.9 | 130 |                     | kiwi-fruit                 |            | 当季推荐 | off
  logistics | original | 海阳网纹瓜 2个           | 用勺子挖着吃               | 49   | 64  |                     | melon                      |            | 当季推荐 | off
  logistics | original | 民勤玉菇甜瓜             | 像冰淇淋一样化开           | 33   | 72  |                     | melon                      |            | 当季推荐 | off
  logistics | rebate 5 | 新年福果礼盒             | 八种水果，一盒装下         | 168  | 50  | 包装:经典红,新中式+20 | wrapped-gift pear red-apple |         | 礼盒套餐 | off
  logistics | original | 探望果篮                 | 附手写卡片                 | 128  | 35  |                     | wrapped-gift pear red-apple |           | 礼盒套餐 | off
  logistics | original | 金钻凤梨 2个             | 连芯都能吃                 | 46   | 58  |                     | pineapple beach-with-umbrella |         |          | off`,

  M1002: `
  logistics | original | 龙井茶酥 12枚            | 配茶刚刚好                 | 48   | 300 |                     | moon-cake herb             |            | 花茶     | supply
  logistics | original | 桂花蜜 250g              | 满觉陇的秋天               | 42   | 160 |                     | honey-pot lemon            |            | 花茶     | supply
  logistics | original | 茉莉毛尖 窨制七次 100g   | 只闻花香，不见花           | 78   | 220 | 包装:纸罐,瓷罐+30   | teapot cherry-blossom      |            | 花茶     | supply
  logistics | original | 陈皮普洱 小青柑 12粒     | 一粒一壶                   | 96   | 180 |                     | teacup-without-handle herb |            | 红茶     | supply`,

  M1017: `
  estate    | original | 栖湖雅苑 建面89㎡ 两房   | 地铁口，步行五分钟         | 2000 | 36  |                     | house potted-plant key     |            | 新房     | supply`,
}
