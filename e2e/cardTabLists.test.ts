import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Locator, Page } from 'playwright-core'
import { dailyPosterCalls } from '../app/pages/mainClerk/calls'
import { findCard, livingCard, livingCards } from '../server/cards/cards'
import { NETWORKER, NETWORKER_CARD, NOODLE_CHAIN } from '../server/cardTab/demo'
import { findEnterprise } from '../server/enterprises/enterprises'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { codeIn, scan, send } from './shareSteps'
import { back, backToTabs, button, field, tab, tap, text } from './steps'

const owner = () => signedIn(NETWORKER, { business: true })
const tiles = (page: Page) => top(page).getByTestId('card-tile').filter({ visible: true })
const tile = (page: Page, words: string) => tiles(page).filter({ hasText: words })

/** The texts of a list's rows from top to bottom: a list reuses its rows, so the document has another order. */
const inOrder = (rows: Locator) =>
  rows.evaluateAll(all =>
    all
      .sort((one, other) => one.getBoundingClientRect().top - other.getBoundingClientRect().top)
      .map(row => row.textContent ?? ''),
  )

const showsAt = (rows: Locator, place: number, words: string) =>
  until(async () => (await inOrder(rows))[place]?.includes(words), `${words} at place ${place}`)

const showsOnly = (page: Page, positions: string[]) =>
  until(async () => {
    const shown = await inOrder(tiles(page))
    return shown.length === positions.length && positions.every((one, place) => shown[place].includes(one))
  }, `the cards of ${positions}`)

test('own cards are sorted, narrowed and searched', async () => {
  const page = await owner()
  await showsAt(tiles(page), 1, '品牌顾问')
  await picture(page, 'my-cards')
  await tap(page, '综合排序')
  await tap(page, '最新排序')
  await showsAt(tiles(page), 1, '游客')

  await tap(page, '筛选')
  await button(page, '事业合伙人').click()
  await button(page, '旗舰智控').click()
  await picture(page, 'my-cards-screening')
  await tap(page, '确定')
  await showsOnly(page, ['创始人', '督导'])
  await tapUntil(text(page, '事业合伙人·旗舰智控'), text(page, '重置'))
  await tap(page, '重置')
  await tap(page, '确定')
  await showsAt(tiles(page), 1, '游客')

  await tap(page, '全部分类')
  await picture(page, 'my-cards-categories')
  await tap(page, findEnterprise(world(), 'M1010').tagName)
  await showsOnly(page, ['创始人', '渠道合伙人'])

  await field(page, '搜索').click()
  await onScreen(page, 'SearchListInClerk')
  await top(page).getByPlaceholder('搜索').fill('云岫')
  const suggestion = top(page).getByTestId('suggestion').filter({ hasText: '云岫丝绸公司' })
  await suggestion.waitFor()
  await picture(page, 'my-cards-suggestions')
  await suggestion.click()
  await showsOnly(page, ['品牌顾问'])
  await tile(page, '品牌顾问').getByText('宋知行').click()
  await onScreen(page, 'WorkCard')
})

test('the icons of a tile open their screens, share the card, and delete a lapsed one', async () => {
  const page = await owner()
  for (const [position, label, route] of [
    ['创始人', '名片二维码', 'MerchantClerkQrcode'],
    ['创始人', '旗下精英', 'IMMerchantClerksManager'],
    ['创始人', '我的团队', 'CopartnerDetail'],
    ['品牌顾问', '数据分析', 'Statistics'],
    ['督导', '数据分析', 'Statistics'],
    ['督导', '公司经营点', 'PointsDetail'],
  ]) {
    await tile(page, position).getByRole('button', { name: label }).click()
    await onScreen(page, route)
    await backToTabs(page)
    await takesTaps(page)
  }
  await tile(page, '创始人').getByLabel('分享名片').click()
  await tile(page, '渠道合伙人').getByLabel('分享名片').click()
  await tile(page, '创始人').getByText('朋友圈').waitFor({ state: 'detached' })
  await picture(page, 'tile-share')
  await pressEscape(page)
  await tile(page, '渠道合伙人').getByText('朋友圈').waitFor({ state: 'detached' })
  await tapUntil(
    tile(page, '渠道合伙人').getByLabel('分享名片'),
    tile(page, '渠道合伙人').getByText('朋友圈'),
  )
  await tile(page, '渠道合伙人').getByText('微信', { exact: true }).click()
  assert.match(JSON.stringify(await send(page)), /宋知行/)

  await tile(page, '审核中').getByLabel('分享名片').click()
  await toastShown(page, '您还未通过审核，无法进入')
  await tile(page, '书友').getByText('删除').click()
  await picture(page, 'tile-lapsed')
  await page.getByRole('button', { name: '确定', exact: true }).click()
  await tile(page, '书友').waitFor({ state: 'detached' })
  assert.ok(!livingCard(world(), '7557'))
})

test("a tile leads into its enterprise's group and live room", async () => {
  const page = await signedIn('1002', { business: true })
  const own = tile(page, findEnterprise(world(), 'M1001').name)
  await own.getByLabel('企业群').click()
  await onScreen(page, 'IMGroupChatPage')
  await backToTabs(page)
  await own.getByLabel('直播间').click()
  await onScreen(page, 'LivePalyRoomView')
})

test('the address book is sorted, narrowed and searched, and an offer is refused', async () => {
  const page = await owner()
  await tab(page, '通讯录').click()
  const rows = top(page).getByTestId('book-row').filter({ visible: true })
  await rows.first().waitFor()
  const [latest] = await inOrder(rows)
  await tap(page, '收藏时间')
  await until(async () => (await inOrder(rows))[0] !== latest, 'the oldest card first')
  await text(page, '收藏时间').click()
  await showsAt(rows, 0, latest)
  await tap(page, '名称排序')
  await showsAt(rows, 0, '阿木')

  const { merchantCode, name } = findCard(world(), '7002')
  const tagName = findEnterprise(world(), merchantCode).tagName
  await text(page, tagName).first().click()
  await until(async () => {
    const shown = await inOrder(rows)
    return shown.length && shown.every(row => row.includes(tagName))
  }, `only cards of ${tagName}`)
  await picture(page, 'address-book-category')

  await tap(page, '交换名片申请')
  await onScreen(page, 'ExchangeClerkRecord')
  await text(page, '拒绝').first().click()
  await text(page, '已拒绝').waitFor()
  await picture(page, 'exchanges')
  await backToTabs(page)

  await field(page, '搜索').click()
  await onScreen(page, 'SearchBusinessCard')
  await top(page).getByPlaceholder('请输入搜索关键字...').fill(name)
  await page.keyboard.press('Enter')
  await until(async () => (await text(page, /团队人数/).count()) === 1, 'the one card')
  await text(page, /团队人数/).click()
  await onScreen(page, 'WorkCard')
  await text(page, '取消收藏').waitFor()
  await takesTaps(page)
  await tap(page, '取消收藏')
  await pressEscape(page)
  await text(page, '没有搜索到相关信息').waitFor()
})

test('the records name visitors, and open a browsed card', async () => {
  const page = await owner()
  await field(page, '浏览记录').click()
  await onScreen(page, 'BrewHository')
  await tap(page, findCard(world(), '7002').name)
  await onScreen(page, 'WorkCard')
  await pressEscape(page)
  await onScreen(page, 'BrewHository')
  await tab(page, '访客').click()
  await text(page, '柠檬不酸').waitFor()
  await picture(page, 'visitors')
})

test('a daily poster bears the card that is shown, and is saved and sent', async () => {
  const page = await owner()
  await tile(page, '创始人').getByText('宋知行').click()
  await onScreen(page, 'WorkCard')
  await text(page, '每日海报').waitFor()
  await openView(page, 'WorkCard', { id: '7020' })
  await text(page, '取消收藏').waitFor()
  await pressEscape(page)
  await text(page, '每日海报').waitFor()
  // A click that has to try again scrolls, and would shift the pages of the grid.
  await takesTaps(page)
  await tap(page, '每日海报')
  await onScreen(page, 'DailyPosterList')
  const { path } = dailyPosterCalls.getDailyDetailImage
  await control('next', { path, status: 500 })
  await tapUntil(text(page, /月\d+日$/).first(), text(page, '海报生成失败'))
  await tap(page, '重新加载')
  await top(page).getByTestId('daily-poster').waitFor()
  await page.getByTestId('loading').waitFor({ state: 'detached' })
  await picture(page, 'daily-poster')
  const { params } = (await control('received')).findLast((one: any) => one.path === path)
  assert.deepEqual([params.workId, params.merchantCode], [NETWORKER_CARD, NOODLE_CHAIN])

  const download = page.waitForEvent('download')
  await tap(page, '下载')
  const link = await codeIn(page, await download)
  await toastShown(page, '成功保存至相册')
  await tap(page, '朋友圈')
  assert.match(JSON.stringify(await send(page)), /timeline/)
  const friend = await page.context().newPage()
  await friend.goto(link!)
  await friend.getByText('宋知行').first().waitFor()
})

test('a partner is found, and whoever reads the invite poster applies', async () => {
  const page = await owner()
  await tile(page, '创始人').getByLabel('旗下精英').click()
  await onScreen(page, 'IMMerchantClerksManager')
  await text(page, '安然').waitFor()
  await top(page).getByPlaceholder('搜索合伙人').fill('马骁')
  await tap(page, '搜索')
  await text(page, '安然').waitFor({ state: 'detached' })
  await field(page, '更多操作').click()
  await tap(page, '名片二维码')
  await onScreen(page, 'MerchantClerkQrcode')
  await back(page)
  await onScreen(page, 'IMMerchantClerksManager')

  await tap(page, '邀请合伙人')
  await text(page, '共享合伙人海报').waitFor()
  await picture(page, 'invitation')
  await tap(page, '共享合伙人海报')
  await onScreen(page, 'TeamRecruitNormalPoster')
  await text(page, '拾味面馆').first().waitFor()
  await field(page, '下一张').click()
  await field(page, '上一张').waitFor()
  await tap(page, '分享')
  await picture(page, 'invite-poster')
  const download = page.waitForEvent('download')
  await tap(page, '下载')
  const link = await codeIn(page, await download)
  await tapUntil(text(page, '分享'), text(page, '微信'))
  await tap(page, '微信')
  assert.match(JSON.stringify(await send(page)), /session/)

  const scanning = await signedIn('1004')
  const opened = scanning.context().waitForEvent('page')
  // The phone's album holds a screenshot, on which the code is small.
  await scan(scanning, await page.screenshot())
  const friend = await opened
  assert.equal(friend.url(), link)
  await friend.getByText('共享合伙人').first().waitFor()
  await friend.getByLabel('申请人').selectOption('1004')
  await friend.getByText('提交申请').click()
  const applied = await until(() =>
    livingCards(world()).find(card => card.userId === '1004' && card.merchantCode === NOODLE_CHAIN),
  )
  assert.deepEqual([applied.role, applied.parentUserId], [0, NETWORKER])
})
