import { table } from '../core/table'

const COLUMNS = ['shop', 'type', 'text', 'icons', 'photos', 'goods'] as const

/** Posts of enterprises, newest first. `photos` is how many pictures show the icons; `goods` is linked. */
export const newsTable = table(
  COLUMNS,
  `
  M1001 | 上新 | 今天的第一车水蜜桃到了，凌晨四点摘的，绒毛上还有露水。老规矩：坏一颗，赔一颗。 | peach basket | 3 | 无锡水蜜桃 当季头茬
  M1004 | 日常 | 师傅说，豆瓣要晒够三年，少一天都不叫郫县豆瓣。我们就等。 | jar hot-pepper sun | 6 | 郫县豆瓣 三年陈
  M1007 | 活动 | 周六早上七点，珠江边，十公里。不比速度，跑完一起喝早茶。报名请点联系。 | running-shoe sunrise | 1 |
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

/** More posts of 青禾鲜果, in its own types. */
export const orchardTable = table(
  COLUMNS,
  `
  M1001 | 门店 | 文三路店换了新冷柜，切好的果盒在进门左手边。 | watermelon pineapple | 2 |
  M1001 | 吃法 | 硬桃放两天再吃。别进冰箱，一冷它就不肯熟了。 | peach | 1 |
  M1001 | 产地 | 葡萄套袋了。一串一个袋子，六个人套了九天。 | grapes sun | 4 |
  M1001 | 吃法 | 柠檬切片，一层柠檬一层蜂蜜，冷藏一夜。早上兑温水，水别太烫，不然会苦。 | lemon honey-pot | 3 |
  M1001 | 门店 | 每晚八点以后，当天的果切半价。 | watermelon | 0 |
  M1001 | 产地 | 去了一趟赣南。山路绕了三个小时，橙子值得。 | tangerine sunrise-over-mountains | 7 |
  M1001 | 吃法 | 猕猴桃和苹果装进一个袋子，熟得快一倍。 | kiwi-fruit red-apple | 2 |
  M1001 | 门店 | 纸箱可以还回来，三个换一只苹果。 | package red-apple | 1 |
  M1001 | 产地 | 今年雨水多，樱桃晚一周。宁可晚，不摘生的。 | cherries | 3 |
  M1001 | 吃法 | 草莓先洗，再去蒂。反过来，甜味就跟着水走了。 | strawberry | 1 |
  M1001 | 门店 | 周末有试吃台，带孩子来认认水果。 | banana grapes | 5 |
  M1001 | 产地 | 桃花开了。再过一百天见。 | cherry-blossom | 9 |
  M1001 | 吃法 | 梨挖去核，放两粒冰糖，蒸二十分钟。 | pear | 1 |
  M1001 | 产地 | 冬剪结束，果园要睡一觉了。 | deciduous-tree snowflake | 2 |
  M1001 | 门店 | 青禾鲜果今天开张。谢谢第一位进门的阿姨。 | party-popper basket | 3 |
`,
)

export const recruitTable = table(
  COLUMNS,
  `
  M1002 | 招聘 | 招茶艺师两名。会不会泡不要紧，坐得住就行，包吃住。 | teapot | 1 |
  M1008 | 招聘 | 北京路店招导购，做五休二，每季两套衣服。 | dress coat | 2 |
  M1009 | 招聘 | 招木工学徒，师傅带三年，第一天起就有工资。 | hammer chair | 3 |
  M1010 | 招聘 | 招声学工程师。面试时请带一首你最熟的歌。 | headphone | 1 |
  M1016 | 招聘 | 招炒料师傅和前厅领班，月休六天，员工餐就是火锅。 | pot-of-food | 2 |
  M1003 | 招聘 | 招周末兼职调饮师，学生优先，每班一杯免费。 | bubble-tea | 0 |
  M1007 | 招聘 | 招跑鞋测试员，月跑量一百公里以上。 | running-shoe | 3 |
  M1011 | 招聘 | 招一位化妆师，和店主一起试色、做直播。 | lipstick | 1 |
  M1018 | 招聘 | 招育婴顾问，欢迎想重新上班的妈妈，四点半下班。 | teddy-bear | 2 |
  M1019 | 招聘 | 招修图师。我们不磨掉皱纹。 | camera | 1 |
  M1017 | 招聘 | 招置业顾问五名，有底薪，带薪培训一个月。 | house key | 2 |
  M1020 | 招聘 | 招冷链司机，凌晨出车，中午收工。 | delivery-truck fish | 1 |
`,
)
