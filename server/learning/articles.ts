import type { LearningItem } from '../../app/core/types/learning'
import { between } from '../core/random'
import { table, words } from '../core/table'
import { detailPhoto } from '../pictures/address'
import { lessonFile } from './lessons'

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
  media: LearningItem['media']
  /** The file of an audio or video lesson. */
  url?: string
  type: string
  tags: string[]
}

const essays: Article[] = [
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
    media: 'editor',
    type: '开店入门',
    tags: ['新手必看'],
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
    media: 'editor',
    type: '拍摄技巧',
    tags: ['新手必看'],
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
    media: 'editor',
    type: '客户经营',
    tags: ['同行案例'],
  },
]

const notes = table(
  ['media', 'type', 'tags', 'icons', 'title', 'text'],
  `
  audio  | 开店入门 | 新手必看 | open-book herb         | 开店前要想清楚的三件事 | 卖给谁，凭什么，第一批客人从哪里来。
  video  | 直播带货 | 新手必看 | strawberry peach       | 第一场直播怎么开场     | 前三分钟只做一件事：告诉大家今天能得到什么。
  image  | 选品定价 | 新手必看 | grapes peach           | 一张图看懂毛利         | 售价减去进货、包装、运费和佣金，剩下的才是你的。
  audio  | 客户经营 | 新手必看 | bubble-tea             | 怎样回复第一条咨询     | 先回答问题，再问用途，最后只推荐一款。
  video  | 拍摄技巧 | 新手必看 | teapot                 | 十五秒拍好一件商品     | 远景三秒，使用八秒，细节四秒。
  editor | 名片获客 | 新手必看 | cookie herb            | 名片上的第一句话       | 不写头衔，写你能替对方解决什么。
  audio  | 物流售后 | 新手必看 | peach                  | 运费模板这样设         | 常发的省份包邮，偏远地区按重量加价。
  image  | 财务结算 | 新手必看 | open-book              | 货款几天能到账         | 买家确认收货并通过审核后，收入即可提现。
  video  | 开店入门 | 新手必看 | graduation-cap         | 五分钟发布第一件商品   | 准备三张图、一个价格和库存，其余可以之后再补。
  editor | 平台规则 | 新手必看 | open-book cookie       | 标题里不能写的词       | 最好、第一、全网最低这类说法无法证明，会被驳回。
  audio  | 团队管理 | 进阶提升 | graduation-cap herb    | 佣金定多少合伙人才动心 | 让卖出一单的收入值得他发一次朋友圈。
  video  | 活动营销 | 进阶提升 | cookie bubble-tea      | 一场会员日的完整安排   | 提前三天预告，当天限量，次日回访。
  editor | 选品定价 | 进阶提升 | teapot cookie          | 三档价格为什么好卖     | 多数人会选中间一档，把最想卖的放在那里。
  image  | 活动营销 | 进阶提升 | strawberry             | 全年节日备货日历       | 每个节日提前四周定款，提前两周预售。
  audio  | 直播带货 | 进阶提升 | bubble-tea strawberry  | 直播间冷场了怎么办     | 念出刚进来的名字，问一个只用数字就能回答的问题。
  video  | 团队管理 | 同行案例 | grapes                 | 二十个合伙人的晨会     | 每天十分钟，只讲昨天卖得最好的那一单。
  editor | 物流售后 | 同行案例 | peach grapes           | 坏果包赔之后           | 赔付多了两个点，复购多了两成。
  image  | 名片获客 | 同行案例 | herb                   | 一张名片带来的一百位客人 | 把名片印在包装里，收到货的人就是下一位介绍人。
  audio  | 财务结算 | 政策解读 | open-book teapot       | 提现手续费怎么算       | 手续费按笔收取，攒一攒再提更划算。
  video  | 平台规则 | 政策解读 | graduation-cap cookie  | 短视频审核看什么       | 画面清楚，内容与商品相符，标题不夸大。
  editor | 平台规则 | 政策解读 | open-book grapes       | 售后申请的处理时限     | 收到申请后请尽快处理，拒绝前先与买家沟通。
  `,
).map(({ media, type, tags, icons, title, text }, place): Article => {
  const isLesson = media === 'audio' || media === 'video'
  return {
    type,
    title,
    tags: words(tags),
    paragraphs: [text],
    next: [1],
    id: essays.length + place + 1,
    media: media as Article['media'],
    url: isLesson ? lessonFile(media, place) : undefined,
    merchantCode: 'M1001',
    reading: between(100, 3000, title),
    picture: detailPhoto(words(icons)),
  }
})

/** Everything that the learning garden offers. */
export const articles: Article[] = [...essays, ...notes]
