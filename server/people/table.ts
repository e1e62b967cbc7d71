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
  2004 | 13900000004 | 罗望舒 | woman-office-worker-light |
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
  2016 | 13900000016 | 邓红缨 | fire                   |
  2017 | 13900000017 | 沈国栋 | man-construction-worker-light |
  2018 | 13900000018 | 黄嘉怡 | teddy-bear             |
  2019 | 13900000019 | 陆拾光 | camera                 | 拾光照相馆，个人入驻
  2020 | 13900000020 | 郭海生 | sailboat               |
  2021 | 13900000021 | 钟橙   | tangerine              | 橙子文具，审核中
  2022 | 13900000022 | 温如玉 | books                  | 旧巷书店，已过期
  2023 | 13900000023 | 袁劲   | flexed-biceps          |
  2024 | 13900000024 | 毛一宁 | dog                    | 青柠宠物，审核未通过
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
  2090 | 13900000090 | 花满枝 | honeybee               | 百花蜂场，被下架
`,
)
