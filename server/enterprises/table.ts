import { table } from '../core/table'

/** The enterprises of the demo world: every type and every state. `icons` are what they sell. */
export const enterpriseTable = table(
  [
    'code',
    'type',
    'status',
    'city',
    'tag',
    'owner',
    'shortName',
    'name',
    'address',
    'icons',
    'intro',
  ] as const,
  `
  M1001 | ultimate    | 1  | 杭州 | fruit     | 周启明 | 青禾鲜果   | 杭州青禾鲜果贸易有限公司   | 西湖区文三路128号       | peach strawberry grapes lemon            | 果园直采，当天发车。坏一颗，赔一颗。
  M1002 | channel     | 1  | 杭州 | tea       | 叶知秋 | 龙坞茶庄   | 杭州龙坞茶业有限公司       | 西湖区龙坞路66号        | teapot herb teacup-without-handle honey-pot | 三代人守着一座茶山，只做当季的茶。
  M1003 | merchant    | 1  | 杭州 | drinks    | 何小满 | 一盏茶饮   | 杭州一盏餐饮管理有限公司   | 上城区中山中路231号     | bubble-tea hot-beverage cookie lemon     | 鲜奶、现萃、当日鲜果，一杯一杯地做。
  M1004 | mainStore   | 1  | 成都 | snack     | 罗望舒 | 山野集     | 成都山野集食品有限公司     | 锦江区东大街88号        | pot-of-food hot-pepper peanuts beverage-box | 把川西的山野味道，装进一只包裹。
  M1005 | branchStore | 1  | 成都 | snack     | 蒋亦舟 | 山野集锦里店 | 成都山野集食品锦里分店   | 武侯区武侯祠大街231号   | red-paper-lantern hot-pepper peanuts cookie | 锦里街口，现炒现装。
  M1006 | branchStore | 1  | 广州 | snack     | 梁家豪 | 山野集天河店 | 广州山野集食品天河分店   | 天河区体育西路103号     | peanuts cookie hot-pepper rice-cracker   | 在广州，也有一口川味。
  M1007 | channelPro  | 1  | 广州 | shoes     | 陈立行 | 步云       | 广州步云体育用品有限公司   | 白云区机场路1188号      | running-shoe socks billed-cap backpack   | 为每天走一万步的人做鞋。
  M1008 | merchant    | 1  | 广州 | women     | 苏晚晴 | 素时       | 广州素时服饰有限公司       | 越秀区北京路199号       | dress coat handbag high-heeled-shoe      | 棉、麻、真丝。穿得久一点。
  M1009 | merchant    | 1  | 成都 | furniture | 秦木之 | 知木       | 成都知木家居有限公司       | 青羊区光华大道55号      | couch-and-lamp chair potted-plant bed    | 自己画图，自己开料，十年质保。
  M1010 | channel     | 1  | 广州 | audio     | 冯子昂 | 声野       | 广州声野电子科技有限公司   | 黄埔区科学大道18号      | headphone radio laptop musical-notes     | 让好声音不再是少数人的事。
  M1011 | 365store    | 1  | 杭州 | makeup    | 夏知微 | 花间妆     | 花间妆美妆小店             | 拱墅区丰潭路380号       | lipstick lotion-bottle rose hibiscus     | 小店不大，每一支都亲自试过色。
  M1012 | 365store    | 1  | 成都 | bakery    | 唐一禾 | 小满烘焙   | 小满烘焙工作室             | 武侯区玉林西路21号      | shortcake croissant cookie bread         | 动物奶油，当天现烤，卖完就打烊。
  M1013 | 365         | 1  | 杭州 | card      | 顾言   | 顾言设计   | 顾言的智能名片             | 滨江区江南大道3688号    | artist-palette pencil briefcase laptop   | 品牌设计师，做过一百二十个标志。
  M1014 | official    | 1  | 杭州 | community | 方敬民 | 西溪社区   | 西溪社区便民服务中心       | 西湖区西溪路525号       | houses classical-building bell megaphone | 办事、报修、借书，社区里的事问我们。
  M1015 | official    | 1  | 成都 | museum    | 杜若谷 | 锦江文化馆 | 成都市锦江文化馆           | 锦江区三圣街12号        | framed-picture performing-arts violin scroll | 每周六下午，免费开放。
  M1016 | merchant    | 1  | 成都 | hotpot    | 邓红缨 | 蜀小锅     | 成都蜀小锅餐饮有限公司     | 成华区建设路17号        | pot-of-food hot-pepper beer-mug leafy-green | 牛油现炒，锅底一次一换。
  M1017 | merchant    | 1  | 杭州 | newHouse  | 沈国栋 | 栖湖置业   | 杭州栖湖置业有限公司       | 余杭区文一西路1500号    | house houses potted-plant key            | 湖边的房子，慢慢看，慢慢选。
  M1018 | merchant    | 1  | 广州 | baby      | 黄嘉怡 | 暖阳母婴   | 广州暖阳母婴用品有限公司   | 海珠区江南西路78号      | teddy-bear baby-bottle socks balloon     | 妈妈们自己开的店。
  M1019 | merchant    | 1  | 成都 | photo     | 陆拾光 | 拾光照相馆 | 成都拾光摄影有限公司       | 锦江区春熙路9号         | camera framed-picture film-frames bouquet | 一年一张全家福，从这里开始。
  M1020 | merchant    | 1  | 广州 | seafood   | 郭海生 | 南沙渔港   | 广州南沙渔港水产有限公司   | 南沙区港前大道40号      | crab shrimp lobster fish                 | 凌晨靠岸，上午到家。
  M1021 | merchant    | 2  | 杭州 | stationery | 钟橙  | 橙子文具   | 杭州橙子文具有限公司       | 萧山区市心中路501号     | pencil notebook paperclip straight-ruler | 写字的人，值得一支好笔。
  M1022 | merchant    | 3  | 成都 | books     | 温如玉 | 旧巷书店   | 成都旧巷文化传播有限公司   | 青羊区宽巷子30号        | books open-book hot-beverage candle      | 开在巷子里的书店，猫也在。
  M1023 | 365store    | 0  | 广州 | fitness   | 袁劲   | 悦动健身   | 悦动健身工作室             | 番禺区兴泰路5号         | boxing-glove running-shirt person-lifting-weights-light stopwatch | 已停业，感谢五年相伴。
  M1024 | merchant    | 4  | 广州 | pets      | 毛一宁 | 青柠宠物   | 广州青柠宠物服务有限公司   | 荔湾区宝华路133号       | dog cat bone paw-prints                  | 洗护、寄养、上门喂猫。
  M1025 | channel     | -1 | 杭州 | fruit     | 江禾   | 禾木农场   | 杭州禾木农业有限公司       | 临安区苕溪南街9号       | carrot tomato ear-of-corn eggplant       | 二十亩地，只种应季的菜。
`,
)
