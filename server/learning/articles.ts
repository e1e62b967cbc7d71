import { detailPhoto } from '../pictures/address'

export interface Article {
  id: number
  title: string
  /** Code of the enterprise that published it. */
  merchantCode: string
  reading: number
  picture: string
  paragraphs: string[]
  /** Articles that it leads to. */
  next: number[]
}

export const articles: Article[] = [
  {
    id: 1,
    title: '水果店的第一个月：先把损耗算清楚',
    merchantCode: 'M1001',
    reading: 2381,
    picture: detailPhoto(['peach', 'strawberry', 'grapes']),
    paragraphs: [
      '新店最容易亏的不是租金，而是每天晚上倒掉的那一筐。我们用三十天记下每一种水果的进货、售出和损耗，发现八成的损耗来自两种果子。',
      '把它们换成预售：前一天下单，第二天到店自提。一个月后，损耗从一成二降到百分之三。',
    ],
    next: [2, 3],
  },
  {
    id: 2,
    title: '一张好的商品图，只需要一扇窗',
    merchantCode: 'M1002',
    reading: 1745,
    picture: detailPhoto(['teapot', 'herb']),
    paragraphs: [
      '不用打灯。上午十点，把商品放在朝北的窗边，背景用一张灰色卡纸。手机退后一步，用两倍焦距拍。',
      '同一件商品拍三张：正面、使用中、细节。第一张决定别人点不点进来，后两张决定他买不买。',
    ],
    next: [1],
  },
  {
    id: 3,
    title: '老客户为什么不再来了',
    merchantCode: 'M1003',
    reading: 968,
    picture: detailPhoto(['bubble-tea', 'cookie']),
    paragraphs: [
      '我们给三个月没有下单的客人逐一发了问候。回复里最多的一句是：忘了你们还在。',
      '后来每周二发一条新品消息，只发一条。回来的人，比打折时还多。',
    ],
    next: [1],
  },
]
