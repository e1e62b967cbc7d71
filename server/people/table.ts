import { table } from '../core/table'

/** Everybody who has an account. Those with a note under `about` are the demo accounts. */
export const peopleTable = table(
  ['id', 'phone', 'nickname', 'icon', 'about'] as const,
  `
  1001 | 13800000001 | 林晓岚 | woman-light            | 普通消费者
  1002 | 13800000002 | 周启明 | man-farmer-light       | 青禾鲜果的老板，企业资料完整
  1003 |             | 云朵   | cat                    | 用微信登录，没有手机号
  1004 | 13800000004 | 沈若溪 | girl-light             | 没有支付密码
  1005 | 13800000005 | 陆小满 | woman-cook-light       | 青禾鲜果的共享合伙人
  1006 | 13800000006 | 程一诺 | man-office-worker-light | 青禾鲜果的事业合伙人
  1007 | 13800000007 | 江禾   | woman-farmer-light     | 禾木农场，入驻费还没有付完
  1008 | 13800000008 | 许知远 | man-student-light      | 青禾鲜果的会员，余额 ¥50
  8000 | 13800008000 | 汀岚客服 | headphone            | 平台客服
  2002 | 13900000002 | 叶知秋 | old-man-light          | 龙坞茶庄，有各种状态的协议
  2003 | 13900000003 | 何小满 | woman-light            | 一盏茶饮，有推荐人和增值服务
  2004 | 13900000004 | 罗望舒 | woman-office-worker-light | 山野集总店的老板，有两家分店
  2005 | 13900000005 | 蒋亦舟 | man-light              |
  2006 | 13900000006 | 梁家豪 | man-cook-light         |
  2007 | 13900000007 | 陈立行 | man-running-light      |
  2008 | 13900000008 | 苏晚晴 | woman-artist-light     |
  2009 | 13900000009 | 秦木之 | man-mechanic-light     | 知木，有两个联系电话
  2010 | 13900000010 | 冯子昂 | man-technologist-light |
  2011 | 13900000011 | 夏知微 | woman-singer-light     |
  2012 | 13900000012 | 唐一禾 | woman-cook-light       |
  2013 | 13900000013 | 顾言   | man-artist-light       |
  2014 | 13900000014 | 方敬民 | man-teacher-light      |
  2015 | 13900000015 | 杜若谷 | woman-teacher-light    |
  2016 | 13900000016 | 邓红缨 | fire                   | 蜀小锅，还没有名片
  2017 | 13900000017 | 沈国栋 | man-construction-worker-light |
  2018 | 13900000018 | 黄嘉怡 | teddy-bear             |
  2019 | 13900000019 | 陆拾光 | camera                 | 拾光照相馆，个人入驻
  2020 | 13900000020 | 郭海生 | sailboat               |
  2021 | 13900000021 | 钟橙   | tangerine              | 橙子文具，审核中
  2022 | 13900000022 | 温如玉 | books                  | 旧巷书店，已过期
  2023 | 13900000023 | 袁劲   | flexed-biceps          |
  2024 | 13900000024 | 毛一宁 | dog                    | 青柠宠物，审核未通过
  5100 | 13900005100 | 宋知行 | man-office-worker-light | 拾味面馆的老板，有各种名片和场合
  3001 | 13700000001 | 阿木   | fox                    |
  3002 | 13700000002 | 白鹭   | bird                   |
  3003 | 13700000003 | 陈皮   | panda                  |
  3004 | 13700000004 | 冬青   | cactus                 |
  3005 | 13700000005 | 格子   | rabbit                 |
  3006 | 13700000006 | 海盐   | spouting-whale         |
  3007 | 13700000007 | 江小鱼 | tropical-fish          |
  3008 | 13700000008 | 柠檬不酸 | lemon                |
  3009 | 13700000009 | 青团   | frog                   |
  3010 | 13700000010 | 山竹   | tiger                  |
  3011 | 13700000011 | 糖炒栗子 | chestnut             |
  3012 | 13700000012 | 雪梨   | pear                   |
  3101 | 13700000101 | 孙晓燕 | woman-light |
  3102 | 13700000102 | 吴桐 | man-light |
  3103 | 13700000103 | 郑海波 | woman-office-worker-light |
  3104 | 13700000104 | 王可欣 | man-student-light |
  3105 | 13700000105 | 李沐阳 | woman-artist-light |
  3106 | 13700000106 | 赵雨桐 | man-technologist-light |
  3107 | 13700000107 | 钱多多 | woman-light |
  3108 | 13700000108 | 冯小棠 | man-light |
  3109 | 13700000109 | 卫青山 | woman-office-worker-light |
  3110 | 13700000110 | 韩露 | man-student-light |
  3111 | 13700000111 | 杨帆 | woman-artist-light |
  3112 | 13700000112 | 朱思远 | man-technologist-light |
  3113 | 13700000113 | 许安然 | woman-light |
  3114 | 13700000114 | 吕一鸣 | man-light |
  3115 | 13700000115 | 施文静 | woman-office-worker-light |
  3116 | 13700000116 | 曹乐天 | man-student-light |
  3117 | 13700000117 | 严冬梅 | woman-artist-light |
  3201 | 13700000201 | 安安 | fox |
  3202 | 13700000202 | 半夏 | bird |
  3203 | 13700000203 | 可乐 | panda |
  3204 | 13700000204 | 豆包 | rabbit |
  3205 | 13700000205 | 芒果 | frog |
  3206 | 13700000206 | 果冻 | tiger |
  3207 | 13700000207 | 禾苗 | cat |
  3208 | 13700000208 | 橘子汽水 | dog |
  3209 | 13700000209 | 咖啡豆 | pear |
  3210 | 13700000210 | 蓝莓 | lemon |
  3211 | 13700000211 | 毛豆 | chestnut |
  3212 | 13700000212 | 南风 | cactus |
  3213 | 13700000213 | 欧阳 | fox |
  3214 | 13700000214 | 泡芙 | bird |
  3215 | 13700000215 | 晴天 | panda |
  3216 | 13700000216 | 肉松 | rabbit |
  3217 | 13700000217 | 桑葚 | frog |
  3218 | 13700000218 | 桃桃 | tiger |
  3219 | 13700000219 | 晚星 | cat |
  3220 | 13700000220 | 西米露 | dog |
  3221 | 13700000221 | 柚子 | pear |
  3222 | 13700000222 | 知了 | lemon |
  3223 | 13700000223 | 左左 | chestnut |
  2070 | 13900002070 | 麦田 | woman-cook-light |
  2071 | 13900002071 | 穆青 | woman-cook-light |
  2072 | 13900002072 | 谷雨 | woman-cook-light |
  2073 | 13900002073 | 米朵 | woman-cook-light |
  2074 | 13900002074 | 荞安 | woman-cook-light |
  2075 | 13900002075 | 稻香 | woman-cook-light |
  2076 | 13900002076 | 黍离 | woman-cook-light |
  6001 | 13600006001 | 顾星河 | man-office-worker-light | 汀岚之星，推广号 888888
  6002 | 13600006002 | 宋清和 | woman-office-worker-light | 正式个人代理
  6003 | 13600006003 | 韩立秋 | man-technologist-light | 临时个人代理
  6004 | 13600006004 | 苏念   | woman-artist-light     | 推广员，可以升级为个人代理
  6005 | 13600006005 | 孟知行 | man-teacher-light      | 推广员，代理申请被拒绝
  6030 | 13600006030 | 田雨   | woman-farmer-light     | 曾是推广员，还有收益没有提现
  2090 | 13900000090 | 花满枝 | honeybee               | 百花蜂场，被下架
`,
)
