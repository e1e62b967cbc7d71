import { table } from '../core/table'

/** Enterprises all over the country that fill the directory. 杭州 has no toy maker, but 浙江 has. */
export const directoryTable = table(
  ['code', 'city', 'tag', 'shortName', 'name', 'icons', 'intro'] as const,
  `
M5001 | 宁波 | seafood    | 东海渔仓 | 宁波东海渔仓水产有限公司 | crab fish shrimp | 开渔第一网，当天到港。
M5002 | 宁波 | men        | 红帮裁缝 | 宁波红帮裁缝服饰有限公司 | t-shirt coat necktie | 一人一版，手工量体。
M5003 | 宁波 | kitchen    | 甬厨 | 宁波甬厨厨具有限公司 | cooking fork-and-knife pot-of-food | 一口好锅用十年。
M5004 | 宁波 | tea        | 四明云雾 | 宁波四明云雾茶业有限公司 | teapot herb teacup-without-handle | 高山茶园，自采自制。
M5005 | 宁波 | restaurant | 阿拉小灶 | 宁波阿拉小灶餐饮有限公司 | steaming-bowl fish leafy-green | 家常的宁波味道。
M5006 | 宁波 | toys       | 小木匠 | 宁波小木匠玩具有限公司 | teddy-bear balloon kite | 原木玩具，水性漆。
M5007 | 宁波 | stationery | 得意笔庄 | 宁波得意笔庄文具有限公司 | pencil notebook paperclip | 从一支铅笔做起。
M5008 | 宁波 | community  | 月湖社区 | 宁波月湖社区服务中心 | houses bell megaphone | 家门口的服务站。
M5009 | 温州 | shoes      | 瓯履 | 温州瓯履鞋业有限公司 | running-shoe socks high-heeled-shoe | 三十年只做合脚的鞋。
M5010 | 温州 | bags       | 行远 | 温州行远皮具有限公司 | handbag backpack briefcase | 头层牛皮，越用越亮。
M5011 | 温州 | snack      | 楠溪麦饼 | 温州楠溪麦饼食品有限公司 | cookie peanuts rice-cracker | 炭火现烤的老味道。
M5012 | 温州 | skincare   | 雁荡草本 | 温州雁荡草本日化有限公司 | lotion-bottle herb rose | 成分写得明明白白。
M5013 | 绍兴 | tea        | 会稽茶舍 | 绍兴会稽茶舍茶业有限公司 | teacup-without-handle teapot herb | 一盏珠茶待客。
M5014 | 绍兴 | women      | 越绸 | 绍兴越绸丝绸有限公司 | dress coat handbag | 自家织的真丝。
M5015 | 绍兴 | restaurant | 乌篷人家 | 绍兴乌篷人家餐饮有限公司 | steaming-bowl pot-of-food fish | 临河的十张桌子。
M5016 | 绍兴 | museum     | 越地书画馆 | 绍兴越地书画馆 | framed-picture scroll artist-palette | 每月一展，免费参观。
M5017 | 嘉兴 | snack      | 南湖粽香 | 嘉兴南湖粽香食品有限公司 | rice-cracker peanuts cookie | 清晨现裹，柴火慢煮。
M5018 | 嘉兴 | plants     | 禾城花圃 | 嘉兴禾城花圃园艺有限公司 | potted-plant rose sunflower | 从苗圃直接到阳台。
M5019 | 湖州 | furniture  | 竹里 | 湖州竹里家居有限公司 | chair couch-and-lamp bed | 用竹子做耐用的家具。
M5020 | 金华 | decoration | 婺匠 | 金华婺匠装饰有限公司 | paintbrush house key | 报价一次说清。
M5021 | 深圳 | phones     | 前海数码 | 深圳前海数码科技有限公司 | mobile-phone headphone laptop | 当面验机，一年保修。
M5022 | 深圳 | computers  | 快格 | 深圳快格电子有限公司 | laptop radio mobile-phone | 为小团队配好办公设备。
M5023 | 深圳 | drinks     | 湾区咖啡 | 深圳湾区咖啡餐饮有限公司 | hot-beverage cookie croissant | 每周烘焙，新鲜萃取。
M5024 | 深圳 | fitness    | 山海跑团 | 深圳山海跑团体育有限公司 | running-shirt stopwatch boxing-glove | 从第一个五公里开始。
M5025 | 深圳 | pets       | 毛球之家 | 深圳毛球之家宠物有限公司 | cat dog paw-prints | 透明洗护，随时可看。
M5026 | 深圳 | makeup     | 南山色彩 | 深圳南山色彩美妆有限公司 | lipstick rose lotion-bottle | 找到适合你的那一支。
M5027 | 佛山 | furniture  | 顺木 | 佛山顺木家具有限公司 | couch-and-lamp chair bed | 工厂就在展厅后面。
M5028 | 佛山 | restaurant | 凤城小馆 | 佛山凤城小馆餐饮有限公司 | fish steaming-bowl shrimp | 不时不食。
M5029 | 珠海 | photo      | 情侣路影像 | 珠海情侣路影像摄影有限公司 | camera bouquet film-frames | 把海风拍进照片。
M5030 | 上海 | bakery     | 梧桐面包房 | 上海梧桐面包房食品有限公司 | croissant bread shortcake | 街角的第一炉面包。
M5031 | 上海 | women      | 弄堂衣局 | 上海弄堂衣局服饰有限公司 | coat dress high-heeled-shoe | 通勤也可以很舒服。
M5032 | 上海 | books      | 苏河书局 | 上海苏河书局文化有限公司 | books open-book candle | 选书的人就在店里。
M5033 | 上海 | card       | 汀岚企服 | 上海汀岚企服咨询有限公司 | trophy briefcase sparkles | 帮好企业被更多人看见。
M5034 | 上海 | baby       | 小橡树 | 上海小橡树母婴有限公司 | baby-bottle teddy-bear socks | 每一件都先给自家孩子用。
M5035 | 北京 | hotpot     | 胡同铜锅 | 北京胡同铜锅餐饮有限公司 | pot-of-food leafy-green beer-mug | 清水锅，手切肉。
M5036 | 北京 | audio      | 回声唱片 | 北京回声唱片音响有限公司 | headphone musical-notes radio | 坐下来听完一整张。
M5037 | 北京 | tea        | 前门茉莉 | 北京前门茉莉茶业有限公司 | teapot blossom herb | 七窨茉莉，只闻花香。
M5038 | 北京 | museum     | 东城非遗馆 | 北京东城非遗馆 | performing-arts scroll framed-picture | 老手艺，周末可以上手学。
M5039 | 南京 | snack      | 秦淮点心铺 | 南京秦淮点心铺食品有限公司 | cookie shortcake peanuts | 少糖的老式点心。
M5040 | 苏州 | plants     | 拙园盆景 | 苏州拙园盆景园艺有限公司 | potted-plant hibiscus herb | 案头的一方山水。
M5041 | 苏州 | tea        | 洞庭碧螺 | 苏州洞庭碧螺茶业有限公司 | herb teapot peach | 茶树长在果林里。
M5042 | 厦门 | seafood    | 鹭岛海味 | 厦门鹭岛海味水产有限公司 | lobster crab fish | 八市直发，冰鲜到家。
M5043 | 厦门 | photo      | 琴屿照相馆 | 厦门琴屿照相馆摄影有限公司 | camera framed-picture bouquet | 岛上的自然光。
M5044 | 长沙 | hotpot     | 湘辣里 | 长沙湘辣里餐饮有限公司 | hot-pepper pot-of-food beer-mug | 辣椒自己晒。
M5045 | 昆明 | plants     | 斗南花事 | 昆明斗南花事花卉有限公司 | rose bouquet sunflower | 今晚剪枝，明天到家。
M5046 | 南宁 | fruit      | 邕江果园 | 南宁邕江果园农业有限公司 | lemon watermelon grapes | 树上熟了才摘。
M5047 | 绵阳 | fruit      | 涪江果社 | 绵阳涪江果社农业有限公司 | peach strawberry grapes | 一百户果农的合作社。
M5048 | 合肥 | computers  | 庐州办公 | 合肥庐州办公科技有限公司 | laptop notebook pencil | 两小时上门维修。
`,
)
