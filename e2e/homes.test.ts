import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { merchantHomeCalls } from '../app/core/calls/merchantHome'
import { findEnterprise } from '../server/enterprises/enterprises'
import { DEVELOPER, DEVELOPER_MEMBER, demoProjects } from '../server/estate/demoProjects'
import { favouritesOf } from '../server/favourites/store'
import { findSource } from '../server/goods/store'
import { CHAIN } from '../server/homes/demoChain'
import { deals } from '../server/trade/deals'
import { membershipOf } from '../server/trade/members'
import { enterByPhone } from './login'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  routesOf,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { BUYER, OWNER, SHOP } from './routes/demoRecords'
import { back, button, tab, tap, text } from './steps'

const openHome = (page: Page, code: string) => openView(page, 'GuideRealEstate', { code })

/** Scrolls the top screen until something shows that a long list has not mounted yet. */
const scrollTo = async (page: Page, name: string) => {
  const found = top(page).getByRole('button', { name }).first()
  await page.mouse.move(10, 500)
  await until(async () => {
    if (await found.count()) return true
    await page.mouse.wheel(0, 400)
  }, name)
  return found
}

const depositOrders = () =>
  [...deals(world()).values()].map(({ order }) => order).filter(order => order.onshelfStoreCode === DEVELOPER)

test('only a partner finds the goods of the card shop on the home, and the picker counts them', async () => {
  const counts: number[] = []
  for (const user of [BUYER, '1006']) {
    const page = await signedIn(user)
    await openHome(page, SHOP)
    await top(page).getByLabel('全部分类').waitFor()
    await picture(page, 'home-shop')
    await top(page).getByLabel('全部分类').click()
    const all = top(page).getByText(/全部分类\s*（\d+）/)
    counts.push(Number(/\d+/.exec(await all.innerText())))
    const answered = page.waitForResponse(/fastevent\/storePage/)
    await all.click()
    assert.equal((await (await answered).text()).includes('水果月卡'), user !== BUYER)
    if (user === BUYER) continue
    await top(page).getByLabel('分享', { exact: true }).first().waitFor()
    await onScreen(page, 'GuideRealEstate')
    await takesTaps(page)
    await page.mouse.move(10, 500)
    await (await scrollTo(page, '水果月卡')).scrollIntoViewIfNeeded()
    await picture(page, 'home-shop-goods')
  }
  assert.ok(counts[1] > counts[0])
})

test('a guest signs in to follow a chain, sees its reach from a branch too, and unfollows', async () => {
  const page = await person()
  await control('next', { path: merchantHomeCalls.merchantInfoEvent.path, status: 500 })
  await openHome(page, CHAIN)
  await top(page).getByLabel('重新加载').click()
  await text(page, '12人关注').first().waitFor()
  await text(page, '覆盖全国3个省4个市，遍布6个经营点').first().waitFor()
  await top(page).getByRole('tab', { name: '今日出炉', selected: true }).waitFor()
  await picture(page, 'home-chain')
  await button(page, '关注').first().click()
  await button(page, '手机登录').first().click()
  await enterByPhone(page, '13800000001')
  const before = favouritesOf(world(), BUYER).length
  await button(page, '关注').first().click()
  await text(page, '13人关注').first().waitFor()
  assert.equal(favouritesOf(world(), BUYER).length, before + 1)
  await tapUntil(button(page, '已关注').first(), text(page, '12人关注').first())
  assert.equal(favouritesOf(world(), BUYER).length, before)
  await tab(page, '面包柜').last().click()
  await scrollTo(page, '桂花贝果')
  await openHome(page, 'M1073')
  await text(page, '麦田烘焙天一店').first().waitFor()
  await text(page, '覆盖全国3个省4个市，遍布6个经营点').first().waitFor()
})

test('a visitor signs in for points once a day, and shares the home', async () => {
  const page = await signedIn(BUYER)
  await openHome(page, SHOP)
  await button(page, '签到').first().waitFor()
  await openHome(page, SHOP)
  await button(page, '签到').first().click()
  await toastShown(page, '签到成功，积分 +5')
  await button(page, '关注').first().click()
  await button(page, '已关注').first().waitFor()
  await back(page)
  await text(page, '今日已签到，请明日再来').first().waitFor()
  await button(page, '已关注').first().waitFor()
  await openHome(page, SHOP)
  await text(page, '今日已签到，请明日再来').first().waitFor()
  await back(page)
  await control('clock', { milliseconds: 86_400_000 })
  await openHome(page, SHOP)
  await button(page, '签到').first().waitFor()
  await top(page).getByLabel('分享本页').click()
  await picture(page, 'home-share')
  await button(page, '分享常规主页').first().click()
  await text(page, '海报').first().waitFor()
})

test('a visitor compares projects, walks a panorama and shares a house type at its price', async () => {
  const page = await signedIn(BUYER)
  await openHome(page, DEVELOPER)
  await text(page, '云栖路口公交站').first().waitFor()
  await picture(page, 'home-estate')
  await tab(page, '银行').last().click()
  await text(page, '云栖农商银行').first().waitFor()
  await button(page, '栖湖云邸 建面128㎡ 四房').first().click()
  await text(page, '首付').first().waitFor()
  await text(page, '湖畔实验小学').first().waitFor()
  await top(page).getByRole('tab', { name: '学校', selected: true }).waitFor()
  await button(page, '查看项目').first().scrollIntoViewIfNeeded()
  await picture(page, 'home-estate-project')
  await tab(page, '动态').last().click()
  await picture(page, 'home-estate-news')
  await tab(page, '房产项目').last().click()
  await button(page, '栖湖云邸 建面98㎡ 三房').first().click()
  await button(page, '查看项目').first().click()
  await tab(page, '视频').last().waitFor()
  await picture(page, 'estate-goods')
  await button(page, '进入全景').first().click()
  await page.frameLocator('iframe[src]').locator('canvas').waitFor()
  await picture(page, 'estate-panorama')
  await back(page)
  await button(page, 'A户型 98㎡').first().click()
  await text(page, '所属楼盘：栖湖云邸').first().waitFor()
  await text(page, '¥2680000起').first().waitFor()
  await picture(page, 'estate-house')
  await top(page).getByLabel('分享本页').click()
  await page.getByText('¥2680000', { exact: true }).waitFor({ state: 'attached' })
  await button(page, '取消').last().click()
  await button(page, 'D户型 134㎡').last().click()
  await text(page, '面议').first().waitFor()
  await top(page).getByLabel('分享本页').click()
  await page.getByText('面议', { exact: true }).nth(1).waitFor({ state: 'attached' })
})

test('a cancelled deposit is paid for the same order, and the seller hears of it', async () => {
  const [project] = demoProjects(world())
  const seller = await signedIn(findEnterprise(world(), DEVELOPER).userId, { business: true })
  // A notice lives for three seconds only, so the seller's page keeps what it sees.
  await seller.evaluate(async () => {
    const { d } = await (globalThis as any).globalData()
    const noticed = {}
    Object.assign(globalThis, { noticed })
    setInterval(() => Object.assign(noticed, d.merchantOrderNotice), 100)
  })
  const page = await signedIn(BUYER)
  await openView(page, 'CustomerOrderManager')
  await openView(page, 'RealEstateGoodDetail', { eventCode: project.code })
  await button(page, '支付定金').first().click()
  await button(page, '立即支付 ¥2000.00').first().click()
  await button(page, '取消').first().click()
  await toastShown(page, '微信支付未完成')
  await tapUntil(button(page, '立即支付 ¥2000.00').first(), page.getByText('模拟微信支付'))
  await page.getByRole('dialog').getByRole('button', { name: '支付', exact: true }).click()
  await onScreen(page, 'EventOrderPaySuccess')
  assert.deepEqual(
    depositOrders().map(({ totalPrice }) => totalPrice),
    [200_000],
  )
  assert.equal(findSource(world(), project.productCode).skus[0].stock, 39)
  await seller.waitForFunction(code => (globalThis as any).noticed[code], depositOrders()[0].code)
  await back(page)
  await onScreen(page, 'RealEstateGoodDetail')
  await back(page)
  await text(page, '定金已付').first().waitFor()
})

test('a project is loaded by the service of its play type', async () => {
  const page = await signedIn(BUYER)
  const project = demoProjects(world()).find(one => one.typeCode === 'inreward')!
  await openView(page, 'RealEstateGoodDetail', { eventCode: project.code, typeCode: 'inreward' })
  await button(page, '立即支付 ¥3000.00').waitFor()

  const bar = button(page, '支付定金')
  await bar.waitFor()
  await button(page, '分享').first().click()
  await bar.waitFor({ state: 'detached' })
})

test('whoever shares a project pays the deposit less the discount that this brings', async () => {
  const [project] = demoProjects(world())
  project.playSkus[0].discountPrice = 10_000
  const page = await signedIn(BUYER)
  await openView(page, 'RealEstateGoodDetail', { eventCode: project.code })
  await button(page, '分享').first().click()
  await tap(page, '微信', '发送')
  await button(page, '立即支付 ¥1900.00').waitFor()
})

test('coupon and balance lower the deposit behind the right pin only', async () => {
  const page = await signedIn(DEVELOPER_MEMBER)
  await openView(page, 'RealEstateGoodDetail', { eventCode: demoProjects(world())[0].code })
  await button(page, '支付定金').first().click()
  await top(page).getByRole('tab', { name: '支付', selected: true }).waitFor()
  await text(page, '-¥200.00').first().waitFor()
  await top(page).getByRole('switch').click()
  await picture(page, 'estate-form')
  await button(page, '立即支付 ¥1300.00').first().click()
  await page.locator('input[type=password]').fill('654321')
  await text(page, '支付密码错误，请重试').first().waitFor()
  assert.equal(membershipOf(world(), DEVELOPER_MEMBER, DEVELOPER)!.balance, 50_000)
  await text(page, '重试').first().click()
  await page.locator('input[type=password]').fill('123456')
  await page.getByRole('dialog').getByText('¥1300.00').waitFor()
})

test('a project without surroundings opens from the feed, the special offers and the recommendations', async () => {
  const { title } = demoProjects(world())[3]
  const page = await signedIn(BUYER)
  const seesDeposit = async () => {
    await onScreen(page, 'RealEstateGoodDetail')
    await button(page, '立即支付 ¥5000.00').first().waitFor()
    await text(page, '1/4').first().waitFor()
  }
  await tab(page, '特价').last().click()
  await (await scrollTo(page, title)).click()
  await seesDeposit()
  await back(page)
  await onScreen(page, (await routesOf(page))[0])
  await tab(page, '首页').last().click()
  await tapUntil(button(page, '今日特价').first(), text(page, '特价商品').first())
  await picture(page, 'special-offers')
  await (await scrollTo(page, title)).click()
  await seesDeposit()
  await openView(page, 'ProductMallPage')
  await top(page).getByTestId('guess-goods').getByText(title).click()
  await seesDeposit()
})

test('goods that turn out to be a house open the estate page, which keeps the referral', async () => {
  const { code: eventCode } = demoProjects(world())[3]
  const page = await signedIn(BUYER)
  const before = await routesOf(page)
  await openView(page, 'MerchantProduct', { eventCode, clerk_code: 'U1002' })
  await onScreen(page, 'RealEstateGoodDetail')
  await button(page, '立即支付 ¥5000.00').first().waitFor()
  assert.deepEqual(await routesOf(page), [...before, 'RealEstateGoodDetail'])
  const params = await page.evaluate(
    async () => (await (globalThis as any).globalData()).d.scenes.at(-1).route.params,
  )
  assert.equal(params.clerk_code, 'U1002')
})

test('a web advert opens its page, and another enterprise goes from a home to a source and its house type', async () => {
  const page = await signedIn(OWNER)
  await tapUntil(button(page, '认识汀岚云集').first(), page.locator('iframe[src$="about.html"]'))
  await openHome(page, DEVELOPER)
  await text(page, '我要代理').first().click()
  await onScreen(page, 'ProductListByRealEstate')
  await text(page, demoProjects(world())[4].title).first().click()
  await text(page, '项目信息').first().scrollIntoViewIfNeeded()
  await picture(page, 'estate-source')
  await button(page, 'A户型 89㎡').first().click()
  await text(page, '所属楼盘：栖湖雅苑').first().waitFor()
})

test('the home of an enterprise that has closed says so', async () => {
  const page = await person()
  findEnterprise(world(), SHOP).status = 0
  await openHome(page, SHOP)
  await text(page, '该企业已注销').waitFor()
  await picture(page, 'home-closed')
  await back(page)
})
