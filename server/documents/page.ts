import { APP_NAME, hotline } from '../../app/core/appConstants'
import { authorizationLetter } from '../account/authorizationLetter'
import { checkinDocuments } from '../checkin/documents'
import type { Page } from '../core/page'
import { escapeHtml, webPage } from '../core/webPage'
import { promoterDocuments } from '../promoters/documents'
import { publishingDocuments } from './publishing'

/** A document: its title, then one paragraph a line. A line that begins with "#" is a heading. */
const DOCUMENTS: Record<string, string> = {
  ...publishingDocuments,
  agreement: `使用协议
欢迎使用${APP_NAME}。注册、登录或使用本平台，即表示您已阅读并同意本协议。
# 一、账号
您可以使用手机号、微信或 Apple ID 登录。请妥善保管密码和验证码，不要把账号借给他人使用。
账号内的操作视为您本人的操作。发现账号异常时，请立即修改密码并联系客服。
# 二、交易
平台为企业和消费者提供展示、沟通和交易的场所。商品与服务由发布企业提供，价格、库存和运费以下单时显示的为准。
请在确认收货前检查商品。需要退货或退款时，请在订单详情发起售后。
# 三、内容
您发布的图片、视频、文字和直播应当真实、合法，不得侵犯他人的权利。违反规定的内容会被下架。
# 四、注销
您可以在“设置 - 使用手册 - 账户注销”中注销账号。注销不可逆，请谨慎操作。`,
  groups: `团队说明
业务团队由企业的合伙人组成。客户通过合伙人分享的名片或商品下单并付款后，这笔销售计入该合伙人。
# 一、两种合伙人
共享合伙人分享商品，获得商品的分享佣金。
事业合伙人还可以邀请共享合伙人，并从自己和旗下共享合伙人的销售中获得管理佣金。
# 二、客户关系
客户第一次通过合伙人购买后，即与该合伙人绑定。此后客户自行购买，销售仍计入该合伙人。企业可以改绑或解除绑定。
# 三、佣金
佣金在付款时确定，之后角色或价格变化不影响已有订单。退款的商品不计入业绩和佣金。
# 四、晋级、降级与删除
企业可以调整合伙人的角色。事业合伙人被降级或删除后，旗下共享合伙人由企业直接管理；被删除的合伙人的客户会解除绑定。`,
  about: `关于我们
${APP_NAME}连接做生意的人和身边的买家：企业在这里开店、发名片、做直播，买家在这里找到放心的好货。
# 联系我们
客服热线：${hotline}`,
  privacy: `隐私政策
我们只收集提供服务所必需的信息，并告诉您每一项的用途。
# 一、我们收集的信息
手机号：用于注册、登录和找回密码。
位置：用于显示附近的企业和填写收货地址。您可以拒绝，其他功能不受影响。
相机、相册和麦克风：只在您扫码、上传图片视频或直播时使用。
# 二、信息的保存
登录密码和支付密码加密传输，手机上不保存密码。
# 三、信息的共享
为了完成订单，我们会把收货人、电话和地址提供给发货的企业。除此之外，未经您同意不会提供给他人。
# 四、您的权利
您可以随时查看和修改个人资料，也可以注销账号。注销后，我们会删除您的个人信息。`,
  'recharge-rule': `预充值规则
# 一、用途
预充值的金额只能用于购买该商家的商品，下单时可以直接抵扣，不能提现或转给他人。生鲜商品请在商品页立即购买，从购物车结算时不能抵扣。
# 二、赠送
使用充值券时，赠送的金额与本金一起到账。每次充值最多使用一张券。付款时先使用本金，再使用赠送的金额。赠送的金额由商家承担，只抵扣商品金额中商家自己的收入部分，可抵扣的金额以下单时显示的为准。
# 三、退款
用预充值支付的订单退款后，金额退回预充值。需要退回预充值本身时，请与商家协商，由商家线下退款。
商家注销或您注销账户时，没有用完的本金会退还给您，赠送的金额失效。`,
  'wallet-amounts': `金额问题
# 可提现金额
已通过审核的收入。每次提现会取出全部可提现金额，最低5元。
# 未审核/未到账
订单还在进行中，或订单已完成、正在审核的收入。订单退款后，相应的收入会被扣回。买家用充值赠送的金额支付的部分由商家承担，不计入收入。
# 手续费
每笔提现收取1%加2元的手续费。推广收益另代扣3%的税费。
# 实名认证
单笔提现达到1000元时，需要先通过身份证认证。`,
  ...checkinDocuments,
  ...promoterDocuments,
  'authorization-letter': authorizationLetter,
}

const MISSING = `页面不存在
您要查看的内容还没有发布。`

const SAMPLE_NOTICE = '<p><small>本文为示例文本，正式内容以平台运营方发布的为准。</small></p>'

/** The room at the end lets the last lines scroll above a button that the client floats over the page. */
const STYLE = '<style>body{background:#fff}main{padding-bottom:220px}</style>'

const line = (text: string) =>
  text.startsWith('# ') ? `<h2>${escapeHtml(text.slice(2))}</h2>` : `<p>${escapeHtml(text)}</p>`

/** What the user agrees to, and who we are: `/pages/agreement.html`. */
export const documentPage: Page = {
  path: '/pages/',
  handle({ url, response }) {
    const name = url.pathname.replace(/^\/pages\/|^\/static\/brightloom\/protocol\/|\.html$/g, '')
    const isKnown = Object.hasOwn(DOCUMENTS, name)
    const [title, ...lines] = (isKnown ? DOCUMENTS[name] : MISSING).split('\n')
    const text = (isKnown ? SAMPLE_NOTICE : '') + lines.map(line).join('')
    response.writeHead(isKnown ? 200 : 404, { 'content-type': 'text/html; charset=utf-8' })
    response.end(webPage(title, `${STYLE}<main><h1>${escapeHtml(title)}</h1>${text}</main>`))
  },
}

/** The programme's income page. Its query names a user, which proves nothing: it shows nobody's figures. */
export const incomePages: Page[] = ['/brightloom/myIncome', '/testprojectonline/myIncome'].map(path => ({
  path,
  handle: visit => documentPage.handle({ ...visit, url: new URL('/pages/promoter-income.html', visit.url) }),
}))

/** The same documents in the static file store. */
export const staticDocumentPage: Page = { ...documentPage, path: '/static/brightloom/protocol/' }
