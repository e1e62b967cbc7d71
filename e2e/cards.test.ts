import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { cardHolderCalls } from '../app/core/calls/cardHolder'
import { findCard, livingCards, showCard } from '../server/cards/cards'
import { demoCards, FULL_SHOP } from '../server/cards/demo'
import { collections, tie } from '../server/cards/holder'
import { enterpriseOwnedBy } from '../server/enterprises/enterprises'
import { goodsStore } from '../server/goods/store'
import { enterpriseGroupOf } from '../server/groups/membership'
import { news } from '../server/news/store'
import { people } from '../server/people/people'
import { visits } from '../server/radar/visits'
import { cartOf } from '../server/trade/carts'
import { drag } from './finger'
import { enterByPhone } from './login'
import {
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  push,
  routesOf,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  userOf,
  world,
} from './person'
import { back, choosePhoto, openAlbum, tap, text } from './steps'

test('a scanned card is collected, and its person saved; hidden contacts stay hidden', async () => {
  const page = await signedIn('1001')
  await openView(page, 'WorkCard', { id: '7020', scan: true })
  await toastShown(page, '收藏成功')
  await openView(page, 'WorkCard', { id: '7020' })
  await text(page, '取消收藏').waitFor()
  await takesTaps(page)
  await tap(page, '取消收藏')
  await toastShown(page, '取消收藏成功')
  await pressEscape(page)
  await text(page, '收藏名片').last().waitFor()
  await picture(page, 'card-visitor')
  await tap(page, '联系电话')
  await tap(page, '保存到通讯录')
  await page.getByTestId('contacts').getByText('保存', { exact: true }).click()
  await openView(page, 'WorkCard', { id: '7009' })
  await text(page, '微信：***********').last().waitFor()
  await tap(page, '分享名片')
  await toastShown(page, '该名片企业设置了不可相互查看名片')
})

test('a guest who signs in on a card counts as its visitor', async () => {
  const page = await person()
  tie(world(), collections(world()), '1001', demoCards.video)
  await openView(page, 'MediaCard', { id: demoCards.video })
  await text(page, '收藏').waitFor()
  await openView(page, 'WorkCard', { id: '7020' })
  await tap(page, '收藏名片')
  await onScreen(page, 'Login')
  await tap(page, '手机登录')
  await enterByPhone(page, '13800000001')
  await until(() => visits(world()).at(-1)?.visitorId === '1001')
  assert.equal(visits(world()).at(-1)?.thingId, '7020')
  await pressEscape(page)
  await text(page, '已收藏').waitFor()
})

test("a partner's card names who has recruited him", async () => {
  const page = await signedIn('1001')
  const cards = livingCards(world())
  const card = cards.find(({ parentUserId }) => parentUserId)!
  const recruiter = cards.find(
    ({ userId, merchantCode }) => userId === card.parentUserId && merchantCode === card.merchantCode,
  )!
  await openView(page, 'MerchantCardHolderDetails', { data: showCard(world(), card) })
  await top(page).getByText(recruiter.name, { exact: true }).waitFor()
})

test('a pull does not collect a card again, and its goods credit its owner', async () => {
  const page = await signedIn('1001')
  await openView(page, 'WorkCard', { id: '7020', scan: true })
  await tap(page, '取消收藏')
  await text(page, '收藏名片').last().waitFor()
  const checked = page.waitForResponse(new RegExp(cardHolderCalls.clerk_check_follow.path))
  await drag(page, [180, 260], [180, 560])
  await checked
  await top(page).getByRole('link').first().click()
  await onScreen(page, 'MerchantProduct')
  assert.equal(await page.getByText('取消收藏', { exact: true }).count(), 0)
  await tap(page, '加入购物车')
  await takesTaps(page)
  await tap(page, '加入购物车')
  await toastShown(page, '购物车提交成功！')
  const credits = cartOf(world(), people(world()).get('1001')!).flatMap(line => line.vars ?? [])
  assert.ok(credits.some(({ value }) => value === 'U2020'))
})

const deleteFrom = async (greeting: Page) => {
  await top(greeting).getByLabel('更多').click()
  await tap(greeting, '删除名片')
  await greeting.getByRole('button', { name: '确定', exact: true }).click()
  await toastShown(greeting, '删除成功')
}

test('from a card partners are invited, the card is deleted, and its group is applied for', async () => {
  const page = await signedIn('1002', { business: true })
  findCard(world(), '7032').styleType = 'festival'
  await openView(page, 'WorkCard', { id: '7001' })
  const related = text(page, / · 茶礼合伙人$/)
  await related.click()
  await onScreen(page, 'GreetingCard')
  await deleteFrom(page)
  await onScreen(page, 'WorkCard')
  await related.waitFor({ state: 'detached' })
  await takesTaps(page)
  await top(page).getByLabel('邀请合伙人').click()
  await tap(page, '邀请共享合伙人')
  await page
    .getByTestId('wechat')
    .getByText(/诚邀您的加入/)
    .first()
    .waitFor()

  const { userId, merchantCode } = findCard(world(), '7031')
  const partner = await signedIn(userId)
  await openView(partner, 'GreetingCard', { id: '7031' })
  await deleteFrom(partner)
  await onScreen(partner, 'Main')
  assert.ok(!enterpriseGroupOf(world(), merchantCode)?.affiliations.includes(userId))

  const visitor = await signedIn('2019')
  await openView(visitor, 'WorkCard', { id: '7001' })
  await tap(visitor, '企业群聊')
  await visitor.getByText('您还未入群，申请加入群！').waitFor()
  await visitor.getByRole('button', { name: '确定', exact: true }).click()
  await toastShown(visitor, '申请成功')
})

test('a chosen signature is the title of the shared card', async () => {
  const page = await signedIn('1002', { business: true })
  await openView(page, 'WorkCard', { id: '7001' })
  await tap(page, '名片签名')
  await onScreen(page, 'MerchantClertNoteList')
  await top(page).getByRole('textbox').fill('有事找我')
  await top(page).getByLabel('返回').click()
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await page.getByText('取消', { exact: true }).click()
  await tap(page, '保存签名，并存入模板')
  await top(page).getByRole('radio').filter({ hasText: '有事找我' }).click()
  await tap(page, '确定模板')
  await onScreen(page, 'WorkCard')
  // The menu is scrolled into view first, and loses a tap while it still moves.
  await tapUntil(text(page, '分享名片'), text(page, '微信'))
  await tap(page, '微信')
  await page.getByTestId('wechat').getByText('有事找我').first().waitFor()
  await picture(page, 'card-shared')
  await page.getByTestId('wechat').getByText('发送', { exact: true }).click()

  const again = await signedIn('1002', { business: true })
  await openView(again, 'WorkCard', { id: '7001' })
  await tap(again, '有事找我')
  await top(again).getByRole('radio').filter({ hasText: '有事找我' }).getByText('删除').click()
  await again.getByRole('button', { name: '确定', exact: true }).click()
  await toastShown(again, '删除成功')
  await top(again).getByLabel('返回').click()
  await onScreen(again, 'WorkCard')
  await top(again)
    .getByText(/的名片，请惠存$/)
    .waitFor()
  await top(again).getByLabel('返回').first().click()
  await onScreen(again, 'Main')
})

test('an edited card asks before it is left', async () => {
  const page = await signedIn('2003', { business: true })
  const signature = top(page).getByPlaceholder('请输入个性签名')
  const open = () => openView(page, 'MerchantClertEdit', { data: { id: '7003' } })
  await open()
  await signature.waitFor()
  await top(page).getByLabel('返回').click()
  await onScreen(page, 'Main')

  await open()
  await signature.fill('诚信为本')
  // The first press ends the typing.
  for (const _press of [1, 2]) await pressEscape(page)
  await page.getByRole('dialog').getByText('离开', { exact: true }).click()
  await onScreen(page, 'Main')
})

test('a locked template is previewed, and saved after an upgrade; a greeting reaches visitors', async () => {
  const page = await signedIn('2003', { business: true })
  const data = { id: '7003', merchantType: 'merchant' }
  await openView(page, 'SelectCardTemplate', { data })
  await top(page).getByLabel('鎏金').click()
  await tap(page, '预览')
  await onScreen(page, 'WorkCard')
  await tap(page, '保存')
  await text(page, '选择的名片模板为品牌的专享名片模板，所在企业无法使用').last().waitFor()
  await tap(page, '忽略')
  await picture(page, 'card-preview')
  enterpriseOwnedBy(world(), '2003')!.merchantType = 'channel'
  await push('push', { userId: '2003', type: 'merchantUpgrade' })
  await until(async () => (await userOf(page)).merchantType === 'channel', 'the upgrade')
  await tap(page, '保存')
  await toastShown(page, '名片编辑成功！')
  await openView(page, 'SelectCardTemplate', { data })
  await top(page).getByLabel('商务蓝').click()
  await onScreen(page, 'MerchantClertEdit')
  await back(page)
  await top(page).getByLabel('贺卡1', { exact: true }).click()
  await top(page).getByPlaceholder('请输入祝福语').fill('新春快乐')
  await tap(page, '预览')
  await onScreen(page, 'GreetingCard')
  await tap(page, '保存')
  // No way back leads to the form.
  await until(async () => (await routesOf(page)).slice(-2).join() === 'WorkCard,GreetingCard')
  const visitor = await signedIn('1001')
  await visitor.evaluate(`{
    const { play } = HTMLMediaElement.prototype
    HTMLMediaElement.prototype.play = function () { window.music = this; return play.call(this) }
  }`)
  await openView(visitor, 'GreetingCard', { id: '7003' })
  await tap(visitor, '新春快乐')
  await until(() => visitor.evaluate('window.music?.currentTime > 0 && !music.paused'), 'the music plays')
  await top(visitor).getByLabel('返回').click()
  await until(() => visitor.evaluate('music.paused'), 'the music has ended')
})

test("the disc of a greeting card's music rests with it", async () => {
  const page = await signedIn('1001')
  await openView(page, 'GreetingCard', { id: '7031' })
  const disc = top(page).getByLabel('背景音乐')
  const turns = () =>
    disc.evaluate(async button => {
      const before = button.innerHTML
      await new Promise(done => setTimeout(done, 100))
      return button.innerHTML !== before
    })
  await until(turns, 'the disc turns')
  await disc.click()
  await until(async () => !(await turns()), 'the disc rests')
})

test('on a low screen a greeting card stands clear of its buttons', async () => {
  const page = await signedIn('1001')
  await page.setViewportSize({ width: 360, height: 568 })
  await openView(page, 'GreetingCard', { id: '7031' })
  await top(page).getByLabel('切换').click()
  await text(page, '地址').waitFor()
  await picture(page, 'greeting-low')
})

test('a printed sample becomes a paper card', async () => {
  const page = await signedIn('1002', { business: true })
  const sample = await page.request.get(new URL('/paper-cards/0.png', page.url()).href)
  const file = { name: 'card.png', mimeType: 'image/png', buffer: await sample.body() }
  const fromAlbum = async () => {
    const chooser = await openAlbum(page)
    await chooser.setFiles(file)
  }
  await openView(page, 'TemporaryClerkList')
  await tap(page, '拍名片')
  await fromAlbum()
  await onScreen(page, 'TemporaryEdite')
  assert.equal(await top(page).getByLabel('姓名').inputValue(), '宋雨桐')
  await top(page).getByTestId('portrait').getByRole('button').first().click()
  await fromAlbum()
  await top(page).getByTestId('portrait').locator('img[src*="upload"]').first().waitFor()
  await tap(page, '保存')
  await toastShown(page, '新增临时名片成功！')
  await onScreen(page, 'TemporaryClerkList')
  await top(page).getByRole('link').first().getByText('宋雨桐').waitFor()

  // On this photo is no card.
  await tap(page, '拍名片')
  await choosePhoto(page)
  await toastShown(page, '没有识别到名片内容，请手动填写')
  await onScreen(page, 'TemporaryEdite')
})

test('a recorded voice is saved, and played in another browser', async () => {
  const page = await signedIn('2013', { business: true })
  await openView(page, 'MerchantClertEdit', { data: { id: '7013' } })
  await top(page).getByLabel('按住录音').scrollIntoViewIfNeeded()
  await takesTaps(page)
  await top(page).getByLabel('按住录音').click({ delay: 3500 })
  await text(page, '按住重新录音').last().waitFor()
  await tap(page, '保存')
  await onScreen(page, 'WorkCard')
  await toastShown(page, '名片编辑成功！')
  const { voiceUrl } = findCard(world(), '7013')
  assert.match(voiceUrl, /merchant\/audio/)

  await openView(page, 'MerchantClertEdit', { data: { id: '7013' } })
  await top(page).getByLabel('职位').fill('店长')
  await top(page).getByLabel('按住录音').scrollIntoViewIfNeeded()
  await takesTaps(page)
  await top(page).getByLabel('按住录音').click({ delay: 500 })
  await toastShown(page, '说话时间太短')
  await tap(page, '保存')
  await until(() => findCard(world(), '7013').position === '店长')
  assert.equal(findCard(world(), '7013').voiceUrl, voiceUrl)
  const visitor = await signedIn('1001')
  await openView(visitor, 'WorkCard', { id: '7013' })
  await top(visitor).getByLabel('播放语音').click()
  await top(visitor)
    .getByText(/^[1-4]\W{2}$/)
    .waitFor()
})

test('the goods and the news of a card page to their ends', async () => {
  const page = await signedIn('1001')
  await openView(page, 'WorkCard', { id: '7020' })
  /** Scrolls until so many different rows have passed; no row may ever stand there twice. */
  const scrollThrough = (words: RegExp, count: number) => {
    const seen = new Set<string>()
    return until(async () => {
      const rows = await top(page).getByText(words).allTextContents()
      assert.equal(new Set(rows).size, rows.length)
      for (const row of rows) seen.add(row)
      await page.mouse.wheel(0, 300)
      return seen.size === count
    })
  }
  const goods = [...goodsStore(world()).events.values()].filter(
    one => one.storeCode === FULL_SHOP && one.title.startsWith('南沙') && one.title.endsWith('装'),
  )
  await text(page, '全部商品').last().hover()
  await scrollThrough(/^南沙.*装$/, goods.length)
  await page.mouse.wheel(0, -20_000)
  await tap(page, '动态')
  await scrollThrough(
    /渔港日记 第\d+篇/,
    [...news(world()).values()].filter(one => JSON.stringify(one).includes('渔港日记')).length,
  )
  await picture(page, 'card-news')
})
