import type { MessageRole } from '../../app/core/types/messages'
import { truncatedString } from '../../app/core/utils/texts'
import { table } from '../core/table'

/**
 * `{name}` stands for that field of the payload. People choose their names themselves, so those come last. A kind that
 * is missing here is a data push only.
 */
const rows = table(
  ['type', 'category', 'role', 'title', 'content'] as const,
  `
  pay                         | order        | customer | 订单已支付     | 订单 {orderCode} 已支付
  submit_tracking_num         | order        | customer | 订单已发货     | 订单 {orderCode} 已发货
  sign                        | order        | customer | 商品已到店     | 订单 {orderCode} 的商品已到自提门店
  finish                      | order        | customer | 订单已完成     | 订单 {orderCode} 已完成
  cancel                      | order        | customer | 订单已取消     | 订单 {orderCode} 已取消
  aftersale                   | order        | customer | {claimName}    | 订单 {orderCode}：{claimName}
  clerkApply                  | clerk        | owner    | 名片申请       | 有人申请加入您的企业，请及时处理：{name}
  clerkApplyAgree             | clerk        | partner  | 名片申请通过   | 您已成为{merchantName}的合伙人
  clerkApplyDisagree          | clerk        | partner  | 名片申请未通过 | {merchantName}拒绝了您的名片申请
  clerkJoin                   | clerk        | owner    | 新合伙人加入   | 您的企业有了新合伙人：{name}
  clerkLeft                   | clerk        | owner    | 合伙人已退出   | 一位合伙人删除了名片，不再属于您的企业：{name}
  clerkRemoved                | clerk        | partner  | 合伙人身份已解除 | {merchantName}{how}
  clerkRole                   | clerk        | partner  | 合伙人身份变更 | {merchantName}{how}
  permission                  | clerk        | partner  | 管理权限变更   | {merchantName}更改了您的管理权限
  merchantPay                 | checkin      | owner    | 入驻费已到账   | 我们已收到您的款项，请到企业管理查看进度
  merchantCheckIn             | checkin      | owner    | 企业审核通过   | 恭喜，您的企业资料已通过审核
  merchantDisagree            | checkin      | owner    | 企业审核未通过 | 请到企业信息查看原因，修改后重新提交
  merchantCheckInAgree        | checkin      | owner    | 入驻申请通过   | 您的入驻申请已通过，可以开店营业了
  merchantCheckInApply        | checkin      | owner    | 入驻申请已提交 | 请补全企业资质，我们会尽快审核
  merchantTips                | checkin      | owner    | 企业服务提醒   | 请到企业管理查看
  merchantPayRenew            | checkin      | owner    | 续费成功       | 企业的服务期已延长
  merchantPayUpgrade          | checkin      | owner    | 升级成功       | 新的企业权益已经生效
  merchantChangeAuditAgree    | merchant     | owner    | 资料变更通过   | 新的企业资料已经生效
  merchantChangeAuditDisagree | merchant     | owner    | 资料变更未通过 | 请到企业信息查看原因
  branchStoreTicket           | merchant     | owner    | 分店入驻券     | 把券码发给分店，入驻时填写即可
  newProduct                  | product      | owner    | 新货源上架     | 货源「{name}」可以申请代理了
  closeProduct                | product      | owner    | 货源已下架     | 您代理的货源「{name}」已下架
  disableProduct              | product      | owner    | 货源已停用     | 您代理的货源「{name}」已停用
  updateProductInfo           | product      | owner    | 货源信息更新   | 您代理的货源「{name}」更新了信息
  updateProductPrice          | product      | owner    | 货源价格调整   | 货源「{name}」调整了价格，请核对售价
  selfToAgentProduct          | product      | owner    | 商品转为货源   | 「{name}」已开放代理
  newProductAgent             | productagent | owner    | 新的代理申请   | 有企业申请代理「{name}」
  productAgentAccepted        | productagent | owner    | 代理申请通过   | 您已成为「{name}」的代理商
  productAgentAcceptedAll     | productagent | owner    | 代理申请通过   | 您的代理申请已全部通过
  productAgentRejectedAll     | productagent | owner    | 代理申请未通过 | 品牌方拒绝了您对「{name}」的代理申请
  newEvent                    | event        | partner  | 新品上架       | 「{title}」上架了
  updateEventPrice            | event        | partner  | 商品价格调整   | 「{title}」调整了价格
  eventTicket                 | event        | owner    | 年费优惠券     | 您获得一张年费优惠券，点击即可使用
  release_news                | news         | customer | 企业发布了动态 | {description}
  giftReceive                 | gift         | owner    | 收到打赏       | 直播间打赏到账
  giftPay                     | gift         | customer | 打赏成功       | 直播间打赏支付成功
  live                        | store        | customer | 直播开始了     | 您收藏的{merchantName}正在直播
  type_income                 | other        | owner    | 收益到账       | 一笔 ¥{yuan} 的收益已通过审核，可以提现
  type_withdraw               | other        | owner    | 提现有了结果   | 一笔 ¥{yuan} 的提现{outcome}
  type_refund                 | other        | customer | 红包已退回     | 群红包没有领完，剩余的 ¥{yuan} 已退回
  promoterIncome              | other        | partner  | 推广收益到账   | 一笔 ¥{yuan} 的推广收益已通过审核
  promoterTips                | other        | partner  | 推广提醒       | 您推广的{merchantName}已{act}
  promoterAgree               | other        | partner  | 推广员申请通过 | 恭喜您成为推广员
  promoterDisagree            | other        | partner  | 推广员申请未通过 | 请修改资料后重新申请
  partnerAgree                | other        | partner  | 个人代理申请通过 | 恭喜您成为个人代理
  partnerDisagree             | other        | partner  | 个人代理申请未通过 | 请查看原因，修改后重新申请
  partnerCancel               | other        | partner  | 个人代理已取消 | 您的个人代理资格已取消
  certificationCheckPass      | other        | customer | 认证通过       | 您提交的认证资料已通过审核
  certificationCheckRefuse    | other        | customer | 认证未通过     | 请到认证中心查看原因，重新提交
  protocolSignReload          | other        | customer | 签约资料审核结果 | 您为《{fileName}》提交的资料{outcome}
  feedbackReply               | other        | customer | 反馈有新回复   | {text}
  videoAgree                  | other        | owner    | 短视频审核通过 | 您的短视频{named}已公开展示
  videoDisAgree               | other        | owner    | 短视频未通过审核 | 您的短视频{named}未能公开：{reason}
  groupRemoved                | other        | customer | 已被移出群聊   | 您已被移出群聊「{name}」
  groupDissolved              | other        | customer | 群聊已解散     | 群聊「{name}」已解散
  groupApplyAgree             | other        | customer | 入群申请通过   | {merchantName}通过了您的入群申请
  groupApplyDisagree          | other        | customer | 入群申请未通过 | {merchantName}拒绝了您的入群申请
`,
)

export interface Wording {
  msgType: string
  role: MessageRole
  title: string
  content: string
}

/** Every kind that makes a message. */
export const MESSAGE_KINDS = rows.map(row => row.type)

const LONGEST_NAME = 20

const shown = (field: string, value: unknown) => {
  const text = String(value ?? '')
  if (field !== 'name' || text.length <= LONGEST_NAME) return text
  return `${truncatedString(text, LONGEST_NAME)}…`
}

const kinds = new Map(rows.map(row => [row.type, row]))

export const wordingOf = (type: string, fields: Record<string, unknown>): Wording | undefined => {
  const row = kinds.get(type)
  if (!row) return undefined
  const worded = (text: string) => text.replace(/{(\w+)}/g, (_, field) => shown(field, fields[field]))
  return {
    msgType: `msg.type.${row.category}`,
    role: fields.role === 'store' ? 'owner' : (row.role as MessageRole),
    title: worded(row.title),
    content: worded(row.content),
  }
}
