/** Columns: see `goodsTable`. */
export const fashion = {
  M1007: `
  logistics | original -20  | 步云轻跑 4 缓震跑鞋          | 第一公里就知道它不一样           | 369   | 5,2,0,-,8,6 | 颜色:雾紫,炭黑;尺码:39,41,43 | running-shoe socks | 全国包邮 | 跑鞋 |
  logistics | rebate 15     | 步云越野 2 防滑徒步鞋        | 泥地、碎石、下雨天，都能走       | 459   | 60    | 尺码:40,41,42,43    | hiking-boot mountain       | 全国包邮   | 徒步     |
  logistics | original      | 速干跑步T恤                  | 跑完十公里，它还是干的           | 99    | 24    | 颜色:白,海蓝;尺码:M,L,XL | running-shirt stopwatch | 全国包邮 | 服装 |
  logistics | original      | 中筒运动袜 三双              | 脚后跟从此不磨                   | 39    | 400   |                     | socks running-shoe         | 全国包邮   | 配件     |
  logistics | original      | 轻量双肩包 20L               | 装得下电脑，也装得下一场雨       | 199   | 72    | 颜色:墨绿,沙色      | backpack compass           | 全国包邮   | 配件     |
  logistics | inreward 12+20 | 跑团定制队服 10件起         | 印上你们的名字                   | 129   | 300   | 尺码:S,M,L,XL       | running-shirt trophy       |            | 服装     |
  logistics | original      | 遮阳跑步帽                   | 帽檐软，可以折进口袋             | 59    | 130   | 颜色:白,黑,湖蓝     | billed-cap sun             | 全国包邮   | 配件     |
  service   | original      | 足型测量与步态分析           | 先认识自己的脚，再买鞋           | 0.01  | 50    |                     | stopwatch running-shoe     |            | 到店     |
  logistics | original      | 儿童运动鞋 魔术贴            | 自己穿，自己脱                   | 189   | 90    | 尺码:28,30,32       | running-shoe balloon       | 全国包邮   | 跑鞋     |
  logistics | original      | 轻跑 3 断码清仓              | 只剩大码，先到先得               | 199   | 3     |                     | running-shoe               | 全国包邮   | 跑鞋     | off`,

  M1008: `
  logistics | original      | 真丝吊带连衣裙               | 穿上它，走路会慢一点             | 698   | 18    | 颜色:海蓝,象牙白;尺码:S,M,L | dress high-heeled-shoe | 按件包邮 | 连衣裙 |
  logistics | rebate 20     | 双面羊绒大衣                 | 今年买，后年还想穿               | 1580  | 9     | 颜色:驼色,燕麦;尺码:S,M | coat scarf           | 按件包邮   | 外套     |
  logistics | original      | 亚麻宽松衬衫                 | 不熨也好看                       | 268   | 5,2,0,- | 颜色:白,麻灰;尺码:M,L | womans-clothes leaf-fluttering-in-wind | 按件包邮 | 上衣 |
  logistics | original -10  | 高腰直筒牛仔裤               | 腿长两厘米的错觉                 | 239   | 66    | 尺码:26,27,28,29    | jeans                      | 按件包邮   | 裤装     |
  logistics | original      | 手提托特包 头层牛皮          | 能装下一整天                     | 459   | 27    | 颜色:焦糖,黑        | handbag lipstick           | 按件包邮   | 包       |
  logistics | original      | 羊毛围巾 素色                | 冬天里最软的一件事               | 168   | 80    | 颜色:燕麦,酒红,藏青 | scarf snowflake            | 按件包邮   | 配饰     |
  logistics | inreward 15+25 | 四季胶囊衣橱 顾问搭配       | 十二件衣服，一年不重样           | 2980  | 20    |                     | womans-clothes dress coat  |            | 外套     |
  logistics | original      | 平底芭蕾鞋                   | 能走一天的漂亮                   | 298   | 40    | 尺码:36,37,38,39    | flat-shoe ballet-shoes     | 按件包邮   | 鞋       |
  logistics | original      | 沙滩草帽 可折叠              | 放进行李箱，拿出来还是圆的       | 89    | 55    |                     | womans-hat beach-with-umbrella | 按件包邮 | 配饰   |`,

  M1011: `
  logistics | original      | 丝绒唇釉 持妆不拔干          | 吃完火锅，它还在                 | 89    | 140   | 色号:01莓果,02豆沙,03枫叶 | lipstick rose         |            | 彩妆     |
  logistics | original      | 山茶花保湿乳 120ml           | 换季那两周，就靠它               | 128   | 90    |                     | lotion-bottle hibiscus     |            | 护肤     |
  logistics | original      | 玫瑰手工皂                   | 洗完手，忍不住闻一下             | 29    | 210   | 香型:玫瑰,薰衣草    | soap rose                  |            | 护肤     |
  logistics | original      | 水性指甲油 可撕              | 上班前撕掉，下班再涂             | 35    | 160   | 颜色:奶茶,樱桃,雾蓝 | nail-polish cherries       |            | 彩妆     |
  service   | original      | 日常妆教学 一对一 60分钟     | 教会为止                         | 198   | 10    |                     | mirror lipstick            |            | 课程     |
  logistics | original      | 香薰蜡烛 雨后森林            | 点上它，窗外就下雨了             | 79    | 75    |                     | candle evergreen-tree      |            | 香氛     |`,
}
