import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoCards } from '../server/cards/demo'
import { news } from '../server/news/store'
import { ownTypes } from '../server/news/types'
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
  toastShown,
  top,
  until,
  world,
} from './person'
import { BUYER, OWNER, SHOP } from './routes/demoRecords'
import { openAlbum, text } from './steps'

const post = (page: Page, id: string) => top(page).getByTestId(`news-${id}`)
const stored = (id: string) => news(world()).find(one => one.id === id)

const upload = async (page: Page, tile: string, count: number, width: number, height: number) => {
  const base64 = await page.evaluate(
    size => {
      const canvas = Object.assign(document.createElement('canvas'), size)
      const pen = canvas.getContext('2d')!
      for (const [i, colour] of ['#7FB5FF', '#FFD27F', '#8FD6A0'].entries()) {
        pen.fillStyle = colour
        pen.fillRect((i * size.width) / 3, 0, size.width / 3, size.height)
      }
      return canvas.toDataURL('image/png').split(',')[1]
    },
    { width, height },
  )
  // A tile ignores a tap that comes too soon after the last.
  await until(async () => {
    await top(page).getByLabel(tile).click()
    return page
      .getByText('从手机相册选择')
      .waitFor({ timeout: 2500 })
      .then(
        () => true,
        () => false,
      )
  })
  const chooser = await openAlbum(page)
  const buffer = Buffer.from(base64, 'base64')
  await chooser.setFiles(
    Array.from({ length: count }, (_, i) => ({ name: `${i}.png`, mimeType: 'image/png', buffer })),
  )
}

const chooseInMenu = async (page: Page, id: string, option: string) => {
  await post(page, id).getByLabel('更多操作').click()
  await page.getByRole('dialog').getByText(option, { exact: true }).click()
}

test('the verdict of the main store shows in the open list of its branch', async () => {
  const { id } = news(world()).find(one => one.merchantCode === 'M1005' && !one.syncId)!
  await control('newsReview', { id, status: 2 })
  const page = await signedIn('2005', { business: true })
  await openView(page, 'MerchantNewsManager', { code: 'M1005' })
  await post(page, id).getByText('总店审核').waitFor()
  await control('newsReview', { id, status: 1 })
  await post(page, id).getByText('总店审核').waitFor({ state: 'detached' })
  await post(page, id).waitFor()
})

test('an owner publishes pictures and goods; a buyer reads the post, collects it and opens the goods', async () => {
  const owner = await signedIn(OWNER, { business: true })
  await owner.getByRole('tab', { name: '工作台' }).click()
  await text(owner, '企业展示').click()
  await text(owner, '公域流量功能').waitFor()
  await top(owner).getByLabel('发布动态').click()
  await top(owner).getByPlaceholder('说说企业的新鲜事...').fill('新果到了')
  await upload(owner, '添加图片/视频', 4, 900, 700)
  await top(owner).getByLabel('查看图片').nth(3).waitFor()
  await text(owner, '选择商品').click()
  await onScreen(owner, 'NewsGoodsSelect')
  for (const place of [0, 1]) await top(owner).getByRole('checkbox').nth(place).click()
  const titles = await top(owner)
    .getByRole('checkbox', { checked: true })
    .evaluateAll(all => all.map(one => one.getAttribute('aria-label')!))
  await text(owner, '确定').click()
  await text(owner, '2/6').waitFor()
  await picture(owner, 'news-form')
  await text(owner, '发布').click()
  await onScreen(owner, 'MerchantNewsManager')
  const [{ id }] = news(world())
  await post(owner, id).getByText('新果到了').waitFor()

  const buyer = await signedIn(BUYER)
  await openView(buyer, 'MerchantExhibition', { code: SHOP })
  const first = top(buyer)
    .getByTestId(/^news-\d/)
    .first()
  await first.getByText('新果到了').waitFor()
  assert.equal(await first.getByLabel('查看图片').count(), 4)
  assert.equal(await first.getByText('立即购买').count(), 1)
  await picture(buyer, 'news-showcase')
  await first.getByText('新果到了').click()
  await text(buyer, '收藏').click()
  await text(buyer, '已收藏').waitFor()
  await top(buyer).getByLabel('分享').click()
  await buyer.getByText('朋友圈').waitFor()
  await picture(buyer, 'news-share')
  await buyer.getByText('取消', { exact: true }).click()
  await text(buyer, titles[0]).waitFor()
  await text(buyer, titles[1]).click()
  await onScreen(buyer, 'MerchantProduct')
  await text(buyer, titles[1]).first().waitFor()
})

test('a post keeps its type when the types are dragged into another order', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'MerchantNewsManager', { code: SHOP, type: 'T103' })
  await chooseInMenu(page, '601', '编辑')
  await onScreen(page, 'MerchantNewsEdit')
  await top(page).getByLabel('编辑分类').click()
  await onScreen(page, 'MerchantNewsTypeManager')
  await text(page, '门店').click({ trial: true })
  await text(page, '编辑').click()
  await top(page).getByLabel('删除门店').waitFor()
  await takesTaps(page)
  await text(page, '门店').hover()
  await page.mouse.down()
  const target = (await text(page, '产地').boundingBox())!
  await page.mouse.move(target.x + 10, target.y + 8, { steps: 8 })
  await page.mouse.up()
  await text(page, '吃法').click()
  await page.getByPlaceholder('填写分类名称').fill('食谱')
  await page.getByText('确定', { exact: true }).click()
  await text(page, '食谱').waitFor()
  await picture(page, 'news-types')
  await text(page, '完成').click()
  await text(page, '新增').waitFor()
  assert.deepEqual(
    ownTypes(world(), SHOP).map(one => one.typeName),
    ['门店', '产地', '食谱'],
  )
  await top(page).getByLabel('返回').click()
  await text(page, '保存').click()
  await toastShown(page, '保存成功')
  assert.equal(stored('601')!.typeName, '门店')
})

test('a delegate adds a type and posts under it for the entrusted enterprise', async () => {
  const page = await signedIn('1006', { business: true })
  await openView(page, 'MerchantNewsManager', {
    code: SHOP,
    permissionData: { code: SHOP, userId: OWNER, status: 1 },
    type: 'all',
  })
  await top(page).getByLabel('发布动态').click()
  await top(page).getByPlaceholder('说说企业的新鲜事...').fill('开园了')
  await top(page).getByLabel('编辑分类').click()
  await text(page, '新增').click()
  await page.getByPlaceholder('填写分类名称').fill('果园')
  await page.getByText('确定', { exact: true }).click()
  await text(page, '果园').click()
  await text(page, '发布').click()
  await toastShown(page, '发布成功')
  const [{ merchantCode, typeName }] = news(world())
  assert.deepEqual([merchantCode, typeName], [SHOP, '果园'])
})

test("a branch cannot delete its copy; the main store's deletion takes it too", async () => {
  const copy = news(world()).find(one => one.syncId === '710' && one.merchantCode === 'M1005')!
  const branch = await signedIn('2005', { business: true })
  await openView(branch, 'MerchantNewsManager', { code: 'M1005' })
  await chooseInMenu(branch, copy.id, '删除')
  await branch.getByText('分店无法删除总店同步发布的动态').waitFor()
  const main = await signedIn('2004', { business: true })
  await openView(main, 'MerchantNewsDetail', { newsId: '710' })
  await top(main).getByLabel('管理动态').click()
  await main.getByText('删除', { exact: true }).click()
  await main.getByText('确定', { exact: true }).click()
  await toastShown(main, '删除成功')
  await onScreen(main, 'Main')
  assert.deepEqual([stored('710'), stored(copy.id)], [undefined, undefined])
})

test('a post that its owner deletes leaves the list on his card, from which he has opened it', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'WorkCard', { id: demoCards.business })
  await text(page, '动态').last().click()
  await post(page, '501').getByText(stored('501')!.description).click()
  await top(page).getByLabel('管理动态').click()
  await page.getByText('删除', { exact: true }).click()
  await page.getByText('确定', { exact: true }).click()
  await toastShown(page, '删除成功')
  await onScreen(page, 'WorkCard')
  await post(page, '501').waitFor({ state: 'detached' })
})

test('a post that its owner edits shows its new text in the search from which he has opened it', async () => {
  const page = await signedIn(OWNER)
  await top(page).getByRole('button', { name: '搜索', exact: true }).last().click()
  await top(page).getByPlaceholder('请输入搜索关键字...').fill('第一车水蜜桃')
  await page.keyboard.press('Enter')
  await text(page, stored('501')!.description).click()
  await top(page).getByLabel('管理动态').click()
  await page.getByText('编辑', { exact: true }).click()
  await top(page).getByPlaceholder('说说企业的新鲜事...').fill('第一车水蜜桃卖完了')
  await text(page, '保存').click()
  await onScreen(page, 'MerchantNewsDetail')
  await pressEscape(page)
  await text(page, '第一车水蜜桃卖完了').waitFor()
})

test('a refused post tells its owner why, is not shared, and is missing for others', async () => {
  const owner = await signedIn(OWNER, { business: true })
  await openView(owner, 'MerchantNewsDetail', { newsId: '707' })
  await top(owner).getByLabel('分享', { exact: true }).click()
  await toastShown(owner, '此条动态审核不通过，无法分享')
  await text(owner, '审核失败').click()
  await owner.getByText(stored('707')!.reason!).waitFor()
  await picture(owner, 'news-refused')
  const guest = await person()
  await openView(guest, 'MerchantNewsDetail', { newsId: '707' })
  await text(guest, '动态不存在或已删除').waitFor()
  await openView(guest, 'MerchantNewsDetail', { newsId: '701' })
  await until(() =>
    guest.locator('video').evaluate((video: HTMLVideoElement) => video.muted && !video.paused),
  )
  const shared = await (await guest.request.get(new URL('/share/index?newsId=707', guest.url()).href)).text()
  assert.doesNotMatch(shared, /包治百病/)
})

test('the newest tag wins over a slow page; a reader complains', async () => {
  const page = await signedIn(BUYER)
  await control('next', { path: '/remote/merchant/news/page', delay: 5000 })
  const slow = page.waitForResponse(response => /news\/page(?!.*tagCodeBig)/.test(response.url()))
  await openView(page, 'HomeMerchantNewsPage', { type: 'recruit' })
  await top(page).getByLabel('全部分类').click()
  await picture(page, 'news-tags', { atOnce: true })
  await page.getByRole('radio', { name: '数码家电' }).click()
  await post(page, '654').waitFor()
  await slow
  await chooseInMenu(page, '654', '收藏企业')
  await toastShown(page, '收藏成功')
  assert.equal(
    await top(page)
      .getByTestId(/^news-\d/)
      .count(),
    1,
  )
  await chooseInMenu(page, '654', '投诉')
  await text(page, '虚假宣传').click()
  await text(page, '提交').click()
  await onScreen(page, 'HomeMerchantNewsPage')
  const [{ code, complaintType, reason }] = await control('complaints')
  assert.deepEqual([code, complaintType, reason], ['M1010', 'dynamic', '虚假宣传'])
})

test('posts of others do not push away the one that somebody reads when he comes back to it', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'HomeMerchantNewsPage')
  const read = post(page, '654')
  await until(async () => {
    await page.mouse.move(180, 500)
    await page.mouse.wheel(0, 300)
    return read.isVisible()
  })
  await read.scrollIntoViewIfNeeded()
  await top(page).getByPlaceholder('搜索企业动态...').fill('还没搜索')
  const place = await read.boundingBox()
  news(world()).unshift({ ...stored('654')!, id: '9001', createdTime: Date.now() })
  await openView(page, 'Setting')
  await page.evaluate(async () => void (await (globalThis as any).globalData()).personalIntro('你好'))
  const loaded = page.waitForResponse(/merchant\/news\/page/)
  await pressEscape(page)
  await (await loaded).finished()
  await page.waitForTimeout(500)
  assert.deepEqual(await read.boundingBox(), place)
})

test('only a picture twice as wide as high becomes a panorama', async () => {
  const page = await signedIn(OWNER, { business: true })
  let queries = 0
  page.on('request', request => {
    if (request.url().includes('/panorama/info')) queries++
  })
  await openView(page, 'MerchantNewsAdd')
  await upload(page, '添加全景图', 1, 800, 800)
  await toastShown(page, '转换超时，请确保图片是全景图片后再重新上传！')
  assert.equal(queries, 5)
  await upload(page, '添加全景图', 1, 2000, 1000)
  await top(page).getByLabel('更换全景图').waitFor()
  await text(page, '发布').click()
  await toastShown(page, '发布成功')
  await openView(page, 'MerchantNewsDetail', { newsId: news(world())[0].id })
  await top(page).getByLabel('查看全景').click()
  await text(page, '全景3D').waitFor()
  await page.frameLocator('iframe').getByText('拖动查看全景').waitFor()
  await picture(page, 'news-panorama')
})

for (const width of [320, 375, 414]) {
  test(`at a width of ${width} every post fills its row, and its bottom bar is whole`, async () => {
    const page = await person()
    await page.setViewportSize({ width, height: 812 })
    await restart(page)
    await openView(page, 'HomeMerchantNewsPage')
    const unseen = new Set(
      news(world())
        .filter(one => one.status === 1 && !one.syncId)
        .map(({ id }) => `news-${id}`),
    )
    // Where the next row must begin, counted from the top of the list's content.
    let next = 10
    const findNext = async () => {
      const rows = await top(page)
        .getByTestId('news-list')
        .evaluate((list, from) => {
          list.scrollTop = from - 10
          const origin = list.getBoundingClientRect().top - list.scrollTop
          return [
            ...list.querySelectorAll<HTMLElement>('[data-testid^="news-"]:not([data-testid="news-bar"])'),
          ].map(card => {
            const box = card.getBoundingClientRect()
            const bar = card.querySelector('[data-testid="news-bar"]')?.getBoundingClientRect() ?? box
            return {
              id: card.dataset.testid!,
              start: box.top - origin,
              height: box.height,
              overhang: bar.bottom - box.bottom,
            }
          })
        }, next)
      const row = rows.find(({ start }) => Math.abs(start - next) <= 0.5)
      if (!row) return false
      assert.equal(row.overhang, 0, row.id)
      unseen.delete(row.id)
      next += row.height + 10
      return true
    }
    while (unseen.size) await until(findNext, `a post ${next} points below the top, where the last one ends`)
  })
}

test('the gallery shows every kind of entry; a partner opens his details, an enterprise is liked', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'KitGallery')
  await text(page, '企业动态').click()
  await post(page, '711').getByText('36', { exact: true }).click()
  await post(page, '711').getByText('37', { exact: true }).waitFor()
  await picture(page, 'news-kinds')
  await post(page, '715').click()
  await page.getByText(/^浏览次数·[1-9]/).waitFor()
  await picture(page, 'news-partner')
  await pressEscape(page)
  await top(page).getByLabel('选择动态').nth(1).click()
  await top(page).getByRole('radio', { checked: true }).waitFor()
  await top(page).getByRole('radio', { checked: true }).scrollIntoViewIfNeeded()
  await picture(page, 'news-attachment')
})

test('a post that a task envelope leads to offers the envelope', async () => {
  const page = await signedIn(OWNER)
  const messageData = { type: 'redEnvelope', relationCode: 'R1004', groupId: '100001' }
  await openView(page, 'MerchantNewsDetail', { data: { id: '702', messageData } })
  await top(page).getByLabel('开红包').waitFor()
  await text(page, '站在桃园正中间，转一圈。').waitFor()
  await picture(page, 'news-envelope')
  await pressEscape(page)
  await top(page).getByLabel('开红包').waitFor({ state: 'detached' })
  await onScreen(page, 'MerchantNewsDetail')
})
