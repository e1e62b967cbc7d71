import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { lookOf } from '../app/core/cards/templates'
import { currentDeals } from '../server/trade/find'
import { settlementSumOf } from '../server/wallet/sums'
import {
  control,
  onScreen,
  picture,
  signedIn,
  takesTaps,
  timeLimit,
  toastShown,
  top,
  until,
  userOf,
  world,
} from './person'
import { scanFromAlbum, send } from './shareSteps'
import {
  back,
  backToTabs,
  button,
  field,
  fromMine,
  inDialog,
  payInApp,
  placeOrder,
  sees,
  tab,
  tap,
  text,
} from './steps'

const [PARTNER, BUYER, OWNER] = ['1001', '1008', '2002']
const GOODS = '茶山认养 一年一垄'
const PRICE = '999.00'
/** A business partner who sells by herself earns both commissions: ¥10 and ¥18. */
const COMMISSION = '28.00'
const BUYER_NAME = '许知远'
const CARD_NAME = '林晓岚（茶友）'

/** Taps the banner with these words. Banners come one at a time, so those before it are closed. */
const tapBanner = async (page: Page, words: string) => {
  const banner = page.getByTestId('banner')
  const other = banner.filter({ hasNotText: words })
  while (!(await banner.innerText()).includes(words)) {
    // Not every banner has a button, and each leaves by itself after a while.
    await other
      .getByLabel('关闭横幅')
      .click({ timeout: 3000 })
      .catch(() => {})
    await other.waitFor({ state: 'detached' })
  }
  await banner.getByText(words).first().click()
}

const join = async (partner: Page, owner: Page) => {
  await tap(partner, '事业合伙人招募')
  await button(partner, '前往招聘广场').click()
  await top(partner).getByPlaceholder('搜索企业名称...').fill('龙坞')
  await partner.keyboard.press('Enter')
  await until(async () => (await button(partner, '更多').count()) === 1)
  await button(partner, '更多').click()
  await button(partner, '事业合伙人').click()
  await button(partner, '提交申请').click()
  await toastShown(partner, '提交名片申请成功！')

  await tapBanner(owner, '名片')
  await sees(owner, '林晓岚')
  await top(owner).getByText('同意', { exact: true }).first().click()
  await text(owner, '驳回申请').waitFor({ state: 'detached' })
  await backToTabs(owner)
  await until(async () => (await userOf(partner)).merchants?.length, 'her phone to hear of it')
}

/** Edits the new card, and answers the link of the goods that she shares from it. */
const shareFromCard = async (partner: Page): Promise<string> => {
  await backToTabs(partner)
  await button(partner, '切换到经营环境').click()
  await tab(partner, '名片').first().waitFor()
  await partner.getByText('正在进入经营环境').waitFor({ state: 'detached' })
  await top(partner).getByTestId('card-tile').filter({ hasText: '龙坞' }).getByText('林晓岚').click()
  await onScreen(partner, 'WorkCard')
  await takesTaps(partner)
  await tap(partner, '名片编辑')
  await onScreen(partner, 'SelectCardTemplate')
  await field(partner, lookOf('card_blue').name).click()
  await onScreen(partner, 'MerchantClertEdit')
  await top(partner).getByRole('textbox').first().fill(CARD_NAME)
  await tap(partner, '保存')
  await onScreen(partner, 'WorkCard')
  await sees(partner, CARD_NAME)
  await tap(partner, GOODS)
  await onScreen(partner, 'MerchantProduct')
  await field(partner, '分享').last().click()
  await sees(partner, `获得佣金¥${COMMISSION}`)
  await inDialog(partner, '确定').click()
  await button(partner, '链接').click()
  return (await send(partner)).message.webpageUrl
}

const askAndBuy = async (buyer: Page, owner: Page, link: string) => {
  await field(buyer, '扫一扫').click()
  await onScreen(buyer, 'Scan')
  await scanFromAlbum(buyer, link)
  await onScreen(buyer, 'MerchantProduct')
  await tap(buyer, '联系')
  await field(buyer, '消息内容').fill('什么时候发货？')
  await tap(buyer, '发送')
  await tab(owner, '消息').last().click()
  await sees(owner, '什么时候发货？')
  await button(buyer, '返回').last().click()
  await onScreen(buyer, 'MerchantProduct')
  await tap(buyer, '立即购买')
  await placeOrder(buyer)
  await payInApp(buyer, PRICE)
  await onScreen(buyer, 'EventOrderPaySuccess')
}

const shipAndSign = async (owner: Page, buyer: Page) => {
  const { order } = currentDeals(world()).findLast(({ order }) => order.user.id === BUYER)!
  await tapBanner(owner, '您有新的订单请求，请及时受理')
  await sees(owner, order.code)
  await sees(owner, PRICE)
  await picture(owner, 'road-partner-order')
  await button(owner, '发货').click()
  await owner.getByPlaceholder('请输入物流单号').fill('SF123456')
  await button(owner, '提交').click()
  await sees(owner, '等待买家收货')
  await button(buyer, '订单详情').click()
  await onScreen(buyer, 'CustomerOrderDetail')
  await button(buyer, '确认收货').click()
  await inDialog(buyer, '确定').click()
  await toastShown(buyer, '确认收货成功')
  await sees(buyer, order.code)
  await sees(buyer, PRICE)
}

const checkTeam = async (owner: Page) => {
  await fromMine(owner, '业务团队')
  await tap(owner, /^客户列表 [1-9]/)
  await onScreen(owner, 'ClientsManage')
  const customer = top(owner).getByTestId(`customer-U${BUYER}`).filter({ hasText: CARD_NAME })
  await customer.getByText(`总价 ¥${PRICE}`).click()
  await onScreen(owner, 'ClientDetailByCompany')
  await top(owner)
    .getByTestId(`partner-U${PARTNER}`)
    .filter({ hasText: PRICE })
    .getByText('解除绑定')
    .waitFor()
  await picture(owner, 'road-partner-customer')

  await fromMine(owner, '业务团队')
  await tap(owner, '销售榜单')
  await button(owner, new RegExp(`${CARD_NAME}.*订单总量 1 返佣收入 ${COMMISSION}$`)).waitFor()
}

const personCard = (page: Page, name: string) =>
  top(page).getByTestId('person-card').filter({ hasText: name })

/** Waits for a figure of the radar, which writes whole yuan without decimals. */
const shows = (place: Pick<Page, 'getByTestId'>, label: string, value: string) =>
  place.getByTestId(label).getByText(value, { exact: true }).waitFor()

const checkRadar = async (owner: Page, partner: Page) => {
  await fromMine(owner, '查看所有数据')
  await tap(owner, '查看更多 >')
  await onScreen(owner, 'ViewMoreMember')
  await shows(personCard(owner, BUYER_NAME), '总消费金额(元)', '999')
  await shows(personCard(owner, BUYER_NAME), '带来收益(元)', '971')
  await personCard(owner, BUYER_NAME).click()
  await onScreen(owner, 'CustomerOverview')
  await sees(owner, '客户来源层级：共2层')
  await sees(owner, '林晓岚')
  await top(owner)
    .getByLabel(/^\d\d-\d\d\D+999$/)
    .waitFor()
  await picture(owner, 'road-partner-radar')
  await tap(owner, /^1\d{10}$/)
  await owner.getByText('拨打电话').waitFor()
  await tap(owner, '取消')

  await fromMine(owner, '人员管理')
  await shows(personCard(owner, CARD_NAME), '总销售金额(元)', '999')
  await personCard(owner, CARD_NAME).click()
  await onScreen(owner, 'PartnerOverview')
  await shows(top(owner), '总获取金额', '28 元')

  await fromMine(partner, '人员管理')
  await shows(personCard(partner, BUYER_NAME), '总消费金额(元)', '999')
  await shows(personCard(partner, BUYER_NAME), '带来收益(元)', '28')

  await backToTabs(partner)
  await tab(partner, '名片').first().click()
  await button(partner, '我的团队').click()
  await onScreen(partner, 'CopartnerDetail')
  await shows(top(partner), '提成(元)', '28')
}

const withdraw = async (partner: Page) => {
  await fromMine(partner, '进入收益')
  await onScreen(partner, 'MineWallet')
  await sees(partner, COMMISSION)
  await picture(partner, 'road-partner-wallet')
  await tap(partner, '账单')
  await sees(partner, '合伙人提成')
  await back(partner)
  await tap(partner, '结算提现')
  await sees(partner, `总计:￥${COMMISSION}`)
  await tap(partner, '结算提现')
  await sees(partner, /\((1234|5678)\)$/)
  // The fee is 1 % and ¥2.
  await sees(partner, '2.28')
  await tap(partner, '确认提现')
  await partner.locator('input[type=password]').fill('123456')
  await onScreen(partner, 'WalletCashWithDrawalFinish')
  await sees(partner, '￥25.72')
}

test("a new partner's sale stands to the fen in every book, and she withdraws her commission", async () => {
  timeLimit(600_000)
  const [partner, owner, buyer] = await Promise.all([
    signedIn(PARTNER),
    signedIn(OWNER, { business: true, banners: true }),
    signedIn(BUYER),
  ])
  await join(partner, owner)
  await askAndBuy(buyer, owner, await shareFromCard(partner))
  await shipAndSign(owner, buyer)
  // The audit of incomes takes this long.
  await control('clock', { milliseconds: 30_000 })
  await checkTeam(owner)
  await checkRadar(owner, partner)
  await withdraw(partner)
  assert.equal(settlementSumOf(world(), PARTNER).order_waiting, 0)
})
