import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { directoryCalls } from '../app/core/calls/directory'
import { favouriteCalls } from '../app/core/calls/favourites'
import { merchantCalls } from '../app/core/calls/merchants'
import { enterprises } from '../server/enterprises/enterprises'
import { isListed } from '../server/enterprises/ranks'
import { favouritesOf } from '../server/favourites/store'
import { findGoods, goodsStore } from '../server/goods/store'
import { historyOf } from '../server/history/store'
import { cities } from '../server/places/cities'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  pressEscape,
  restart,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'
import { BUYER, OWNER } from './routes/demoRecords'
import { settle } from './routes/screenChecks'
import { back, button, sees, tab, tap, text } from './steps'
import { hasOpenRequests } from './waiting'

const titleOf = (code: string) => findGoods(world(), code).title

const search = async (page: Page, hint: string, words: string) => {
  await top(page).getByPlaceholder(hint).fill(words)
  await page.keyboard.press('Enter')
}

/** Scrolls a list to its end, and answers the rows that passed, from above. */
const readToEnd = async (page: Page, testID: string, end: string): Promise<string[]> => {
  const rows = new Map<number, string>()
  await top(page).getByTestId(testID).first().waitFor()
  await until(async () => {
    const hasEnded = await text(page, end).first().count()
    const { mounted, atEnd } = await top(page)
      .getByTestId(testID)
      .evaluateAll(all => {
        let list = all[0] as HTMLElement
        while (!/auto|scroll/.test(getComputedStyle(list).overflowY)) list = list.parentElement!
        const mounted = all.map(
          row =>
            [Math.round((row.getBoundingClientRect().top + list.scrollTop) / 112), row.textContent!] as const,
        )
        const atEnd = list.scrollTop + list.clientHeight >= list.scrollHeight - 2
        const last = Math.max(...all.map(row => row.getBoundingClientRect().bottom))
        // It moves on only when the rows of this position are there.
        if (last > innerHeight - 250) list.scrollTop += 400
        return { mounted, atEnd: atEnd && last > innerHeight - 250 }
      })
    for (const [place, words] of mounted) rows.set(place, words)
    return hasEnded && atEnd
  }, end)
  return [...rows].sort(([a], [b]) => a - b).map(([, words]) => words)
}

const mineCount = (page: Page, name: string, count: number) =>
  top(page)
    .getByRole('button')
    .filter({ hasText: new RegExp(`^${name}\\s*${count}$`) })

const discover = async (page: Page) => {
  await button(page, '发现企业').last().click()
  await text(page, 'NO.5').first().waitFor()
}

const NOTHING_FOUND = '努力搜索完成，但列表空空如也'

test('the newest search wins, each heading leads on, and the history outlives a restart', async () => {
  const page = await person()
  await button(page, '搜索').last().click()
  const { merchantFilterList, eventFastPageBefore } = directoryCalls
  let release = () => {}
  const released = new Promise<void>(done => {
    release = done
  })
  const paths = [merchantFilterList, eventFastPageBefore, merchantCalls.bizUserMerchantNewPage].map(
    call => call.path,
  )
  await page.route(
    url => paths.some(path => url.pathname.endsWith(path)) && decodeURIComponent(url.search).includes('跑鞋'),
    async route => {
      await released
      await route.continue()
    },
  )
  await search(page, '请输入搜索关键字...', '跑鞋')
  await sees(page, '加载中')
  assert.equal(await text(page, NOTHING_FOUND).count(), 0)
  await search(page, '请输入搜索关键字...', '龙坞')
  await text(page, '杭州龙坞茶业有限公司').last().waitFor()
  release()
  await until(() => !hasOpenRequests(page), 'the late answers')
  await picture(page, 'search-all')
  assert.equal(
    await top(page)
      .getByText(/跑鞋|步云/)
      .count(),
    0,
  )

  await button(page, '相关企业').last().click()
  await top(page).getByTestId('merchant-row').filter({ hasText: '龙坞' }).waitFor()
  await back(page)
  await button(page, '商品').last().click()
  await onScreen(page, 'SearchProduct')
  await search(page, '请输入搜索关键字...', '耳机')
  await text(page, '声野 One 头戴降噪耳机').last().waitFor()
  await picture(page, 'search-goods')
  await back(page)
  await back(page)
  await tap(page, '取消')
  await onScreen(page, 'Main')

  await restart(page)
  await button(page, '搜索').last().click()
  await text(page, '历史记录').first().waitFor()
  assert.equal(await top(page).getByRole('button', { name: '跑鞋', exact: true }).count(), 2)
})

test('a search says that it found nothing only when that is so', async () => {
  const page = await person()
  await button(page, '搜索').last().click()
  const { merchantFilterList, eventFastPageBefore } = directoryCalls
  for (const { path } of [merchantFilterList, eventFastPageBefore, merchantCalls.bizUserMerchantNewPage])
    await control('next', { path, status: 500 })
  await search(page, '请输入搜索关键字...', '没有这种东西')
  await top(page).getByText('数据加载错误').click()
  await text(page, NOTHING_FOUND).waitFor()

  await page.context().setOffline(true)
  await search(page, '请输入搜索关键字...', '龙坞')
  await sees(page, '数据加载错误')
  assert.equal(await text(page, NOTHING_FOUND).count(), 0)
})

test('the nearby list goes on from the city to the province and the country', async () => {
  // The goods are seeded from where their enterprises are, so they come first.
  goodsStore(world())
  const listed = [...enterprises(world()).values()].filter(isListed)
  for (const [place, one] of listed.entries()) {
    one.hidden = place < 65 ? 0 : 1
    one.provinceId = place < 25 ? '330000' : '440000'
    one.merchantCityId = place < 7 ? '330100' : place < 25 ? '330200' : '440100'
  }
  const page = await signedIn(BUYER)
  await discover(page)
  await button(page, '推荐企业').last().click()
  await onScreen(page, 'RecommendMerchantList')
  const rows = await readToEnd(page, 'merchant-row', '没有更多了~')
  assert.deepEqual([rows.length, new Set(rows).size], [65, 65])

  // After a change on another screen the same enterprises are still under his eyes.
  const shown = await top(page).getByTestId('merchant-row').allTextContents()
  await openView(page, 'KitGallery')
  await page.evaluate(async () => void (await (globalThis as any).globalData()).personalIntro('你好'))
  await pressEscape(page)
  await onScreen(page, 'RecommendMerchantList')
  await settle(page)
  assert.deepEqual(await top(page).getByTestId('merchant-row').allTextContents(), shown)
})

test('the nationwide ranking narrows to the user’s own city', async () => {
  const page = await person()
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 22.5431, longitude: 114.0579 })
  await page.evaluate(async city => (await (globalThis as any).globalData()).save('city', city), cities.广州)
  await discover(page)
  await sees(page, /^[\d.]+k?m$/)
  await tab(page, '本地').click()
  await text(page, '步云').waitFor()
  await tab(page, '全国').click()
  await picture(page, 'discovery')
  await text(page, '综合排名').first().click()
  await button(page, '按企业热度排序 · 全国').last().click()
  await button(page, '浙江').last().click()
  await button(page, '浙江省').last().waitFor()
  await picture(page, 'region-picker')
  await button(page, '杭州').last().click()
  await text(page, '按企业热度排序 · 杭州').first().waitFor()
  const marks = ['rank_top_first', 'rank_top_second', 'rank_top_third'].map(id => page.getByTestId(id))
  for (const [place, mark] of [...marks, page.getByText('04', { exact: true })].entries()) {
    await top(page)
      .getByTestId('merchant-row')
      .filter({ has: mark })
      .getByText(`本地排名${place + 1}`, { exact: true })
      .waitFor()
  }
  await picture(page, 'ranking')
})

test('the directory keeps the chosen industry and the text on every page', async () => {
  const page = await person()
  await discover(page)
  await button(page, '精准分类').last().click()
  await text(page, '请选择行业分类').first().waitFor()
  await picture(page, 'directory-panel')
  await button(page, '食品生鲜').last().click()
  await text(page, '杭州青禾鲜果贸易有限公司').first().waitFor()
  await until(() => !hasOpenRequests(page), 'the first listing')
  await picture(page, 'directory')
  const asked: URLSearchParams[] = []
  page.on(
    'request',
    request => request.url().includes('/latLng/') && asked.push(new URL(request.url()).searchParams),
  )
  await search(page, '搜索企业...', '茶')
  await top(page).getByText('宁波四明云雾茶业有限公司').waitFor()
  await until(() => asked.some(query => query.get('type') === 'county'), 'a page of the whole country')
  assert.deepEqual(
    [...new Set(asked.map(query => `${query.get('tagCode')} ${query.get('filter')}`))],
    ['food 茶'],
  )
  assert.equal(await text(page, '请选择行业分类').first().count(), 0)
  assert.equal(await tab(page, '食品生鲜').last().getAttribute('aria-selected'), 'true')

  await top(page).getByPlaceholder('搜索企业...').fill('')
  await button(page, '食品生鲜').last().click()
  await picture(page, 'directory-column')
  await button(page, '母婴玩具').last().click()
  await tab(page, '玩具').last().click()
  await button(page, '本地').last().click()
  await text(page, '该地区暂无数据，为您推荐').first().waitFor()
  await picture(page, 'directory-widened')
})

test('a batch of favourites is deleted without skipping any, and a refusal brings the rows back', async () => {
  const page = await signedIn(BUYER)
  await tab(page, '我的').last().click()
  await mineCount(page, '我的收藏', 20).click()
  const deleteThree = async () => {
    await top(page).getByLabel('更多操作').first().click()
    await picture(page, 'favourites')
    await button(page, '批量管理').last().click()
    for (const code of ['E10048', 'E8805', 'E10088'])
      await top(page)
        .getByRole('checkbox', { name: titleOf(code) })
        .click()
    await picture(page, 'favourites-batch')
    await button(page, '删除').last().click()
    await button(page, '确定').last().click()
  }
  // The back key, a tap on the open actions, and one on the next row.
  const row = (place: number) => top(page).getByTestId('favorite-row').nth(place)
  for (const close of [
    () => page.keyboard.press('Escape'),
    () => row(0).click({ position: { x: 8, y: 8 } }),
    () => row(1).click({ position: { x: 8, y: 8 } }),
  ]) {
    await top(page).getByLabel('更多操作').first().click()
    await button(page, '批量管理').last().waitFor()
    await close()
    await button(page, '批量管理').last().waitFor({ state: 'detached' })
    await onScreen(page, 'MyFavorite')
  }
  await control('next', {
    path: favouriteCalls.delMyCollect.path,
    resultCode: 'busy',
    message: '暂时不能删除',
  })
  await deleteThree()
  await toastShown(page, '暂时不能删除')
  await text(page, titleOf('E10048')).first().waitFor()
  assert.equal(favouritesOf(world(), BUYER).length, 20)

  await deleteThree()
  await until(() => favouritesOf(world(), BUYER).length === 17, 'the deletion')
  await text(page, '加载中...').first().waitFor({ state: 'detached' })
  const rows = await readToEnd(page, 'favorite-row', '———— 已经到底了 ————')
  assert.deepEqual([rows.length, new Set(rows).size], [17, 17])
  await back(page)
  await mineCount(page, '我的收藏', 17).waitFor()
})

test('a favourite opens by its kind, an expired one asks to be deleted, and they are found and shared', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'MyFavorite')
  await text(page, titleOf('E8805')).first().click()
  await onScreen(page, 'RealEstateGoodDetail')
  await pressEscape(page)
  await text(page, titleOf('E10014')).first().click()
  await text(page, '删除收藏').first().waitFor()
  await button(page, '取消').last().click()

  await top(page).getByLabel('搜索收藏').click()
  await search(page, '搜索', '知木家居')
  // The shop, and the goods that it sells.
  await until(async () => (await top(page).getByTestId('favorite-row').count()) === 3, 'its favourites')
  await top(page).getByLabel('更多操作').first().click()
  await button(page, '分享').last().click()
  await text(page, '海报').first().waitFor()
  await picture(page, 'favourite-share')
  await pressEscape(page)
  await top(page).getByLabel('清空').click()
  await button(page, '知木家居').last().waitFor()
  await picture(page, 'favourite-search')
})

test('whoever looks at a favourite far down finds the list as he left it, without what he has removed', async () => {
  const page = await signedIn(BUYER)
  const asked = async () =>
    (await control('received')).filter(
      ({ path }: { path: string }) => path === favouriteCalls.getMyCollectList.path,
    ).length
  const row = (code: string) =>
    top(page)
      .getByTestId('favorite-row')
      .filter({ hasText: titleOf(code) })
  const look = async () => {
    await row('E10056').getByText(titleOf('E10056')).click()
    await onScreen(page, 'MerchantProduct')
    await button(page, '加入购物车').last().waitFor()
  }
  await openView(page, 'MyFavorite')
  await readToEnd(page, 'favorite-row', '———— 已经到底了 ————')
  await row('E10056').scrollIntoViewIfNeeded()
  const before = [await asked(), (await row('E10076').boundingBox())?.y]
  await look()
  await back(page)
  await onScreen(page, 'MyFavorite')
  assert.deepEqual([await asked(), (await row('E10076').boundingBox())?.y], before)

  await look()
  await text(page, '已收藏').last().click()
  await until(() => favouritesOf(world(), BUYER).length === 19, 'the removal')
  await back(page)
  await row('E10056').waitFor({ state: 'detached' })
  await row('E10076').waitFor()
  await row('E10092').waitFor()

  await tab(page, '商品').click()
  const below = (await tab(page, '商品').boundingBox())!.y
  await until(async () => ((await row('E10048').boundingBox())?.y ?? 0) > below, 'the first of the goods')
})

test('the history holds each goods once, and is cleared for its owner alone', async () => {
  const page = await signedIn('1004')
  for (const eventCode of ['E10001', 'E10004', 'E10001']) {
    await openView(page, 'MerchantProduct', { eventCode })
    await until(() => historyOf(world(), '1004')[0]?.code === eventCode, 'the entry')
    await onScreen(page, 'MerchantProduct')
    await pressEscape(page)
  }
  await tab(page, '我的').last().click()
  await mineCount(page, '浏览记录', 2).click()
  await text(page, titleOf('E10004')).last().waitFor()
  await picture(page, 'history')
  await control('next', { path: '/order/browseRecord/page', resultCode: 'busy', message: '忙' })
  await tab(page, '服饰鞋包').last().click()
  await toastShown(page, '获取列表失败')
  await text(page, titleOf('E10004')).last().waitFor()
  assert.equal(await tab(page, '全部').last().getAttribute('aria-selected'), 'true')
  await button(page, '一键清空').last().click()
  await button(page, '删除').last().click()
  await toastShown(page, '清空完成')
  await text(page, '努力加载完成，但列表空空如也').first().waitFor()
  await back(page)
  await mineCount(page, '浏览记录', 0).waitFor()
  assert.equal(historyOf(world(), BUYER).length, 25)
})

test('a shop that is unfollowed leaves the follows and the favourites', async () => {
  const shop = '成都知木家居有限公司'
  const page = await signedIn(BUYER)
  await openView(page, 'MyFavorite')
  await tab(page, '企业').last().click()
  await text(page, shop).first().waitFor()
  await button(page, '我的关注').last().click()
  await onScreen(page, 'MyFocusStoreList')
  await picture(page, 'follows')
  await text(page, shop).first().click()
  await top(page).getByText('已关注').first().click()
  await until(() => favouritesOf(world(), BUYER).length === 19, 'the unfollowing')
  for (const screen of ['MyFocusStoreList', 'MyFavorite']) {
    await back(page)
    await onScreen(page, screen)
    await text(page, '成都蜀小锅餐饮有限公司').first().waitFor()
    await text(page, shop).first().waitFor({ state: 'detached' })
  }
})

test('benchmarks by region lead to the offer, and a category lists its enterprises', async () => {
  const page = await person()
  await openView(page, 'RecommendMerchant')
  await page.evaluate(() => {
    const error = { code: GeolocationPositionError.POSITION_UNAVAILABLE } as GeolocationPositionError
    navigator.geolocation.getCurrentPosition = (_, fail) => fail?.(error)
  })
  await Promise.all([page.waitForResponse(/orderBy=time/), tap(page, '最新上架')])
  await button(page, '全国').last().click()
  await button(page, '广东').last().click()
  await button(page, '广东省').last().click()
  await text(page, '深圳前海数码科技有限公司').first().waitFor()
  await picture(page, 'benchmarks')
  await search(page, '搜索标杆商家', '没有这家企业')
  await text(page, '深圳前海数码科技有限公司').first().waitFor({ state: 'detached' })
  await button(page, '成为标杆商家').last().click()
  await picture(page, 'programme')
  await button(page, '去购买').last().click()
  await text(page, '标杆商家展示位 一年').first().waitFor()

  await openView(page, 'MerchantRecommendSearch')
  await tab(page, '公共事务').last().click()
  await text(page, '西溪社区便民服务中心').first().waitFor()
  await picture(page, 'enterprise-search')
  await button(page, '全行业搜索').last().click()
  await button(page, '食品生鲜').last().click()
  await tab(page, '海鲜水产').last().click()
  await text(page, '宁波东海渔仓水产有限公司').first().waitFor()
  await picture(page, 'category')
})

test('a category from the full list is selected in the plaza and in the square', async () => {
  const page = await signedIn(OWNER, { business: true })
  for (const screen of ['GroupCommanderSourcePlaza', 'TeamRecruitSquare'] as const) {
    await openView(page, screen)
    await onScreen(page, screen)
    await top(page).getByLabel('全部分类').click()
    await onScreen(page, 'MerChantBankTagListSelect')
    await top(page).getByRole('button', { name: '数码家电' }).click()
    await onScreen(page, screen)
    await top(page).getByRole('tab', { name: '数码家电', selected: true }).waitFor()
  }
})

test('as a picker the goods search hands over what is sent', async () => {
  const page = await person()
  // As a text: the test runner wraps named functions in a helper that the page lacks.
  await page.evaluate(
    "openView('SearchProduct', { code: 'M1002', onChosen: goods => { globalThis.sent = goods.storeCode } })",
  )
  await top(page).getByRole('radio').nth(1).click()
  await picture(page, 'goods-picker')
  await top(page).getByRole('button', { name: '发送' }).nth(1).click()
  await top(page).getByRole('radio').first().waitFor({ state: 'detached' })
  assert.equal(await page.evaluate(() => (globalThis as any).sent), 'M1002')
})
