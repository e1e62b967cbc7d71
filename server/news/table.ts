import { table } from '../core/table'

/** Posts of enterprises, newest first. `photos` is how many pictures show the icons; `goods` is linked. */
export const newsTable = table(
  ['shop', 'type', 'text', 'icons', 'photos', 'goods'] as const,
  `
  M1001 | 上新 | 今天的第一车水蜜桃到了，凌晨四点摘的，绒毛上还有露水。老规矩：坏一颗，赔一颗。 | peach basket | 3 | 无锡水蜜桃 当季头茬
  M1004 | 日常 | 师傅说，豆瓣要晒够三年，少一天都不叫郫县豆瓣。我们就等。 | jar hot-pepper sun | 6 | 郫县豆瓣 三年陈
  M1007 | 活动 | 周六早上七点，珠江边，十公里。不比速度，跑完一起喝早茶。报名点进来。 | running-shoe sunrise | 1 |
  M1003 | 上新 | 桂花酒酿拿铁回来了。去年错过的朋友，今年别再说我们没提醒。 | hot-beverage blossom | 4 | 桂花酒酿拿铁
  M1010 | 日常 | 有位客人带着他父亲的老收音机来，问能不能修。能。修好那天，里面正在放《彩云追月》。 | radio musical-notes | 2 |
  M1014 | 通知 | 【停水通知】本周四 9:00 到 15:00，西溪路 525 号至 601 号因管道检修停水，请提前储水。社区食堂照常开放。 | potable-water megaphone | 1 |
  M1008 | 上新 | 新到一批桑蚕丝，颜色像傍晚六点的海。做了四十条裙子，就四十条。 | dress | 3 | 真丝吊带连衣裙
  M1012 | 日常 | 今天的可颂，裂得特别好看。 | croissant | 1 | 现烤可颂 四只装
  M1016 | 活动 | 成华店三周年，当天生日的朋友，锅底我们请。带上身份证，带上朋友。 | pot-of-food birthday-cake | 2 | 蜀小锅四人套餐
  M1002 | 日常 | 清明前的最后一个晴天，全村人都在山上。采茶的手，是看不见叶子的，靠摸。 | herb sunrise-over-mountains teapot | 9 | 狮峰龙井 明前特级 100g
  M1009 | 上新 | 画了十一稿，这把椅子终于不硌背了。白蜡木，榫卯，没有一颗钉子。 | chair | 3 | 白蜡木餐椅 两把
  M1019 | 日常 | 奶奶九十岁了，第一次化妆。她说，早知道这么好看，六十岁就该来。 | camera framed-picture | 1 | 全家福 精修10张
  M1020 | 日常 | 休渔期结束。凌晨三点，第一条船靠岸。 | sailboat fish | 4 | 南沙青蟹 现捞现绑
  M1018 | 活动 | 旧玩具换新玩具。拿一件来，换一件走，多出来的送去山里的幼儿园。 | teddy-bear wrapped-gift | 3 |
  M1015 | 通知 | 周六下午两点，二楼小剧场，《牡丹亭》选段。免费，不用预约，坐满为止。 | performing-arts scroll | 2 |
  M1011 | 上新 | 三支唇釉，试了十七天。02 豆沙，谁涂都不会错。 | lipstick rose | 3 | 丝绒唇釉 持妆不拔干
  M1017 | 日常 | 样板间的窗，正对着湿地。上午十点的光最好，来看房的人常常看着看着就不说话了。 | house-with-garden deciduous-tree | 4 | 栖湖云邸 建面98㎡ 三房
  M1001 | 日常 | 很多人问为什么不卖反季草莓。因为不好吃。 | strawberry | 1 |
  M1013 | 日常 | 一个标志，删到第三十稿，只剩一条线。客户说：就是它。 | artist-palette pencil | 2 | 品牌标志设计 三稿
  M1005 | 活动 | 锦里灯会，转糖画转到龙的，再送一支凤。 | red-paper-lantern lollipop | 3 | 锦里手工糖画 现做
  M1007 | 上新 | 轻跑 4 来了。鞋底多了四毫米，第三十公里你会谢谢它。 | running-shoe | 3 | 步云轻跑 4 缓震跑鞋
  M1002 | 活动 | 认养一垄茶的朋友，你们的牌子今天立好了，照片在后面，找找自己的名字。 | seedling potted-plant | 6 | 茶山认养 一年一垄
  M1010 | 上新 | One 的新颜色，叫月光银。名字是同事的女儿起的。 | headphone crescent-moon | 2 | 声野 One 头戴降噪耳机
  M1004 | 上新 | 鲜花椒只有二十天。错过了，就等明年。 | herb sake | 2 | 鲜花椒油 250ml
`,
)
