import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../app/core/types/card'
import { teamStatisticsCalls } from '../app/team/calls'
import { showCard } from '../server/cards/cards'
import { collections, tie } from '../server/cards/holder'
import { endCard } from '../server/cards/removal'
import { findEnterprise } from '../server/enterprises/enterprises'
import { goodsStore } from '../server/goods/store'
import { adverts } from '../server/recruiting/adverts'
import { boundPartnerOf } from '../server/team/customerLinks'
import { changeRole, partnerByCode } from '../server/team/partners'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  restart,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, backToTabs, button, tab, tap, text } from './steps'

const SHOP = 'M1001'

const cardOf = (userId: string) => showCard(world(), partnerByCode(world(), SHOP, `U${userId}`))

const dismiss = (userId: string) => endCard(world(), partnerByCode(world(), SHOP, `U${userId}`), 'enterprise')

const isAskedToGoShopping = (page: Page) =>
  top(page).getByText('您已不是企业或合伙人身份，点击确认切换到购物环境').waitFor()

test('an owner finds a partner, releases her customer and promotes her', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'MineMerchantManage')
  await top(page).getByText('业务团队').click()
  await top(page).getByText('22人').waitFor()
  await button(page, '共享合伙人').click()
  await page.getByText('/share/clerkApply?batchId=').waitFor()
  await page.getByRole('button', { name: '发送', exact: true }).click()
  await top(page).getByText('搜索合伙人姓名').click()
  await top(page).getByPlaceholder('请输入搜索关键字').fill('陆小满')
  await page.keyboard.press('Enter')
  await top(page).getByText('没有更多的数据').waitFor()
  await top(page).getByText('陆小满').click()
  await top(page).getByText('TA的客户关系').click()
  await top(page).getByTestId('customer-U3202').getByText('解除绑定').click()
  await top(page).getByTestId('customer-U3202').getByText('绑定', { exact: true }).waitFor()
  assert.equal(boundPartnerOf(world(), SHOP, '3202'), undefined)
  await pressEscape(page)
  await top(page).getByText('升为事业合伙人').click()
  await toastShown(page, '晋级成功')
  await onScreen(page, 'CopartnerListByMore')
  await top(page).getByText('旗下精英 0').waitFor()
})

test('whoever is dismissed, or deletes his last card, goes back to shopping', async () => {
  const [dismissed, leaving, member] = await Promise.all(
    ['3104', '3105', '3106'].map(userId => signedIn(userId, { business: true })),
  )
  dismiss('3104')
  await isAskedToGoShopping(dismissed)
  await button(dismissed, '确认').click()
  await tab(dismissed, '首页').waitFor()

  await openView(leaving, 'GreetingCard', { id: cardOf('3105').id })
  await top(leaving).getByLabel('更多').click()
  await tap(leaving, '删除名片')
  await leaving.getByText('您的客户将全部解除绑定').waitFor()
  await button(leaving, '确定').click()
  await isAskedToGoShopping(leaving)

  await openView(member, 'BusinessTeamList')
  await top(member).getByText(cardOf('3106').name!).click()
  await button(member, '删除合伙人').click()
  await button(member, '确定').click()
  await isAskedToGoShopping(member)
})

test('whoever is dismissed while no push reaches his phone learns of it afterwards', async () => {
  const page = await signedIn('3104', { business: true })
  const tile = text(page, cardOf('3104').name!)
  await tile.first().waitFor()
  await control('line', { silent: true })
  dismiss('3104')
  await isAskedToGoShopping(page)
  await until(async () => (await tile.count()) === 0, 'the card to leave the tab')
})

test("a partner's open card and goods follow her demotion, promotion and dismissal", async () => {
  const page = await signedIn('1006', { business: true })
  const { code: eventCode } = [...goodsStore(world()).events.values()].find(({ title }) =>
    title.startsWith('水果月卡'),
  )!
  const setRole = (role: 0 | 1) => changeRole(world(), partnerByCode(world(), SHOP, 'U1006'), role)
  const promises = async (yuan: string) => {
    await tapUntil(button(page, '分享').first(), page.getByText(`最多可获得佣金¥${yuan}`))
    await pressEscape(page)
  }
  const invitation = top(page).getByLabel('邀请合伙人')
  const managerBonus = text(page, /^管理佣金/)

  await openView(page, 'WorkCard', { id: cardOf('1006').id })
  await managerBonus.first().waitFor()
  await openView(page, 'MerchantProduct', { eventCode, isMineClerk: true })
  await text(page, '下级销售我可获').waitFor()
  await promises('16.00')
  setRole(SHARED_PARTNER)
  await text(page, '下级销售我可获').waitFor({ state: 'detached' })
  await promises('6.00')
  await back(page)
  await onScreen(page, 'WorkCard')
  await text(page, /^佣金/).first().waitFor()
  assert.deepEqual([await invitation.count(), await managerBonus.count()], [0, 0])
  setRole(BUSINESS_PARTNER)
  await invitation.waitFor()
  await managerBonus.first().waitFor()
  dismiss('1006')
  await toastShown(page, '名片已删除')
  await onScreen(page, 'Main')
})

test('a consumer applies from the square, once', async () => {
  const page = await signedIn('1001')
  await openView(page, 'TeamRecruitSquareExample')
  await button(page, '前往招聘广场').click()
  await top(page).getByPlaceholder('搜索企业名称...').fill('龙坞')
  await page.keyboard.press('Enter')
  await until(async () => (await button(page, '更多').count()) === 1)
  await button(page, '更多').click()
  await button(page, '事业合伙人').click()
  await button(page, '提交申请').click()
  await toastShown(page, '提交名片申请成功！')
  // The button does not lie over the advert any more.
  await button(page, '更多').click()
  await button(page, '事业合伙人').click()
  await page.getByText('您的名片正在申请中，请勿重复申请！').waitFor()
  await control('decideCard', { userId: '1001', merchantCode: 'M1002', accepted: true })

  const owner = await signedIn('2002', { business: true })
  await openView(owner, 'BusinessTeamHome')
  await top(owner).getByText('销售榜单').click()
  await top(owner)
    .getByRole('button', { name: /林晓岚.*订单总量 0/ })
    .waitFor()
})

test('an advert shows its goods, and its poster opens over the share panel', async () => {
  const page = await signedIn('1001')
  await openView(page, 'TeamRecruitSquare')
  await top(page).getByText('杭州龙坞茶业有限公司').click()
  await button(page, '商品').click()
  await top(page)
    .getByText(/^售价 ¥/)
    .first()
    .waitFor()
  await picture(page, 'advert-goods')
  await button(page, '分享').click()
  await picture(page, 'advert-share')
  await button(page, '分享海报').click()
  await top(page).getByTestId('advert-code').waitFor()
  await button(page, '保存到本地').click()
  await toastShown(page, '成功保存至相册')
  await page.goto(new URL(`/share/recruit?id=${adverts(world()).get('M1002')!.id}`, page.url()).href)
  await page.getByText('龙坞茶庄招募事业合伙人').waitFor()
})

test('a business partner invites somebody, who applies in another browser', async () => {
  const page = await signedIn('1006', { business: true })
  const { id: clerkId, name: clerkName, merchantName: companyName } = cardOf('1006')
  const profile = {
    clerkId,
    clerkName,
    companyName,
    companyCode: SHOP,
    userId: '1006',
    userCode: 'U1006',
    role: 1,
  }
  await openView(page, 'CopartnerDetail', profile)
  await top(page).getByText('旗下精英：5人').waitFor()
  await button(page, '邀请与分享').click()
  await button(page, '邀请').click()
  await picture(page, 'team-recruit-panel')
  await page.getByText('邀请共享合伙人').click()
  const address = await page.getByText('/share/clerkApply?batchId=').innerText()

  const guest = await person()
  await guest.goto(new URL(address, page.url()).href)
  await guest.getByText('程一诺 邀请您成为共享合伙人').waitFor()
  await guest.getByLabel('申请人').selectOption('1004')
  await guest.getByText('提交申请').click()
  await guest.getByText('申请已提交').waitFor()
  await control('decideCard', { userId: '1004', merchantCode: SHOP, accepted: true })
  await page.getByRole('button', { name: '发送', exact: true }).click()
  await openView(page, 'CopartnerDetail', profile)
  await top(page).getByText('旗下精英：6人').waitFor()

  await control('delegate', { userId: '1006', merchantCode: SHOP, rights: [] })
  await openView(page, 'TeamSalesmanDetails', { data: { clerk: cardOf('1005') } })
  await button(page, '删除合伙人').click()
  await page.getByRole('button', { name: '确定' }).click()
  await toastShown(page, '删除失败')
  assert.equal(cardOf('1005').status, 1)
})

test('whom a business partner dismisses counts no more on the screens that led there', async () => {
  const page = await signedIn('1006', { business: true })
  await openView(page, 'WorkCard', { id: cardOf('1006').id })
  await text(page, '5人').waitFor()
  await takesTaps(page)
  await tap(page, '我的团队')
  await text(page, '旗下精英：5人').waitFor()
  await button(page, '更多').click()
  await tap(page, '业务团队管理')
  // The screen below has the same name on it.
  await onScreen(page, 'BusinessTeamList')
  await tap(page, '程一诺', '旗下共享合伙人：5人', '陆小满', '删除合伙人')
  await button(page, '确定').click()
  await onScreen(page, 'TeamSalesman')
  await back(page)
  await text(page, '旗下共享合伙人：4人').waitFor()
  await back(page)
  await onScreen(page, 'BusinessTeamList')
  await back(page)
  await text(page, '旗下精英：4人').waitFor()
  await back(page)
  await text(page, '4人').waitFor()
})

test('a first advert is replaced, not doubled, after a look at the square', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'TeamRecruitManage', { merchantInfo: findEnterprise(world(), SHOP) })
  await top(page).getByText('您还未发布招聘广告').click()
  const text = top(page).getByPlaceholder('请填写招聘内容(必填)')
  await text.fill('招募鲜果合伙人')
  const chooser = page.waitForEvent('filechooser')
  await top(page).getByTestId('advert-picture').getByRole('button').click()
  await page.getByText('从手机相册选择').click()
  await (await chooser).setFiles('assets/icon.png')
  await top(page).getByTestId('advert-picture').getByLabel('删除').waitFor()
  await button(page, '确定发布').click()
  await page.getByText('前往查看', { exact: true }).click()
  await onScreen(page, 'TeamRecruitSquare')
  await top(page).getByText('招募鲜果合伙人').waitFor()
  await pressEscape(page)
  await text.fill('佣金更高了')
  await back(page)
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await page.getByText('取消', { exact: true }).click()
  await tapUntil(button(page, '确定发布'), page.getByText('发布成功', { exact: true }))
  await page.getByText('完成', { exact: true }).click()
  await onScreen(page, 'TeamRecruitManage')
  await top(page).getByText('佣金更高了').waitFor()
  assert.equal(adverts(world()).get(SHOP)!.description, '佣金更高了')
  await button(page, '新增发布').click()
  await toastShown(page, '只能发布一条招聘信息！')
})

test("a period chosen during a slow answer keeps the ranking today's", async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'BusinessTeamHome')
  const { path } = teamStatisticsCalls.team_count_get_page_list
  await control('next', { path, delay: 6000 })
  const slow = page.waitForResponse(
    response => response.url().includes(path) && !response.url().includes('23%3A59'),
  )
  await top(page).getByText('销售榜单').click()
  await top(page).getByText('选择日期').last().click()
  await button(page, '确定').click()
  const leader = top(page).getByRole('button', { name: /程一诺.*订单总量 0/ })
  await leader.waitFor()
  await (await slow).finished()
  await button(page, '邀请客户').click()
  await page.getByText('名片商城').waitFor()
  await picture(page, 'team-invite-customer')
  assert.equal(await page.getByText(/订单总量 [1-9]/).count(), 0)
})

test('a revoked business partner becomes a shared one, removed ones leave, and all figures follow', async () => {
  const page = await signedIn('1002', { business: true })
  const numberIn = async (words: Locator) => Number((await words.innerText()).match(/\d+/))
  const partners = () => numberIn(text(page, '事业合伙人').locator('..'))
  const team = () => numberIn(text(page, /团队\d+人/))
  const teamBefore = await team()
  tie(world(), collections(world()), '1002', cardOf('3001').id)
  await tab(page, '通讯录').click()
  const collected = top(page).getByTestId('book-row').filter({ hasText: '阿木' })
  await collected.getByText('事业合伙人').waitFor()
  await tab(page, '我的名片').click()
  await tab(page, '工作台').click()
  await until(partners, 'the number of business partners')
  const partnersBefore = await partners()
  await openView(page, 'BusinessTeamList')
  await top(page).getByText('阿木').click()
  await button(page, '撤销合伙人').click()
  await page.getByRole('button', { name: '确定' }).click()
  await toastShown(page, '撤销成功')
  await onScreen(page, 'TeamSalesmanDetails')
  await pressEscape(page)
  await onScreen(page, 'BusinessTeamList')
  // She stood under him, and stands under the owner now.
  await top(page).getByText('白鹭').click()
  await button(page, '删除合伙人').click()
  await button(page, '确定').click()
  await toastShown(page, '删除成功')
  await onScreen(page, 'BusinessTeamList')

  await openView(page, 'BusinessTeamHome')
  await tab(page, '销售榜单').click()
  const leader = button(page, /陆小满.*NO.1/)
  await leader.click()
  await button(page, '删除合伙人').click()
  await page.getByText('删除后陆小满的客户将全部解除绑定').waitFor()
  await picture(page, 'team-dismissal')
  await button(page, '确定').click()
  await onScreen(page, 'BusinessTeamHome')
  await leader.waitFor({ state: 'detached' })
  await picture(page, 'team-ranking-after-dismissal')

  await backToTabs(page)
  await until(async () => (await partners()) === partnersBefore - 1, 'one business partner less')
  await tab(page, '名片').last().click()
  await until(async () => (await team()) === teamBefore - 2, 'two partners less')
  await tab(page, '通讯录').click()
  await collected.getByText('共享合伙人').waitFor()
})

test('an empty list says so on a low screen too, without being scrolled', async () => {
  const page = await signedIn('13900000022', { business: true })
  await page.setViewportSize({ width: 360, height: 596 })
  await restart(page)
  await openView(page, 'BusinessTeamHome')
  const notice = top(page).getByText('努力加载完成，但列表空空如也')
  await notice.waitFor()
  const [above, below] = [await notice.boundingBox(), await text(page, '发布招聘合伙人广告').boundingBox()]
  assert.ok(above!.y + above!.height < below!.y)
  await picture(page, 'team-low-screen')
})
