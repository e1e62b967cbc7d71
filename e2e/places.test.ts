import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { control, openView, person, picture, pressEscape, signedIn } from './person'
import { gallery } from './steps'

const inHangzhou = async (): Promise<Page> => {
  const page = await person()
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 30.2741, longitude: 120.1551 })
  return page
}

test('a city is found by its pinyin, and stands among the recent ones next time', async () => {
  const page = await inHangzhou()
  await gallery('地点', page)
  await page.getByText('全局城市').click()
  await page.getByPlaceholder('输入城市名或拼音').fill('chongqing')
  await page.getByRole('button', { name: '重庆 重庆' }).click()
  await page.getByPlaceholder('输入城市名或拼音').waitFor({ state: 'detached' })

  await openView(page, 'CitySelect')
  await page.getByText('定位/最近访问').waitFor()
  await page.getByRole('button', { name: '杭州' }).first().waitFor()
  await page.getByRole('button', { name: '重庆' }).first().waitFor()
  await picture(page, 'city')
})

test('without a position the map starts in the default city', async () => {
  const page = await signedIn('13800000001')
  await openView(page, 'LocationSelect', {})
  await page.getByText('武林广场地铁站').waitFor()
})

test('a place is picked on the map of another city', async () => {
  const page = await inHangzhou()
  await gallery('地点', page)
  await page.getByText('地点', { exact: true }).last().click()
  await page.getByText('武林广场地铁站').waitFor()
  await page.getByLabel('选择城市').click()
  await page.getByPlaceholder('输入城市名或拼音').fill('成都')
  await page.getByRole('button', { name: '成都 四川' }).click()
  await page.getByText('天府三街地铁站').waitFor()
  await page.getByText('美食', { exact: true }).click()
  await page.getByText('天府三街地铁站').waitFor({ state: 'detached' })
  await picture(page, 'place')
  await page.getByText('巷子里串串').click()
  await page.getByText('四川省成都市武侯区解放路414号').waitFor()
})

test('only the frame of the platform’s page speaks to the client', async () => {
  const page = await person()
  await gallery('网页与分享', page)
  await page.getByText('学习文章').click()
  await page.getByLabel('企业主页').waitFor()
  await picture(page, 'article')
  await page.evaluate(() => {
    const frame = document.createElement('iframe')
    const item = { id: 9, title: '假冒', toMerchantIndex: '{}' }
    frame.srcdoc = `<script>parent.postMessage(${JSON.stringify(JSON.stringify(item))}, '*')</script>`
    const heard = new Promise<void>(done => {
      addEventListener('message', ({ data }) => String(data).includes('假冒') && setTimeout(done))
    })
    document.body.append(frame)
    return heard
  })
  await page.getByLabel('企业主页').waitFor()
  await page.getByLabel('分享').click()
  const kept = page.waitForRequest(/biz\/params\/save/)
  await page.getByRole('button', { name: '微信' }).click()
  const record = new URLSearchParams((await kept).postData()!)
  assert.equal(record.get('title'), '水果店的第一个月：先把损耗算清楚')
})

test('web content runs apart from the client, and no script address opens', async () => {
  const page = await person()
  const html =
    '<p id="seen"></p><script>try { parent.document.title = "" } catch { seen.append("隔开") }</script>'
  await openView(page, 'HtmlContent', { content: { title: '说明', html } })
  await page.frameLocator('iframe').getByText('隔开').waitFor()
  await openView(page, 'HtmlContent', { content: { title: '链接', url: 'javascript:alert(1)' } })
  await page.getByText('网页无法打开').waitFor()
})

test('further articles are left one by one', async () => {
  const page = await person()
  await gallery('网页与分享', page)
  await page.getByText('学习文章').click()
  const article = page.frameLocator('iframe')
  await article.getByRole('link', { name: '老客户为什么不再来了' }).click()
  await article.getByRole('heading', { name: '老客户为什么不再来了' }).waitFor()
  await page.getByLabel('返回').last().click()
  await article.getByRole('heading', { name: '水果店的第一个月' }).waitFor()
  await pressEscape(page)
  await page.getByText('分享网址').waitFor()
})

test('a payer without a pay password sets one, mistypes it, tries again, and pays', async () => {
  const page = await signedIn('13800000004')
  await openView(page, 'PayDemo')
  await page.getByText('确认支付').click()
  for (const heading of ['设置新支付密码', '再次输入新密码']) {
    await page.getByText(heading).waitFor()
    await page.keyboard.type('135790')
  }
  await page.getByText('输入支付密码').waitFor()
  assert.equal(await page.getByText('12.50', { exact: true }).count(), 1)
  await picture(page, 'pay-password')
  // On a slow phone the sheet's field gets the focus while it is still below the edge.
  const scrolled = await page.evaluate(() => {
    document.body.scrollTop = 100
    return document.body.scrollTop
  })
  assert.equal(scrolled, 0, 'the page itself has been scrolled')

  const enter = async (pin: string) => {
    await page.locator('input[type=password]:focus').waitFor()
    await page.keyboard.type(pin)
  }
  await enter('135791')
  await page.getByRole('button', { name: '重试' }).click()
  await enter('135790')
  await page.frameLocator('iframe').getByRole('button', { name: '支付', exact: true }).click()
  await page.getByText('支付成功').waitFor()
  await page.getByText('确认支付').waitFor()

  const sent = JSON.stringify(await control('received'))
  assert.ok(!sent.includes('135790') && !sent.includes('135791'), 'a pay password travelled in clear')
})
