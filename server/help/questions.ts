import type { HelpQuestion, HelpSource, HelpType } from '../../app/notice/help/calls'
import { table, words } from '../core/table'
import { iconPhoto, shopPhoto } from '../pictures/address'

/** A type without a parent is of the first level. */
export const helpTypes: (HelpType & { role: string; parent: string })[] = table(
  ['code', 'role', 'parent', 'typeName', 'icon'] as const,
  `
  shopping   | 0 |          | 购物支付 |
  service    | 0 |          | 配送售后 |
  account    | 0 |          | 账号安全 |
  joining    | 1 |          | 企业入驻 |
  selling    | 1 |          | 商品订单 |
  money      | 1 |          | 收益提现 |
  paying     | 0 | shopping | 支付问题 | credit-card
  ordering   | 0 | shopping | 下单选购 | shopping-cart
  afterSale  | 0 | service  | 退款售后 | package
  delivery   | 0 | service  | 各地配送 | delivery-truck
  passwords  | 0 | account  | 密码登录 | locked
  alerts     | 0 | account  | 消息通知 | bell
  checkin    | 1 | joining  | 入驻流程 | office-building
  renewal    | 1 | joining  | 续费升级 | rocket
  goods      | 1 | selling  | 商品发布 | shopping-bags
  orders     | 1 | selling  | 订单处理 | package
  withdrawal | 1 | money    | 提现问题 | money-bag
`,
).map((row, place) => ({ ...row, id: String(place + 1), icon: row.icon && iconPhoto(row.icon) }))

/** A slash divides paragraphs. `media` names the icons of a picture, or says "video". */
const written = table(
  ['type', 'title', 'answer', 'media'] as const,
  `
  paying     | 订单怎么付款？ | 提交订单后进入收银台，选择支付方式并确认即可。/没有当场付款的订单在「我的」的「待支付」里，过了付款期限会自动取消。 | credit-card shopping-cart
  paying     | 付款后订单仍显示待支付怎么办？ | 支付结果有时会晚到几秒，请下拉刷新订单，不要重复付款。/仍未变化时，请点订单详情右上角的耳机联系客服。 |
  paying     | 会员预充值和优惠券怎么用？ | 预充值和优惠券只能在对应的企业使用。/确认订单时选择优惠券和预充值抵扣，剩余金额再用其他方式支付。 |
  paying     | 忘记支付密码怎么办？ | 在「我的」打开设置，点支付密码，再点忘记密码，用绑定手机收到的验证码设置新密码。 |
  ordering   | 怎么挑选商品并下单？ | 在商品页选好规格和数量，可以立即购买，也可以先加入购物车再一起结算。 | video
  ordering   | 怎么添加收货地址？ | 在「我的」打开收货地址即可新增或修改；确认订单时也可以更换地址。 |
  afterSale  | 怎么申请退款或退货？ | 打开订单详情，点发起售后，填写原因后提交。/商家同意退货后，请寄回商品并填写物流单号，商家确认后退款。 | package delivery-truck
  afterSale  | 售后进度在哪里看？ | 在「我的」的订单一栏点售后。进度变化时，消息中心也会通知您。 |
  afterSale  | 商家拒绝了我的售后怎么办？ | 先在订单详情联系卖家；无法达成一致时请联系客服。 |
  passwords  | 忘记登录密码怎么办？ | 在手机登录页选择忘记密码，通过短信验证码设置新密码。 |
  passwords  | 提示账号在其他设备登录怎么办？ | 如果不是您本人操作，请立即重新登录并修改登录密码。 |
  alerts     | 怎么关闭某一类消息？ | 在「消息」页打开消息中心，进入系统通知，关闭不想接收的类型。 |
  checkin    | 企业入驻需要哪些步骤？ | 选择入驻类型，填写企业名称和行业，支付年费。/随后上传资质，审核通过后即可开店营业。 | office-building handshake
  checkin    | 入驻审核未通过怎么办？ | 在工作台打开企业信息查看拒绝理由，修改后重新提交即可，不需要再次付费。 |
  renewal    | 企业到期后怎么续费？ | 在工作台点企业续费并完成支付。有充值券时，在支付前填写券码。 |
  renewal    | 怎么升级企业类型？ | 在工作台点企业升级，选择新的类型并支付页面显示的金额。 |
  goods      | 怎么发布商品？ | 在工作台打开商品管理，点新建商品。/上传图片或视频，填写规格、价格和库存。物流商品可以选择运费模板，不选则包邮。 | video
  goods      | 怎么代理其他企业的货源？ | 在货源详情申请代理。品牌方同意后，商品会出现在代理商品里，发布后即可售卖。 |
  orders     | 买家付款后怎么发货？ | 在工作台打开订单管理，在待发货里点发货，填写或扫描物流单号。 | delivery-truck package
  orders     | 可以让同事帮我处理订单吗？ | 可以。手机上不能设置权限，请联系客服为他开通订单管理。开通后，他会在权限消息里收到订单通知。 |
  withdrawal | 收益怎么提现？ | 先绑定银行卡并设置支付密码。单笔提现满1000元时，需要先完成实名认证。/点我的收益进入钱包，再点结算提现，核对金额和手续费后提交。 | money-bag bank
  withdrawal | 为什么有的收益还不能提现？ | 订单完成后收益才会进入审核，审核通过前显示为待审核。 |
`,
)

const CITIES =
  words(`北京 上海 天津 重庆 杭州 南京 苏州 宁波 合肥 福州 厦门 南昌 济南 青岛 郑州 武汉 长沙 广州
  深圳 南宁 海口 成都 贵阳 昆明 拉萨 西安 兰州 西宁 银川 太原 沈阳 大连 长春 哈尔滨 石家庄`)

const byCity = CITIES.flatMap(city =>
  [
    [
      `寄到${city}的运费怎么算？`,
      `运费由商家的运费模板决定。确认订单时选择${city}的地址，即可看到准确运费。`,
    ],
    [`寄到${city}的包裹到哪了？`, '商家发货后，在订单详情查看物流即可看到每一站的记录。'],
    [`在${city}可以到店自提吗？`, `标有「到店商品」的可以。下单前请在商品页确认门店是否在${city}。`],
  ].map(([title, answer]) => ({ type: 'delivery', title, answer, media: '' })),
)

const mediaOf = (media: string): HelpSource[] => {
  if (media === 'video')
    return [{ type: 'video', source: '/objects/demo/fruit.mp4', cover: '/objects/demo/fruit.jpg' }]
  return media ? [{ type: 'image', source: shopPhoto(words(media)) }] : []
}

export interface StoredQuestion extends HelpQuestion {
  type: string
  sources: HelpSource[]
}

export const questions: StoredQuestion[] = [...written, ...byCity].map(
  ({ type, title, answer, media }, place) => ({
    id: String(9001 + place),
    type,
    title,
    sources: [
      ...mediaOf(media),
      ...answer.split('/').map((source): HelpSource => ({ type: 'text', source })),
    ],
  }),
)
