/** Columns: see `goodsTable`. */
export const food = {
  M1001: `
  logistics | original      | 赣南脐橙 皮薄多汁 5斤装      | 一口下去全是太阳的味道           | 20    | 268   |                     | tangerine leafy-green      | 按件计费   | 柑橘     |
  logistics | rebate 6 -2   | 阳光玫瑰葡萄 果香浓郁        | 冰镇半小时，比糖还甜             | 49.9  | 96    | 规格:2斤装,4斤装+40 | grapes wine-glass          | 按件计费   | 葡萄莓果 |
  logistics | original      | 无锡水蜜桃 当季头茬          | 软到可以插吸管喝                 | 68    | 54    | 重量:3斤,5斤+38,8斤+86 | peach wrapped-gift      | 按重量计费 | 当季推荐 |
  logistics | original -3   | 烟台红富士苹果               | 脆、甜、香，带着霜降那天的凉意   | 39.9  | 320   | 果径:80mm,85mm+12   | red-apple basket           | 江浙沪包邮 | 当季推荐 |
  fresh     | original      | 丹东九九草莓 空运到店        | 颗颗带叶，尖尖都红               | 79    | 36    | 规格:1盒,2盒+70     | strawberry shortcake       | 江浙沪包邮 | 葡萄莓果 |
  fresh     | rebate 8      | 智利车厘子 JJJ级             | 比一元硬币还大                   | 128   | 42    | 规格:2斤,5斤礼盒+170 | cherries wrapped-gift     |            | 当季推荐 |
  fresh     | original      | 云南蓝莓 花香型              | 早餐碗里的一把紫色               | 45.8  | 75    | 规格:4盒,8盒+40     | blueberries glass-of-milk  |            | 葡萄莓果 |
  logistics | inreward 6+10 | 水果月卡 每周一箱            | 不用想吃什么，我们替你想         | 268   | 200   | 档位:双人,全家+130  | pineapple kiwi-fruit melon |            | 礼盒套餐 |
  logistics | original      | 海南小菠萝 手撕就能吃        | 不用泡盐水，剥开就吃             | 32    | 150   |                     | pineapple beach-with-umbrella | 按重量计费 | 当季推荐 |
  logistics | original      | 陕西徐香猕猴桃 24枚          | 绿心多汁，酸甜刚好               | 35.9  | 0     |                     | kiwi-fruit                 | 江浙沪包邮 | 当季推荐 |
  logistics | rebate 3      | 安岳黄柠檬 10枚              | 泡水、烤鱼、擦厨房，都靠它       | 16.8  | 500   |                     | lemon tropical-drink       | 江浙沪包邮 | 柑橘     |
  service   | original      | 现切水果拼盘 到店自取        | 下单十五分钟，来店里拿           | 25    | 60    | 份量:一人份,三人份+35 | watermelon melon grapes  |            | 现切鲜果 |
  virtual   | original      | 青禾鲜果 100元代金券         | 全场通用，不找零                 | 88    | 999   |                     | ticket red-apple           |            | 礼盒套餐 |
  logistics | original      | 哈密瓜 西州蜜25号            | 咬下去有声音的那种脆             | 42    | 80    |                     | melon                      | 江浙沪包邮 | 当季推荐 | ended
  logistics | original      | 野生蓝莓果干 250g            | 没有加一粒糖                     | 36    | 120   |                     | blueberries jar            | 江浙沪包邮 |          | taken
  logistics | inreward 5+8  | 中秋鲜果礼盒 六种装          | 送出去，有面子；拆开来，有惊喜   | 198   | 88    | 包装:经典红,新中式+20 | wrapped-gift pear red-apple |          | 礼盒套餐 |
  logistics | original      | 冬枣 试卖                    | 还没想好卖多少钱                 | 29.9  | 10    |                     | green-apple                |            |          | draft`,

  M1002: `
  logistics | original      | 狮峰龙井 明前特级 100g       | 四月三日那天采的                 | 398   | 46    | 包装:纸罐,瓷罐+60   | teapot herb                |            | 绿茶     |
  logistics | rebate 12     | 龙坞龙井 雨前 250g           | 每天都能喝的口粮茶               | 168   | 180   |                     | teacup-without-handle herb |            | 绿茶     |
  logistics | original      | 九曲红梅 工夫红茶            | 西湖边唯一的一款红茶             | 128   | 95    | 规格:50g,100g+108   | teapot cherry-blossom      |            | 红茶     |
  logistics | original      | 桂花龙井 冷泡茶包 15枚       | 凉水一冲，三分钟出味             | 49    | 260   |                     | beverage-box blossom       |            | 花茶     |
  logistics | inreward 10+18 | 茶山认养 一年一垄           | 你的名字，写在那垄茶前面         | 999   | 30    |                     | seedling potted-plant      |            | 绿茶     |
  logistics | original      | 手作紫砂壶 西施 200ml        | 出水利落，握着趁手               | 328   | 12    | 泥料:朱泥,紫泥      | teapot                     |            | 茶器     |
  service   | original      | 茶山半日 采茶炒茶体验        | 上午采，中午炒，下午喝           | 158   | 24    | 人数:单人,亲子两人+120 | herb sun teapot             |        | 体验     |
  logistics | original      | 蜂蜜柚子茶 500g              | 冬天桌上应该有一罐               | 38    | 140   |                     | honey-pot lemon            |            | 花茶     |
  logistics | original -5   | 白瓷盖碗 三件套              | 薄到能看见茶色                   | 88    | 64    |                     | teacup-without-handle      |            | 茶器     |
  logistics | original      | 陈年白茶饼 2019 350g         | 越放越好喝                       | 268   | 33    |                     | moon-cake herb             |            |          | off`,

  M1003: `
  service   | original      | 桂花酒酿拿铁                 | 九月限定，喝完想去西湖边走走     | 22    | 200   | ~温度:热,冰;杯型:中杯,大杯+4 | hot-beverage blossom | | 现萃咖啡 |
  service   | rebate 1      | 杨枝甘露 大杯                | 芒果是早上现剥的                 | 19    | 300   | ~甜度:全糖,半糖,无糖 | bubble-tea mango           |            | 鲜果茶   |
  service   | original      | 手打柠檬茶                   | 打够六十下                       | 16    | 300   |                     | cup-with-straw lemon       |            | 鲜果茶   |
  service   | original      | 芋泥波波牛乳                 | 荔浦芋头，自己蒸自己捣           | 18    | 260   | 杯型:中杯,大杯+3    | bubble-tea glass-of-milk   |            | 牛乳茶   |
  virtual   | original      | 咖啡月卡 30杯                | 平均一杯不到十块                 | 268   | 999   |                     | hot-beverage calendar      |            | 卡券     |
  logistics | original      | 挂耳咖啡 云南日晒 10包       | 办公室也能喝到店里的味道         | 59    | 120   | 烘焙:浅烘,中烘      | hot-beverage cookie        |            | 现萃咖啡 |`,

  M1004: `
  logistics | rebate 4      | 冷吃兔 麻辣鲜香 250g         | 自贡师傅守着锅炒                 | 39.9  | 210   | 辣度:微辣,中辣,特辣 | poultry-leg hot-pepper     |            | 川味熟食 |
  logistics | original      | 郫县豆瓣 三年陈              | 一勺下去，锅就活了               | 28    | 180   |                     | jar hot-pepper             |            | 调味     |
  logistics | original      | 火锅底料 牛油 500g           | 在家，也要吃得过瘾               | 32.8  | 400   | 辣度:微辣,中辣,特辣 | pot-of-food                |            | 调味     |
  logistics | original      | 怪味花生 罐装                | 停不下来的那种怪                 | 15.9  | 350   |                     | peanuts beer-mug           |            | 零食     |
  logistics | inreward 4+6  | 川西山珍礼盒                 | 松茸、羊肚菌、鸡油菌             | 298   | 45    |                     | brown-mushroom mushroom wrapped-gift |  | 礼盒     |
  logistics | original      | 灯影牛肉丝 120g              | 薄得能透光                       | 26.8  | 230   | 口味:五香,麻辣      | bacon hot-pepper           |            | 川味熟食 |
  logistics | original -4   | 鲜花椒油 250ml               | 拌什么都香                       | 35    | 160   |                     | sake herb                  |            | 调味     |
  logistics | original      | 苦荞茶 独立小包 30袋         | 麦香在前，回甘在后               | 29.9  | 280   |                     | beverage-box sheaf-of-rice |            | 零食     |
  logistics | rebate 2      | 米花糖 古法手作              | 小时候过年才有                   | 18.8  | 190   |                     | rice-cracker honey-pot     |            | 零食     |`,

  M1005: `
  service   | original      | 锦里手工糖画 现做            | 转到龙就是龙                     | 15    | 100   |                     | lollipop dragon            |            | 现做     |
  service   | original      | 三大炮 一份三个              | 听见响了再吃                     | 10    | 200   |                     | dango drum                 |            | 现做     |
  logistics | original      | 成都盖碗茶伴手礼             | 把一下午的清闲带回家             | 68    | 70    |                     | teacup-without-handle red-paper-lantern | | 伴手礼 |`,

  M1006: `
  service   | original      | 冒菜双人套餐                 | 一锅端上来，谁也别说话           | 58    | 120   | 锅底:番茄,麻辣      | pot-of-food leafy-green    |            | 堂食     |
  logistics | original      | 川香辣椒酱 拌面王            | 一瓶吃掉三斤面                   | 22    | 210   |                     | hot-pepper spaghetti       |            | 零食     |`,

  M1012: `
  service   | original      | 草莓奶油蛋糕 6寸             | 动物奶油，两小时内吃最好         | 138   | 12    | 尺寸:6寸,8寸+60     | shortcake strawberry       |            | 蛋糕     |
  logistics | rebate 3      | 黄油曲奇 铁盒 380g           | 酥到掉渣，请拿碟子接着           | 58    | 90    | 口味:原味,抹茶,咖啡 | cookie butter              |            | 饼干     |
  service   | original      | 现烤可颂 四只装              | 二十七层，一层都没少             | 36    | 40    |                     | croissant hot-beverage     |            | 面包     |
  logistics | original      | 蛋黄酥 六枚礼盒              | 起酥、豆沙、咸蛋黄，三层心事     | 49.9  | 110   |                     | moon-cake egg              |            | 饼干     |
  service   | original      | 生日蛋糕定制 先聊再做        | 告诉我们他喜欢什么               | 268   | 8     | 尺寸:8寸,10寸+120   | birthday-cake balloon      |            | 蛋糕     |
  logistics | original      | 全麦吐司 无蔗糖              | 有麦子味的面包                   | 19.9  | 70    |                     | bread sheaf-of-rice        |            | 面包     |
  logistics | original      | 手工牛轧糖 500g              | 不粘牙，真的                     | 45    | 85    |                     | candy peanuts              |            |          |`,

  M1020: `
  fresh     | original      | 南沙青蟹 现捞现绑            | 到家还在吐泡泡                   | 128   | 30    | 规格:2只装,4只装+118 | crab lemon                |            | 蟹       |
  fresh     | rebate 6      | 基围虾 鲜活 1斤              | 白灼，什么都不用蘸               | 69    | 55    |                     | shrimp lemon               |            | 虾       |
  fresh     | original      | 波士顿龙虾                   | 一只就够撑起一桌菜               | 158   | 18    | 规格:1斤,1.5斤+80   | lobster wine-glass         |            | 虾       |
  fresh     | original      | 湛江生蚝 带壳 5斤            | 烤、蒸、生吃，随你               | 59    | 60    |                     | oyster garlic              |            | 贝类     |
  fresh     | original      | 三文鱼刺身 厚切 300g         | 切好、冰好、配好芥末             | 88    | 22    |                     | sushi fish                 |            | 鱼       |
  logistics | original      | 即食鱿鱼丝 200g              | 追剧时的那只手                   | 32    | 170   | 口味:原味,蜜汁      | squid beer-mug             |            | 干货     |
  logistics | original      | 干贝 瑶柱 250g               | 一小把，鲜一锅汤                 | 118   | 40    |                     | spiral-shell steaming-bowl |            | 干货     |
  fresh     | original      | 野生大黄鱼 条重1斤           | 清蒸，别的都是辜负               | 168   | 9     |                     | tropical-fish ginger-root  |            | 鱼       |`,
}
