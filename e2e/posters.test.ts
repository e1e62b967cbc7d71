import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { Download, Page } from 'playwright-core'
import { control, onScreen, openView, picture, signedIn, toastShown, until } from './person'
import { codeIn } from './shareSteps'
import { button } from './steps'

const BUYER = '13800000001'
const OWNER = '13800000002'

/** The picture that a tap puts into the album. */
const saved = async (page: Page, name: string): Promise<Download> => {
  const download = page.waitForEvent('download')
  await button(page, name).last().click()
  return download
}

test('the code on a saved goods poster opens the goods and credits the sharer', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'MerchantProduct', { eventCode: 'E10006' })
  await page.getByText('加入购物车').last().waitFor()
  await page.getByLabel('分享', { exact: true }).last().click()
  await button(page, '海报').last().click()
  await page.getByText('商品海报').waitFor()
  await page.getByTestId('loading').waitFor({ state: 'detached' })
  await picture(page, 'poster-goods')
  const poster = await saved(page, '保存到本地')
  const link = await codeIn(page, poster)
  await toastShown(page, '成功保存至相册')

  const friend = await page.context().newPage()
  await friend.goto(link!)
  await friend.getByText('智利车厘子 JJJ级').waitFor()
  const records = (await control('received')).filter((one: any) => one.path === '/remote/biz/params/save')
  const { key, code, clerk_code, higherLevelCode } = records.at(-1).params
  assert.deepEqual([key, code, higherLevelCode], ['goodsDetail', 'E10006', 'U1001'])
  assert.ok(clerk_code)

  await page.bringToFront()
  await openView(page, 'Scan')
  await onScreen(page, 'Scan')
  const chooser = page.waitForEvent('filechooser')
  await button(page, '相册').last().click()
  await (await chooser).setFiles({
    name: 'poster.png',
    mimeType: 'image/png',
    buffer: await readFile(await poster.path()),
  })
  await onScreen(page, 'MerchantProduct')
})

test('whoever has shared goods before can make a poster of them too, and then order', async () => {
  const page = await signedIn(BUYER)
  for (const isRepeated of [false, true]) {
    await openView(page, 'MerchantProduct', { eventCode: 'E10006' })
    await page.getByText('加入购物车').last().waitFor()
    await page.getByLabel('分享', { exact: true }).last().click()
    const attended = page.waitForResponse(/rebateEvent\/attend/)
    await button(page, '海报').last().click()
    await attended
    await button(page, '朋友圈').last().click()
    await page.getByTestId('wechat').getByRole('button', { name: '取消' }).click()
    await page.getByLabel('返回').last().click()
    await page.getByText('商品海报').waitFor({ state: 'detached' })
    if (isRepeated) return page.getByText('确认订单').waitFor()
    // The next round finds buttons that have not been tapped a moment ago.
    await page.getByLabel('返回').last().click()
    await page.getByText('加入购物车').waitFor({ state: 'detached' })
  }
})

test('the user finds his own code in his profile and saves it as a picture, even if his portrait is gone', async () => {
  const page = await signedIn(BUYER)
  await page.route('**/pictures/portrait/**', route => route.fulfill({ status: 404 }))
  await openView(page, 'MineProfile')
  await page.getByText('我的二维码').click()
  await page.getByText('我的邀请码：U1001').waitFor()
  await picture(page, 'code-own')
  const code = await codeIn(page, await saved(page, '保存至相册'))
  assert.deepEqual(JSON.parse(code!), { type: 'inviteCode', inviteCode: 'U1001' })
  await toastShown(page, '二维码图片成功保存至相册')
  await picture(page, 'code-own-picture')
})

test('an enterprise shares the picture of its code, which opens its shop', async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'EnterpriseQrCode')
  await page.getByTestId('loading').waitFor({ state: 'detached' })
  await picture(page, 'code-enterprise')
  const link = await codeIn(page, await saved(page, '保存至相册'))
  const customer = await page.context().newPage()
  await customer.goto(link!)
  await customer.getByText('青禾鲜果', { exact: true }).waitFor()
  await button(page, '分享').last().click()
  await button(page, '微信').last().click()
  await page.getByTestId('wechat').getByRole('button', { name: '发送' }).click()
  await page.getByTestId('wechat').waitFor({ state: 'detached' })
  const [{ message }] = await control('wechatShares')
  assert.deepEqual([message.type, message.title], ['imageUrl', '二维码'])
})

const making = (page: Page) => page.getByText('海报制作中')

/** The poster editor of an enterprise, with its first poster on the way. */
const editor = async () => {
  const page = await signedIn(OWNER)
  await openView(page, 'PosterEditor', { merchantCode: 'M1001', templateType: 'merchantEvent' })
  return page
}

test('after a poster that could not be made another template can be chosen', async () => {
  await control('next', { path: '/remote/poster/data', status: 400, message: '海报服务繁忙' })
  const page = await editor()
  await page.getByText('海报服务繁忙').waitFor()
  await picture(page, 'poster-failed')
  await button(page, '保存到本地').last().click()
  await toastShown(page, '海报还未生成，请稍后再试！')

  const warm = page.getByRole('radio', { name: '暖阳' })
  await warm.click()
  await making(page).waitFor()
  await page.getByRole('radio', { name: '青山' }).click()
  await toastShown(page, '海报尚未生成，请稍候！')
  await making(page).waitFor({ state: 'detached' })
  assert.equal(await warm.getAttribute('aria-checked'), 'true')
  await picture(page, 'poster-editor')
  assert.match((await codeIn(page, await saved(page, '保存到本地')))!, /\/share\/index\?batchId=/)
})

test('a ninth poster goods is refused until one of the eight is given back', async () => {
  const page = await editor()
  await making(page).waitFor({ state: 'detached' })
  await page.getByRole('tab', { name: '内容' }).click()
  await page.getByText('选择海报商品').click()
  const goods = page.getByRole('checkbox')
  const titles = await Promise.all(
    [0, 1, 2, 3, 4, 5, 6, 7, 8].map(place => goods.nth(place).getAttribute('aria-label')),
  )
  const tap = (place: number) => page.getByRole('checkbox', { name: titles[place]! }).click()
  for (const place of [0, 1, 2, 3, 4, 5, 6, 7, 8]) await tap(place)
  await page.getByText('您最多只能选择8个商品！').waitFor()
  await picture(page, 'poster-choose')
  await tap(0)
  await tap(8)
  await page.getByText('确定(8/8)').click()
  await making(page).waitFor()
  await making(page).waitFor({ state: 'detached' })
  await picture(page, 'poster-eight')
  await page.getByText('已选8件').waitFor()

  // All templates show the same goods.
  await page.getByRole('tab', { name: '类型' }).click()
  await page.getByText('全部海报').click()
  await onScreen(page, 'GoodsSetPoster')
  const orders = async () =>
    (await control('received')).filter((one: { path: string }) => one.path === '/remote/poster/data')
  await until(async () => (await orders()).length >= 11, 'a poster of each template')
  const codes = (await orders()).slice(-10).map((one: any) => one.params.eventCodes)
  assert.equal(codes[0].split(',').length, 8)
  assert.deepEqual(new Set(codes), new Set([codes[0]]))
})
