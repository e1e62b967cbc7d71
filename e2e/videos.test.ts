import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { isPublic, shortVideos, showVideo } from '../server/shortVideos/store'
import {
  control,
  onScreen,
  openView,
  person,
  picture,
  signedIn,
  takesTaps,
  toastShown,
  top,
  until,
  world,
} from './person'
import { BUYER, OWNER, SHOP } from './routes/demoRecords'
import { button, keepControls, text } from './steps'

const inView = (page: Page) => top(page).getByTestId(/^video-\d+$/)
const videos = () => shortVideos(world())

const heard = (page: Page) =>
  page.evaluate(() => [...document.querySelectorAll('video')].filter(one => !one.paused && !one.muted).length)

/** How the feed's video fits the screen. */
const fitOf = (page: Page) =>
  page
    .getByTestId('video-feed')
    .locator('video')
    .evaluate(one => getComputedStyle(one).objectFit)

/** Begins above the goods card, which would take the touch for itself. */
const dragUp = async (page: Page, distance: number) => {
  await page.mouse.move(150, 500)
  await page.mouse.down()
  await page.mouse.move(150, 500 - distance, { steps: 2 })
}

const swipe = async (page: Page) => {
  const before = await inView(page).getAttribute('data-testid')
  await dragUp(page, 480)
  await page.mouse.up()
  await top(page).getByTestId(before!).waitFor({ state: 'detached' })
}

test('the home’s videos play from the tapped one to the end, each once', async () => {
  const page = await person()
  await text(page, '短视频').first().click()
  const hot = videos()
    .filter(one => isPublic(world(), one))
    .sort((a, b) => b.playVolume - a.playVolume)
  await text(page, hot[2].title).first().click()
  await onScreen(page, 'ShortVideoDetailList')
  await takesTaps(page)
  await until(async () => (await heard(page)) === 1)
  await until(async () => (await fitOf(page)) === 'cover')
  await picture(page, 'video-feed', { atOnce: true })
  for (const video of hot.slice(2)) {
    await top(page).getByTestId(`video-${video.id}`).waitFor()
    assert.equal(await page.locator('video').count(), 1)
    if (video !== hot.at(-1)) await swipe(page)
  }
  await dragUp(page, 100)
  assert.ok((await text(page, '没有更多数据了~~').boundingBox())!.y < 812)
})

test('on a desk the wheel goes on to the next video and back, and from one live room to the next', async () => {
  const page = await signedIn(BUYER, { desk: true })
  const turnWheel = async (by: number) => {
    await takesTaps(page)
    await page.mouse.move(187, 300)
    // The hand on the wheel also moves the mouse.
    await Promise.all([page.mouse.wheel(0, by), page.mouse.move(190, 301, { steps: 30 })])
  }
  await text(page, '短视频').first().click()
  const [first, next] = videos()
    .filter(one => isPublic(world(), one))
    .sort((a, b) => b.playVolume - a.playVolume)
  await text(page, first.title).first().click()
  await onScreen(page, 'ShortVideoDetailList')
  // Fingers that only rest on a trackpad.
  await turnWheel(-2)
  await turnWheel(100)
  await top(page).getByTestId(`video-${next.id}`).waitFor()
  await turnWheel(-100)
  await top(page).getByTestId(`video-${first.id}`).waitFor()
  await page.goBack()

  await text(page, '直播').first().click()
  await text(page, '跑鞋实测 踩水看排水').first().click()
  await onScreen(page, 'LivePalyRoomView')
  await top(page).getByText('进入直播间').waitFor()
  await turnWheel(100)
  await text(page, '跑鞋实测 踩水看排水').waitFor({ state: 'detached' })
})

test('following holds for all videos of an enterprise; its goods silence the feed', async () => {
  const own = videos().filter(one => isPublic(world(), one) && one.merchantCode === SHOP)
  const guest = await person()
  const { origin } = new URL(guest.url())
  const data = own.map(one => showVideo(world(), { ...one, film: origin + one.film }))
  const feed = { data, merchantCode: SHOP }
  await openView(guest, 'ShortVideoDetailList', feed)
  await button(guest, '关注').click()
  await onScreen(guest, 'Login')
  await guest.close()

  const page = await signedIn('2003')
  await openView(page, 'ShortVideoDetailList', feed)
  await button(page, '关注').click()
  await toastShown(page, '收藏成功')
  await swipe(page)
  await button(page, '已关注').waitFor()
  await until(async () => (await heard(page)) === 1)
  await inView(page).getByText(/^¥/).click()
  await onScreen(page, 'MerchantProduct')
  // The goods page may play a film of its own.
  const player = page.getByTestId('video-feed').locator('video')
  await until(() => player.evaluate(one => (one as HTMLVideoElement).paused))
  await page.goBack()
  await top(page).getByTestId('video-paused').waitFor()
  await takesTaps(page)
  assert.equal(await heard(page), 0)
  await page.mouse.click(150, 300)
  await until(async () => (await heard(page)) === 1)

  await button(page, '分享').click()
  await button(page, '取消').last().click()
  await button(page, '企业视频').click()
  await text(page, '查看企业').waitFor()
  await picture(page, 'video-wall')
  await top(page).getByTestId(`tile-${own[6].id}`).click()
  await top(page).getByTestId(`video-${own[6].id}`).waitFor()
  assert.equal(await button(page, '企业视频').count(), 0)
})

/** Even a busy machine films a small picture without gaps, so that every second has a cover of its own. */
const filmSmall = (page: Page) =>
  page.evaluate(() => {
    const devices = navigator.mediaDevices
    const open = devices.getUserMedia.bind(devices)
    devices.getUserMedia = wanted => open({ ...wanted, video: { width: 320, height: 180 } })
  })

test('an owner films, chooses cover and goods, and others see the video after its review', async () => {
  await control('hold', { kind: 'video' })
  const page = await signedIn(OWNER, { business: true })
  await filmSmall(page)
  await openView(page, 'ShortVideoManager')
  await button(page, '商品').click()
  await picture(page, 'video-goods')
  await top(page).getByRole('radio').first().click()
  await button(page, '录制').waitFor()
  await picture(page, 'video-camera', { atOnce: true })
  await button(page, '录制').click()
  await text(page, /^1[0-2]秒$/).waitFor()
  await button(page, '停止').click()
  await toastShown(page, '视频录制不能小于15秒')
  await text(page, /^(1[6-9]|2\d)秒$/).waitFor()
  await button(page, '停止').click()
  await button(page, '下一步').click()
  await top(page).getByPlaceholder('请添加视频标题').fill('刚摘的桃子')
  await text(page, '更换封面').click()
  await button(page, '第7秒').click()
  const frames = await top(page)
    .getByRole('button', { name: /^第\d秒$/ })
    .locator('img')
    .evaluateAll(all => all.map(one => (one as HTMLImageElement).src))
  const bodies = await Promise.all(frames.map(async address => (await fetch(address)).text()))
  assert.equal(new Set(bodies).size, 10)
  await picture(page, 'video-covers', { atOnce: true })
  await button(page, '保存').click()
  await button(page, '发布上平台审核').click()
  await onScreen(page, 'ShortVideoManager')
  await button(page, '录制').waitFor()
  assert.equal(await button(page, '下一步').count(), 0)
  await button(page, '作品').click()
  const [video] = videos()
  const tile = (one: Page) => top(one).getByTestId(`tile-${video.id}`)
  await tile(page).getByText('审核中').waitFor()

  const buyer = await signedIn(BUYER)
  await openView(buyer, 'MerchantShortVideoHome', { merchantCode: SHOP })
  await top(buyer)
    .getByTestId(/^tile-/)
    .first()
    .waitFor()
  assert.equal(await tile(buyer).count(), 0)
  await control('videoReview', { id: video.id, status: 1 })
  await tile(page).getByText('0', { exact: true }).waitFor()
  await button(buyer, '返回').click()
  await onScreen(buyer, 'Main')
  await takesTaps(buyer)
  await openView(buyer, 'MerchantShortVideoHome', { merchantCode: SHOP })
  assert.ok((await tile(buyer).locator('img').getAttribute('src'))!.startsWith(frames[7]))
  await tile(buyer).click()
  await until(async () => (await heard(buyer)) === 1)
  await picture(buyer, 'video-wide')
  assert.equal(await fitOf(buyer), 'contain')
  await inView(buyer).getByText(/^¥/).click()
  await onScreen(buyer, 'MerchantProduct')
})

test('a refused video is mended; a draft keeps goods that did not load; drafts are deleted', async () => {
  const page = await signedIn(OWNER, { business: true })
  const count = videos().length
  const refused = videos().find(one => one.status === -1)!
  await openView(page, 'ShortVideoPage')
  await text(page, '审核不通过').click()
  await picture(page, 'video-managed', { atOnce: true })
  await button(page, '编辑').click()
  await text(page, `不通过原因：${refused.reason}`).waitFor()
  await text(page, '更换商品').waitFor()
  await picture(page, 'video-form')
  await top(page).getByPlaceholder('请添加视频标题').fill('当季鲜果')
  await button(page, '发布上平台审核').click()
  await top(page).getByTestId(`tile-${refused.id}`).getByText('审核中').waitFor()
  assert.equal(videos().length, count)

  const [draft, other] = videos().filter(one => one.isDraft)
  const { eventCode } = draft
  await takesTaps(page)
  await openView(page, 'ShortVideoDraftPage')
  await control('next', { path: '/order/event/info', status: 500 })
  await top(page).getByTestId(`tile-${draft.id}`).click()
  await text(page, '点击添加商品').waitFor()
  await button(page, '草稿箱').click()
  await toastShown(page, '已保存到草稿箱')
  assert.ok(eventCode && draft.eventCode === eventCode)

  await button(page, '选择').click()
  for (const { id } of [draft, other]) await top(page).getByTestId(`tile-${id}`).click()
  await picture(page, 'video-drafts')
  await button(page, '删除(2)').click()
  await button(page, '确定').click()
  await until(
    async () =>
      (await top(page)
        .getByTestId(/^tile-/)
        .count()) === 1,
  )
})

test('the garden filters by tag, and a lesson plays above its relatives', async () => {
  const page = await person()
  const counted = (id: string, count: number) =>
    until(async () => (await top(page).getByTestId(id).count()) === count)
  await keepControls(page)
  await openView(page, 'MineLearningGarden')
  await counted('learning-item', 10)
  await picture(page, 'garden', { atOnce: true })
  await text(page, '筛选标签').click()
  await picture(page, 'garden-tags', { atOnce: true })
  await text(page, '新手必看').click()
  await text(page, '老客户为什么不再来了').waitFor({ state: 'detached' })
  await counted('learning-item', 10)
  await text(page, '点击加载更多').click()
  await text(page, '亲，没有更多了').waitFor()
  await counted('learning-item', 12)
  await text(page, '开店前要想清楚的三件事').click()
  await text(page, '推荐视频教学').waitFor()
  await until(async () => (await heard(page)) === 1)
  await picture(page, 'lesson', { atOnce: true })
  await text(page, '点击加载更多').click()
  await counted('related-lesson', 11)
  assert.equal(new Set(await top(page).getByTestId('related-lesson').allInnerTexts()).size, 11)
  const last = top(page).getByTestId('related-lesson').last()
  await last.scrollIntoViewIfNeeded()
  const place = await last.boundingBox()
  await button(page, '全屏').click()
  await last.waitFor({ state: 'hidden' })
  await button(page, '退出全屏').click()
  await last.waitFor()
  assert.deepEqual(await last.boundingBox(), place)
  await text(page, '选品实操演示').click()
  await text(page, '相关视频教学').waitFor()
  assert.equal(await page.locator('video').count(), 1)
})
