import { table } from '../core/table'

/**
 * The demo files. `content` is the text of a document (paragraphs divided by "/"), the icons of a picture,
 * the name of a stored video or sound, or the path of a page. A place is the enterprise's own. Viewers of the
 * enterprise's live room get the files for the public.
 */
export const fileTable = table(
  ['merchantCode', 'type', 'readers', 'title', 'content'] as const,
  `
  M1001 | document | public | 冬季价目表.xlsx       | 赣南脐橙，5斤装，39.9元 / 丹东草莓，3斤装，89元 / 阳光玫瑰葡萄，2串装，59元
  M1001 | picture  | public | 果园的清晨.png        | peach sun
  M1001 | video    | public | 采摘实录.mp4          | fruit.mp4
  M1001 | document | public | 品牌介绍.pptx         | 青禾鲜果，从果园到餐桌 / 十二个合作果园，当天采摘，当天发车 / 坏一颗，赔一颗
  M1001 | place    | public | 文三路门店.of         |
  M1001 | document | staff  | 合伙人手册.docx       | 欢迎加入青禾鲜果 / 完善名片，把商品分享给客户 / 客户确认收货后，佣金进入你的收益
  M1001 | sound    | public | 门店迎宾曲.mp3        | welcome.mp3
  M1001 | document | public | 农残检测报告.pdf      | 送检样品：脐橙、草莓、葡萄 / 检测项目：68项 / 结论：全部合格
  M1001 | link     | public | 平台使用协议          | /pages/agreement.html
  M1001 | panorama | public | 门店全景.of           | peach strawberry grapes lemon
  M1001 | document | staff  | 客服常用话术.txt      | 您好，这里是青禾鲜果 / 收到坏果请拍照给我，24小时内赔付
  M1001 | picture  | public | 草莓礼盒.png          | strawberry wrapped-gift
  M1001 | document | staff  | 售后处理流程.doc      | 核对订单和照片 / 按坏果数量退款 / 三天后回访
  M1001 | picture  | public | 阳光玫瑰.png          | grapes
  M1001 | document | staff  | 十二月配送排班.xls    | 周二至周四：西湖区、拱墅区 / 周五、周六：滨江区、萧山区
  M1001 | video    | public | 鲜果蛋糕做法.mp4      | cake.mp4
  M1001 | document | staff  | 新人培训.ppt          | 认识当季水果 / 学会挑果和称重 / 接待第一位客户
  M1001 | picture  | public | 安岳柠檬.png          | lemon
  M1001 | document | public | 储存小贴士.rtf        | 草莓冷藏，两天内吃完 / 橙子放在阴凉通风处 / 芒果熟了再进冰箱
  M1001 | picture  | public | 赣南脐橙.png          | tangerine
  M1001 | document | staff  | 团购合同范本.docx     | 五十份起订 / 提前三天确认数量 / 货到验收后七天内结清
  M1001 | picture  | public | 夏日西瓜.png          | watermelon
  M1001 | video    | public | 水果茶冲泡教程.mp4    | tea.mp4
  M1001 | document | staff  | 冷链运输规范.pdf      | 车厢温度保持在2至6度 / 装卸不超过二十分钟 / 全程记录温度
  M1001 | picture  | public | 智利车厘子.png        | cherries
  M1001 | document | staff  | 果园名录.xlsx         | 江西赣州，脐橙 / 辽宁丹东，草莓 / 云南建水，葡萄
  M1001 | picture  | public | 海南芒果.png          | mango
  M1001 | document | staff  | 年货节方案.pptx       | 腊月初八开始预售 / 三款礼盒，满两百包邮
  M1001 | picture  | public | 金钻凤梨.png          | pineapple
  M1001 | document | staff  | 门店卫生制度.docx     | 开店前清洁货架 / 切果工具每两小时消毒一次
  M1001 | picture  | public | 徐香猕猴桃.png        | kiwi-fruit
  M1001 | document | public | 会员权益说明.pdf      | 消费一元积一分 / 生日当月送一份果切
  M1001 | picture  | public | 秋月梨.png            | pear
  M1001 | document | public | 开票须知.txt          | 下单后联系卖家，写明抬头和税号 / 电子发票三天内发出
  M1001 | link     | public | 关于平台              | /pages/about.html
  M1017 | document | public | 栖湖楼书.pdf          | 湖岸三百米，十二栋小高层 / 建筑面积89至143平方米 / 绿化率35%
  M1017 | picture  | public | 小区鸟瞰.png          | houses potted-plant
  M1017 | place    | public | 售楼处位置.of         |
  M1017 | video    | public | 样板间漫步.mp4        | tea.mp4
  M1017 | document | public | 一房一价表.xlsx       | 1幢301室，89平方米，267万元 / 2幢802室，118平方米，366万元
  M1017 | panorama | public | 样板间全景.of         | couch-and-lamp bed potted-plant key
`,
)
