import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { minCode_promoter, minCode_sceneJoin } from '../app/core/appConstants'
import { shareCalls } from '../app/core/calls/share'
import { SHARE_PAGES } from '../app/core/config'
import { callService } from './callService'
import { control, onScreen, openView, person, picture, routesOf, signedIn, toastShown, until } from './person'
import { scan, send, wechat } from './shareSteps'
import { holdAnswer, PATIENCE } from './waiting'

const BUYER = '13800000001'

const buyer = async (): Promise<Page> => {
  const page = await signedIn(BUYER)
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  return page
}

/** Opens the share panel of an offer. */
const sharing = async (page: Page, eventCode: string) => {
  await openView(page, 'MerchantProduct', { eventCode })
  await page.getByText('加入购物车').last().waitFor()
  await page.getByLabel('分享', { exact: true }).last().click()
  await page.getByRole('button', { name: '企业群' }).waitFor()
}

const channel = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click()

const requests = async (path: string): Promise<Record<string, string>[]> =>
  (await control('received')).filter((one: any) => one.path === path).map((one: any) => one.params)

const batchOf = async (page: Page, address: string) => {
  const id = new URLSearchParams(address.split('?')[1]).get('batchId')!
  return page.evaluate(
    async batchId =>
      (await (await (globalThis as any).globalData()).getParamsByBatchId({ id: batchId })).data,
    id,
  )
}

test('goods go to a friend as a card that opens them', async () => {
  const page = await buyer()
  await sharing(page, 'E10006')
  await page.getByText('分享成交赚佣8.00元').waitFor()
  await picture(page, 'share-panel')
  await channel(page, '微信')
  await wechat(page).getByText('智利车厘子 JJJ级').waitFor()
  await picture(page, 'share-friend')
  const { scene, message } = await send(page)
  assert.equal(scene, 'session')
  assert.match(message.thumbImage, /^blob:/)
  const record = await batchOf(page, message.path)
  assert.deepEqual([record.key, record.eventCode, record.higherLevelCode], ['goodsDetail', 'E10006', 'U1001'])
  const [statistic] = await requests('/remote/collect/collectShareOperation')
  assert.equal(statistic.batchShare, record.batchShare)
})

test('goods go to Moments, as a copied link, and as a text message', async () => {
  const page = await buyer()
  await sharing(page, 'E10001')
  await channel(page, '朋友圈')
  const post = await send(page)
  assert.deepEqual([post.scene, post.message.type], ['timeline', 'news'])
  assert.equal((await batchOf(page, post.message.webpageUrl)).eventCode, 'E10001')

  await sharing(page, 'E10004')
  await channel(page, '链接')
  await wechat(page).waitFor()
  const copied = await page.evaluate(() => navigator.clipboard.readText())
  assert.equal((await send(page)).message.webpageUrl, copied)

  await sharing(page, 'E10005')
  await channel(page, '短信')
  const text = page.getByText(/^丹东九九草莓 空运到店，查看产品活动详情可点击http\S+$/)
  await picture(page, 'share-text')
  const short = (await text.innerText()).split('可点击')[1]
  const shown = await page.context().newPage()
  await shown.goto(short)
  await shown.getByText('丹东九九草莓 空运到店').waitFor()
  await picture(shown, 'shared-page')
})

test('a second channel tapped while the first is prepared changes nothing', async () => {
  const page = await buyer()
  await sharing(page, 'E10006')
  const answer = await holdAnswer(page, '/remote/biz/params/save')
  await channel(page, '微信')
  await channel(page, '朋友圈')
  answer()
  await wechat(page).waitFor()
  const { scene, message } = await send(page)
  assert.deepEqual([scene, message.type], ['session', 'miniProgram'])
  assert.equal((await requests('/remote/biz/params/save')).length, 1)
  assert.equal((await control('wechatShares')).length, 1)
})

test('without WeChat a link is neither copied nor counted', async () => {
  const page = await buyer()
  await page.evaluate(() => navigator.clipboard.writeText('以前的内容'))
  await sharing(page, 'E10006')
  await control('wechat', { installed: false })
  await channel(page, '链接')
  await toastShown(page, '没有安装微信，请您安装微信后重试！')
  assert.equal(await page.evaluate(() => navigator.clipboard.readText()), '以前的内容')
  for (const path of ['/remote/collect/collectShareOperation', '/order/rebateEvent/attend'])
    assert.deepEqual(await requests(path), [])
})

test('a browser shows the number before it dials', async () => {
  const page = await person()
  await openView(page, 'CustomerServicePage')
  await page.getByRole('button', { name: '拨打客服热线' }).click()
  await page.getByText('拨打电话').waitFor()
  await page.getByText('4008001234', { exact: true }).waitFor()
})

/** The screens that the client was asked for, with their parameters. */
const screensOf = (page: Page): Promise<string[]> =>
  page.evaluate(() =>
    (globalThis as any).requests.map(({ name, options }: any) => `${name} ${JSON.stringify(options ?? {})}`),
  )

/** Shares through a panel of the gallery; answers the link. */
const sharedLink = async (page: Page, panel: string): Promise<string> => {
  await page.getByText(panel, { exact: true }).click()
  await channel(page, '链接')
  return (await send(page)).message.webpageUrl
}

test('links that the client shares open their screens when they are scanned, on our own host only', async () => {
  const page = await buyer()
  await openView(page, 'KitGallery')
  await page.getByText('分享面板', { exact: true }).click()
  const enterprise = await sharedLink(page, '分享企业')
  const card = await sharedLink(page, '分享名片')
  const batchId = (
    await callService(page, shareCalls.getBatchId, {
      user: 'U1002',
      code: 'A77',
      fromId: '1002',
      key: 'becomePromoters',
    })
  ).data

  /** The client serves pages under the other name of this machine. */
  const pages = new URL(enterprise).origin
  const here = (address: string) => address.replace(new URL(SHARE_PAGES).origin, pages)
  const links: [link: string, screen: string][] = [
    [enterprise, 'GuideRealEstate {"code":"M1015","userCode":"U1001"}'],
    [card, 'WorkCard {"id":"7001","scan":true,"isMind":false}'],
    [here(`${minCode_sceneJoin}?user=U1002&id=31`), 'MerchantClerkOccasionJoin {"id":"31"}'],
    [
      here(`${minCode_promoter}?batchId=${batchId}`),
      'MinePromoterApply {"code":"A77","fromId":"1002","scan":true}',
    ],
  ]
  await scan(page, enterprise.replace(pages, 'https://example.com'))
  await toastShown(page, '无法识别的二维码')
  await page.getByTestId('toast').waitFor({ state: 'detached' })
  for (const [link, screen] of links) {
    await scan(page, link)
    await until(async () => (await screensOf(page)).includes(screen))
  }
  const opened = (await screensOf(page)).filter(one => links.some(([, screen]) => screen === one))
  assert.equal(opened.length, links.length)
})

test('the codes of a live room and of the write-off open when they are scanned', async () => {
  const page = await buyer()
  const linkOf = async (scene: string, target: string) => {
    const record = { userId: '1001', merchantCode: 'M1001', width: 500, scene, page: target, appId: 'wx' }
    const { data } = await callService(page, shareCalls.wxmlQrcodeMapWithId, record)
    return Buffer.from(/\/codes\/([\w-]+)/.exec(data)![1], 'base64url').toString()
  }
  const room = await callService(page, shareCalls.getBatchId, { merchantCode: 'M1001', key: 'liveRoom' })
  await scan(page, await linkOf(`batchId=${room.data}`, 'pages/transfer/index'))
  await until(() =>
    page.evaluate(() =>
      (globalThis as any).requests.some(
        (one: any) => one.name === 'LivePalyRoomView' && one.options.code === 'M1001',
      ),
    ),
  )
  await scan(page, await linkOf('M1001', 'expandPackage/pages/waitVerification/waitVerification'))
  await until(async () => (await routesOf(page)).at(-1) === 'CustomerOrderManager')
})

test('a shared link to goods opens them when it is scanned', async () => {
  const page = await buyer()
  await sharing(page, 'E10006')
  await channel(page, '链接')
  const link = (await send(page)).message.webpageUrl
  await openView(page, 'Main')
  await scan(page, link)
  await until(async () => (await routesOf(page)).join() === 'Main,MerchantProduct')
})

test('whoever leaves the scanner while a code is looked up is left alone', async () => {
  const page = await buyer()
  await openView(page, 'KitGallery')
  await page.getByText('分享面板', { exact: true }).click()
  const link = await sharedLink(page, '分享企业')
  const answer = await holdAnswer(page, '/remote/biz/params/get*')
  // Reading the code takes a slow phone its time.
  const asked = page.waitForRequest(/params\/get/, { timeout: 4 * PATIENCE })
  await scan(page, link)
  await asked
  await page.getByLabel('返回').last().click()
  await onScreen(page, 'KitGallery')
  answer()
  await (await asked).response()
  await openView(page, 'CustomerServicePage')
  await page.getByRole('button', { name: '拨打客服热线' }).waitFor()
  assert.ok(!(await screensOf(page)).some(one => one.startsWith('GuideRealEstate')))
})
