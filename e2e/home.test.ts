import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { goodsStore } from '../server/goods/store'
import { comeBackNextDay } from './nextDay'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  restart,
  signedIn,
  until,
  world,
} from './person'
import { holdAnswer } from './waiting'

const HOME_PAGE = '/order/fastevent/homePage'
const SPECIAL_OFFERS = '/order/fastevent/specialPage'
const LIVE_ROOMS = '/im/merchant/live/list'

const feed = (page: Page, name: string) => page.getByRole('tab', { name, exact: true })
const card = (page: Page, title: string) => page.getByRole('button', { name: title }).first()

const scroll = async (page: Page, distance: number) => {
  await page.mouse.move(180, 600)
  await page.mouse.wheel(0, distance)
}

/** What stands on each goods card, with the card's place in the scrolled content. */
const cardsOf = (page: Page) =>
  page.evaluate(() => {
    const scrolled = Math.max(...[...document.querySelectorAll('div')].map(one => one.scrollTop))
    return [...document.querySelectorAll('[role=button]')]
      .filter(one => one.textContent.includes('¥'))
      .map(one => [one.textContent, one.getBoundingClientRect().top + scrolled] as const)
  })

test('the home: scrolled on, and back at its top by the second tap on its tab', async () => {
  const page = await person()
  await card(page, '山茶花保湿乳 120ml').waitFor()
  await picture(page, 'home')
  await scroll(page, 3000)
  const stuckTabs = feed(page, '商品').nth(1)
  await stuckTabs.waitFor()
  await picture(page, 'home-scrolled')
  await page.getByRole('tab', { name: '首页' }).click()
  await page.getByRole('tab', { name: '首页' }).click()
  await stuckTabs.waitFor({ state: 'detached' })
  await card(page, '山茶花保湿乳 120ml').click()
  await page.getByText('立即购买').waitFor()
})

test('each feed shows its own kind of cards', async () => {
  const page = await person()
  await feed(page, '直播').click()
  await page.getByText('直播中').first().waitFor()
  await picture(page, 'home-live')
  await feed(page, '短视频').click()
  await page
    .getByText(/次播放/)
    .first()
    .waitFor()
  await picture(page, 'home-videos')
  await feed(page, '特价').click()
  await page.getByText('物流商品').first().waitFor()
  await feed(page, '直播').click()
  await page.getByText('直播中').first().click()
  await page.getByText('手机登录', { exact: true }).waitFor()
})

test('the button that asks again for a failed feed can be scrolled clear of the main tabs', async () => {
  const page = await person()
  await control('next', { path: SPECIAL_OFFERS, status: 500 })
  await feed(page, '特价').click()
  const retry = page.getByRole('button', { name: '重新加载' })
  await retry.waitFor()
  await scroll(page, 2000)
  await until(async () => {
    const [button, tab] = [
      await retry.boundingBox(),
      await page.getByRole('tab', { name: '首页' }).boundingBox(),
    ]
    return button && tab && button.y + button.height < tab.y
  })
  await picture(page, 'home-failed')
  await retry.click()
  await page.getByText('物流商品').first().waitFor()
})

const renameGoods = () => {
  for (const goods of goodsStore(world()).events.values()) goods.title = `新${goods.title}`
}

test('whoever comes back after his session has ended sees the present goods, as a guest too', async () => {
  const page = await signedIn('13800000001')
  await restart(page, async () => {
    renameGoods()
    await control('expire', { userId: '1001' })
  })
  await onScreen(page, 'Login')
  await page.getByRole('button', { name: '返回' }).click()
  await card(page, '新山茶花保湿乳 120ml').waitFor()
})

test('on the next day the feeds are up to date, and the user is where he was', async () => {
  const page = await person()
  await feed(page, '特价').click()
  await page.getByText('物流商品').first().waitFor()
  await feed(page, '商品').click()
  await card(page, '山茶花保湿乳 120ml').waitFor()
  await scroll(page, 1500)
  await feed(page, '商品').nth(1).waitFor()
  const place = () =>
    page.evaluate(() => Math.max(...[...document.querySelectorAll('div')].map(one => one.scrollTop)))
  await until(async () => (await place()) === 1500, 'the end of the scrolling')
  renameGoods()
  await comeBackNextDay(page)
  await page.getByText(/^新/).first().waitFor()
  assert.equal(await place(), 1500)
  await feed(page, '特价').last().click()
  await page.getByText(/^新/).first().waitFor()
})

test('another feed begins under the tabs, when these were scrolled to the top', async () => {
  const page = await person()
  await card(page, '山茶花保湿乳 120ml').waitFor()
  const tabsAt = async () => (await feed(page, '商品').first().boundingBox())!.y
  await scroll(page, 1000)
  let before = 0
  await until(async () => {
    const now = await tabsAt()
    const rests = now < 0 && now === before
    before = now
    return rests
  }, 'the end of the scrolling')
  const isUnderSearch = async () => {
    const now = await tabsAt()
    return now > 0 && now < 100
  }
  for (const [name, path, content] of [
    ['特价', SPECIAL_OFFERS, '原价商品'],
    ['直播', LIVE_ROOMS, '直播中'],
  ]) {
    const answer = await holdAnswer(page, `${path}*`)
    await feed(page, name).last().click()
    await page.getByTestId('skeleton').first().waitFor()
    assert.ok(await isUnderSearch(), `the tabs have moved while ${name} loads`)
    answer()
    await page.getByText(content).first().waitFor()
    await until(isUnderSearch, `the tabs under the search field, over ${name}`)
  }
})

test('a page that fails is asked for again, and no goods stand there twice', async () => {
  const page = await person()
  await card(page, '山茶花保湿乳 120ml').waitFor()
  let asked = 0
  await page.route(/homePage.*pageIndex=3/, route => (asked++ ? route.continue() : route.abort()))
  const places = new Map<string, number>()
  const look = async () => {
    for (const [text, top] of await cardsOf(page)) {
      assert.ok(Math.abs((places.get(text) ?? top) - top) < 60, `twice: ${text}`)
      places.set(text, top)
    }
  }
  await until(async () => {
    await look()
    await scroll(page, 500)
    return page.getByText('加载失败，点击重试').isVisible()
  }, 'the page that fails')
  const before = places.size
  await page.getByText('加载失败，点击重试').click()
  await until(async () => {
    await scroll(page, 500)
    await look()
    return places.size > before
  }, 'more goods')
  assert.equal(asked, 2)
})

test('an industry chosen while another one loads is the one that shows', async () => {
  const page = await person()
  await page.getByRole('button', { name: '食品生鲜' }).click()
  await card(page, '全麦吐司 无蔗糖').waitFor()
  await picture(page, 'goods-by-industry')
  await control('next', { path: HOME_PAGE, delay: 1500 })
  const late = page.waitForResponse(response => response.url().includes('digital'))
  await page.getByRole('tab', { name: '数码家电' }).click()
  await page.getByRole('tab', { name: '服饰鞋包' }).click()
  await card(page, '平底芭蕾鞋').waitFor()
  await late
  await page.getByRole('button', { name: '到店商品', exact: true }).click()
  await card(page, '平底芭蕾鞋').waitFor({ state: 'detached' })
})

test('goods are found by typing, by a recent text and by a hot word', async () => {
  const page = await person()
  await page.getByRole('button', { name: '搜索', exact: true }).click()
  await page.getByPlaceholder('请输入搜索关键字...').fill('  龙井 ')
  await page.keyboard.press('Enter')
  await card(page, '狮峰龙井 明前特级 100g').waitFor()
  await picture(page, 'search-result')
  await pressEscape(page)
  await page.getByText('历史记录').waitFor()
  await picture(page, 'search')
  await page.getByRole('button', { name: '耳机' }).click()
  await card(page, '声野 One 头戴降噪耳机').waitFor()
  await pressEscape(page)
  await page.getByRole('button', { name: '龙井' }).first().click()
  await card(page, '狮峰龙井 明前特级 100g').waitFor()
  await pressEscape(page)
  await page.getByRole('button', { name: '清空' }).click()
  assert.equal(await page.getByRole('button', { name: '龙井' }).count(), 1)
})

test('the goods of the recommended enterprise by its categories', async () => {
  const page = await person()
  await openView(page, 'Recommend', { typeCode: 'recommend' })
  await card(page, '赣南脐橙 皮薄多汁 5斤装').waitFor()
  await page.getByRole('tab', { name: '礼盒套餐' }).click()
  await card(page, '中秋鲜果礼盒 六种装').waitFor()
  await picture(page, 'recommended')
  assert.equal(await card(page, '赣南脐橙 皮薄多汁 5斤装').count(), 0)
})
