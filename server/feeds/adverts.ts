import { table } from '../core/table'

/** Adverts by the place where they show. `target` is what a tap opens, with its parameter; a path is a web page. */
export const adverts = table(
  ['position', 'title', 'text', 'icons', 'colour', 'target', 'param'] as const,
  `
  product  | 夏日鲜果季     | 产地直发 坏果包赔     | peach watermelon grapes    | FF8A65 | productRecommend | {"title":"夏日鲜果季","recommend":"fresh"}
  product  | 今日特价       | 比参考价更低的好货    | label shopping-bags        | 5C8DF6 | specialOfferEvent |
  product  | 一盏好茶       | 桂花龙井 门店自提     | teapot herb teacup-without-handle | 6BAF7A | merchant   | M1003
  product  | 把家住成喜欢的样子 | 沙发桌椅 十年质保 | couch-and-lamp potted-plant | B58AD6 | merchant        | M1009
  product  | 认识汀岚云集   | 好店好货 都在身边     | convenience-store sparkles | F2789F | /pages/about.html | {}
  product  | 标杆商家       | 看看同行里的好店      | trophy sparkles            | E0A030 | recommendMerchant |
  product2 | 货源广场       | 品牌厂家直供 一键代理 | package delivery-truck     | 4DA6C9 | sourcePlaza      |
  product2 | 企业学习园地   | 跟着同行学开店        | open-book graduation-cap   | F2A541 | learningGarden   |
`,
)
