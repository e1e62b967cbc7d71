import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Route } from 'playwright-core'
import { findEnterprise } from '../server/enterprises/enterprises'
import { DEVICES } from './desk'
import { enterBusiness, signIn } from './login'
import { comeBackNextDay } from './nextDay'
import {
  callAtOnce,
  control,
  onScreen,
  openView,
  PHONE,
  person,
  picture,
  pressEscape,
  push,
  restart,
  routesOf,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'
import { holdAnswer } from './waiting'

test('a new user sees the guide once', async () => {
  const page = await person({ guide: true })
  await page.getByText('好货就在身边').waitFor()
  await picture(page, 'guide')
  for (let turn = 0; turn < 3; turn++) {
    await page.mouse.move(330, 300)
    await page.mouse.down()
    await page.mouse.move(120, 300, { steps: 4 })
    await page.mouse.up()
    const title = page.getByText(['一张名片，连接客户', '边播边卖', '生意随身带'][turn])
    await until(async () => {
      const { x, width } = (await title.boundingBox())!
      return Math.abs(x + width / 2 - PHONE.width / 2) < 2
    }, 'the next page, dragged in by the mouse')
  }
  await page.getByText('跳过').click()
  await page.getByTestId('guide').waitFor({ state: 'detached' })
  await restart(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  assert.equal(await page.getByTestId('guide').count(), 0)
})

for (const { desk, where } of DEVICES)
  test(`a guide that comes late covers no page that is in use ${where}`, async () => {
    const page = await person({ guide: true, desk })
    const comes = await holdAnswer(page, '/*GuidePages*')
    await restart(page)
    await page.getByRole('tab', { name: '消息' }).click()
    comes()
    await until(() => page.evaluate(() => localStorage.getItem('guideEnded')), 'the end of the guide')
    assert.equal(await page.getByTestId('guide').count(), 0)
  })

test('a name that is no route opens nothing and leaves the client usable', async () => {
  const page = await person()
  await openView(page, 'NoSuchScreen')
  await toastShown(page, '页面加载失败，请检查网络后重试')
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
  await pressEscape(page)
  await page.getByRole('tab', { name: '首页' }).waitFor()
  await picture(page, 'tabs')
})

test('a screen whose code cannot be had says so, and opens at the next try', async () => {
  const page = await person()
  await page.route(/KitGallery/, route => route.abort())
  await openView(page, 'KitGallery')
  await toastShown(page, '页面加载失败，请检查网络后重试')
  await page.unroute(/KitGallery/)
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
})

test('a client whose code is gone from the server offers the new release, and loads it by itself at its start', async () => {
  const page = await person()
  const gone = (route: Route) => route.fulfill({ status: 404 })
  // Many servers answer with their page where a file is missing.
  await page.route(/KitGallery/, route => route.fulfill({ contentType: 'text/html', body: '<!-- page -->' }))
  await openView(page, 'KitGallery')
  await page.getByText('发现新版本').waitFor()
  await picture(page, 'new-release')
  await page.unroute(/KitGallery/)
  const loaded = page.waitForEvent('load')
  await page.getByRole('button', { name: '重新加载' }).click()
  await loaded

  // A browser's kept page, of which the server has neither the script nor anything to tell about it.
  await page.route(/AppLayers/, gone, { times: 2 })
  await restart(page, async () => undefined)
  await openView(page, 'KitGallery')
  await page.getByText('按钮', { exact: true }).waitFor()
  assert.equal(await page.evaluate('performance.getEntriesByType("navigation")[0].type'), 'reload')
})

test('while the code of a screen loads, a person reads so, uses the one below, and can go back', async () => {
  const page = await person()
  const comes = await holdAnswer(page, '/*KitGallery*')
  await page.evaluate(() => (globalThis as any).openView('KitGallery'))
  await page.getByText('加载中...').waitFor()
  await picture(page, 'slow-screen', { atOnce: true })
  await page.getByRole('tab', { name: '直播' }).click()
  await page.getByRole('tab', { name: '直播', selected: true }).waitFor()
  await pressEscape(page)
  await page.getByText('加载中...').waitFor({ state: 'detached' })
  comes()
  await openView(page, 'Help')
  assert.deepEqual(await routesOf(page), ['Main', 'Help'])

  await holdAnswer(page, '/*HelpVersion*')
  await page.evaluate(() => (globalThis as any).openView('HelpVersion'))
  await page.getByText('加载中...').waitFor()
  await pressEscape(page)
  await page.getByText('加载中...').waitFor({ state: 'detached' })
  assert.deepEqual(await routesOf(page), ['Main', 'Help'])
})

test('the main tabs are there when the platform does not answer the start-up', async () => {
  await control('next', { path: '/remote/init/data', status: 503, times: 5 })
  const page = await person()
  await page.getByRole('tab', { name: '首页' }).waitFor()
  assert.equal(await page.getByText('网络状态异常').count(), 0)
})

test('the mode button leads into business and back to its first tab', async () => {
  const page = await signedIn('13800000002')
  const cover = page.getByText('正在进入经营环境').waitFor()
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await cover
  await picture(page, 'mode-cover')
  await page.getByText('正在进入经营环境').waitFor({ state: 'detached' })
  // A tab's count follows its name, on a line of its own. The card tab has tabs of its own, above the bar.
  const names = (await page.getByRole('tab').allInnerTexts()).map(text => text.split('\n')[0])
  assert.deepEqual(names.slice(-3), ['名片', '消息', '工作台'])
  assert.match(await page.getByRole('tab', { selected: true }).last().innerText(), /名片$/)
})

test('on a short phone the handle of the modes lies beside the tab 商品, and leaves it its taps', async () => {
  const page = await signedIn('13800000002')
  await page.setViewportSize({ width: 360, height: 570 })
  await restart(page)
  const feed = (name: string, selected?: boolean) => top(page).getByRole('tab', { name, selected })
  await feed('直播').click()
  await feed('直播', true).waitFor()
  // A locator would scroll the tab clear of the handle first.
  const { x, y, height } = (await feed('商品').boundingBox())!
  await page.touchscreen.tap(x + 14, y + height / 2)
  await feed('商品', true).waitFor()
  await picture(page, 'home-short')
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await page.getByRole('tab', { name: '工作台' }).waitFor()
})

test('somebody without an enterprise is led to the check-in', async () => {
  const page = await signedIn('13800000001')
  await page.getByRole('button', { name: '切换到经营环境' }).click()
  await page.getByText('定位权限被禁止').waitFor()
  await page.getByRole('button', { name: '取消', exact: true }).click()
  await onScreen(page, 'MerchantCheckinSelect')
  await top(page).getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('a login on another device signs this one out and says why', async () => {
  const page = await signedIn('13800000001')
  await push('loginElsewhere', { userId: '1001' })
  await page.getByText('您的账号已在其他设备登录').waitFor()
  await page.getByRole('button', { name: '知道了' }).click()
  await page.getByRole('tab', { name: '我的' }).click()
  await page.getByText('手机登录').waitFor()
})

test('a guest who opens the messages is led to the login, and back to the home tab', async () => {
  const page = await person()
  await page.getByRole('tab', { name: '消息' }).click()
  await page.getByText('手机登录').waitFor()
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('a lost session in business opens one login, and nothing closes it again', async () => {
  const page = await signedIn('13800000002')
  await enterBusiness(page)
  await control('expire', { userId: '1002' })
  await callAtOnce(page, 3)
  await page.getByText('手机登录').waitFor()
  // What might close it comes late.
  await page.waitForTimeout(2000)
  assert.deepEqual(await routesOf(page), ['Main', 'Login'])
  await page.getByRole('button', { name: '返回' }).click()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('an owner whose enterprise has expired overnight learns of it when he comes back', async () => {
  const page = await signedIn('13800000002', { business: true })
  await openView(page, 'MineMerchantManage')
  await top(page).getByText('入驻续费').waitFor()
  const expired = 3
  findEnterprise(world(), 'M1001').status = expired
  await comeBackNextDay(page)
  await top(page).getByText('续费', { exact: true }).last().waitFor()
  await picture(page, 'workbench-next-day')
})

test('the shortcut 首页 leads from a screen over 我的 to the home feed itself', async () => {
  const page = await signedIn('13800000001')
  await page.getByRole('tab', { name: '我的' }).click()
  await openView(page, 'KitGallery')
  await page.getByText('功能直达', { exact: true }).click()
  await page.getByText('RENEW', { exact: true }).click()
  await page.getByRole('dialog').getByText('企业搜索').waitFor()
  await picture(page, 'quick-functions')
  await page.getByRole('dialog').getByText('首页').click()
  await page.getByText('特价', { exact: true }).waitFor()
  await page.getByRole('tab', { name: '首页', selected: true }).waitFor()
})

test('a login succeeds at once although the platform has a new key', async () => {
  const page = await person()
  await until(
    () => page.evaluate(async () => (await (globalThis as any).globalData()).d.rsaKey),
    'the start-up',
  )
  await page.evaluate(async () => {
    const { d } = await (globalThis as any).globalData()
    d.rsaKey = { ...d.rsaKey, modulus: 'f'.repeat(512) }
  })
  await signIn(page, '13800000001')
  await picture(page, 'mode-button')
})

test('a newer version is offered at the start', async () => {
  await control('publishVersion', { version: '4.0.10' })
  const page = await person()
  const opened = page.context().waitForEvent('page')
  await page.getByText('前往下载', { exact: true }).click()
  await (await opened).getByText('最新版本 4.0.10').waitFor()
})

test('the entry of the history for the back key comes with the first tap, or browsers would pass over it', async () => {
  const page = await person()
  const entries = () => page.evaluate(() => history.length)
  const before = await entries()
  for (const _tap of [1, 2]) await page.getByRole('tab', { name: '首页' }).click()
  assert.equal(await entries(), before + 1)
})

test('on a desk, where the client shows in a frame, that entry outlives a reload', async () => {
  const page = await person({ desk: true })
  await page.setViewportSize({ width: 1000, height: 900 })
  const entriesAfterTap = async () => {
    await page.reload()
    await page.frameLocator('iframe').getByRole('tab', { name: '首页' }).click()
    return page.evaluate(() => history.length)
  }
  const before = await entriesAfterTap()
  assert.equal(await entriesAfterTap(), before)
})

test('the back key works after a web page has moved on in its frame', async () => {
  const page = await person()
  await openView(page, 'HelpVersion')
  const html = '<form action="/pages/about.html"><button>继续</button></form>'
  await openView(page, 'HtmlContent', { content: { title: '网页', html } })
  const frame = page.frameLocator('iframe')
  await frame.getByText('继续').click()
  await frame.getByText('联系我们').waitFor()
  await top(page).getByRole('button', { name: '返回' }).click()
  await onScreen(page, 'HelpVersion')
  await page.evaluate(() => history.back())
  await onScreen(page, 'Main')
})

test('a picture that failed while offline comes with the network', async () => {
  const page = await person()
  await page.route(/\/(pictures|objects)\//, route => route.abort())
  await restart(page)
  const first = top(page).getByRole('button').locator('img').first()
  const isLoaded = () => first.evaluate((image: HTMLImageElement) => image.complete && image.naturalWidth > 0)
  await until(() => first.evaluate((image: HTMLImageElement) => image.complete), 'a failed picture')
  assert.equal(await isLoaded(), false)
  await page.context().setOffline(true)
  await page.unrouteAll()
  await page.context().setOffline(false)
  await until(isLoaded, 'the picture')
})
