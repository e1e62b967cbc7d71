/** Columns: see `goodsTable`. */
export const services = {
  M1016: `
  service   | original      | 蜀小锅四人套餐               | 毛肚、黄喉、鸭血，一样不少       | 268   | 80    | 锅底:红锅,鸳鸯+10   | pot-of-food leafy-green    |            | 套餐     |
  service   | rebate 10     | 蜀小锅双人套餐               | 两个人，也要吃得热闹             | 138   | 120   | 锅底:红锅,鸳鸯+10   | pot-of-food beer-mug       |            | 套餐     |
  virtual   | original      | 蜀小锅 50元代金券            | 满200可用，节假日通用            | 39.9  | 999   |                     | ticket pot-of-food         |            | 代金券   |
  deposit   | original      | 年夜饭包间 定金              | 六点、八点两场，到店抵扣         | 200   | 16    | 场次:18:00,20:00    | red-paper-lantern firecracker |         | 预订     |
  service   | original      | 冰粉三兄弟                   | 红糖、醪糟、水果，各来一碗       | 18    | 200   |                     | shaved-ice watermelon      |            | 小吃     |`,

  M1017: `
  estate    | original      | 栖湖云邸 建面98㎡ 三房       | 推窗，就是五常湿地               | 2000  | 40    |                     | house potted-plant key     |            | 新房     |
  estate    | original      | 栖湖云邸 建面128㎡ 四房      | 老人、孩子、书房，都有了         | 2000  | 24    |                     | house-with-garden deciduous-tree key |  | 新房     |
  estate    | original      | 未来社区 loft 挑高4.8米      | 一层生活，一层做梦               | 1000  | 60    |                     | cityscape key              |            | 公寓     |`,

  M1019: `
  service   | original      | 全家福 精修10张              | 一年一张，贴满一面墙             | 399   | 30    | 套系:经典,复古+100  | framed-picture camera      |            | 写真     |
  deposit   | original      | 婚纱旅拍 大理 定金           | 档期先占住，日子慢慢定           | 999   | 10    |                     | bouquet mountain camera    |            | 婚纱     |
  service   | rebate 8      | 最美证件照 立等可取          | 终于敢把身份证拿出来             | 68    | 100   | 底色:蓝,白,红       | identification-card camera |            | 证件照   |
  virtual   | original      | 老照片修复 电子版            | 发来，三天后还你一张清楚的       | 88    | 999   |                     | film-frames magic-wand     |            | 修复     |`,

  M1013: `
  virtual   | original      | 品牌标志设计 三稿            | 先聊两个小时，再动笔             | 3800  | 5     |                     | artist-palette light-bulb  |            | 设计     |
  service   | original      | 品牌诊断 一对一 90分钟       | 带上你的困惑来                   | 600   | 8     |                     | briefcase hot-beverage     |            | 咨询     |`,

  M1022: `
  logistics | original      | 城市漫步手账 成都篇          | 跟着地图，走一个下午             | 58    | 66    |                     | notebook world-map         |            | 文创     | ended`,
}
