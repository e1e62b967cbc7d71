import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { goodsStore } from '../server/goods/store'
import { openView, signedIn, tapUntil, top, world } from './person'
import { button, field, text } from './steps'

const OWNER = '1002'
/** Has ¥50 with a shop. */
const MEMBER = '13800000008'

/** Layers fade as slowly as on a busy machine, so that the next field is there before the last one has gone. */
const slowFades = async (page: Page) => {
  const browser = await page.context().newCDPSession(page)
  await browser.send('Animation.enable')
  await browser.send('Animation.setPlaybackRate', { playbackRate: 0.2 })
}

/** A layer that has faded out used to take the focus back. */
const layersGone = (page: Page) => page.locator('[aria-modal="true"]').waitFor({ state: 'detached' })

test('the pay password that follows a question can be typed at once', async () => {
  const page = await signedIn(MEMBER)
  const fruit = [...goodsStore(world()).events.values()].find(one => one.title.startsWith('现切水果拼盘'))!
  await openView(page, 'MerchantProduct', { eventCode: fruit.code })
  await text(page, '立即购买').click()
  await top(page).getByRole('switch').click()
  await text(page, '¥0.00').last().waitFor()
  await text(page, '提交订单').click()
  await slowFades(page)
  await button(page, '确定').click()
  await text(page, '输入支付密码').waitFor()
  await layersGone(page)
  await page.locator('input[type=password]:focus').waitFor()
  await page.keyboard.type('123456')
  await text(page, '返回首页').waitFor()
})

test('a field that is tapped while a sheet closes keeps the focus', async () => {
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'GroupGoodsManagement')
  await tapUntil(button(page, '新建商品'), page.getByText('发布自卖类型'))
  await page.getByRole('dialog').getByText('虚拟商品').click()
  await button(page, /^原价商品/).click()
  await button(page, /^商品属性/).click()
  await slowFades(page)
  await page.getByRole('dialog').getByText('定金商品').click()
  await field(page, '零售价').click()
  await layersGone(page)
  await page.keyboard.type('200')
  assert.equal(await field(page, '零售价').inputValue(), '200')
})
