import assert from 'node:assert/strict'
import { test } from 'node:test'
import { cardsOf } from '../server/gateway/bankCards'
import { drag } from './finger'
import { openView, picture, signedIn, toastShown, until, world } from './person'

const BUYER = '13800000001'
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='

test('a buyer binds a card on the way to his payment, and can pay with it', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'UserThirdPathPay', { data: {}, type: 'batchProduct', title: '订单', payPrice: 1 })
  await page.getByRole('button', { name: '支付方式 微信支付' }).click()
  await page.getByText('添加银行卡').click()

  await page.getByRole('button', { name: '拍照识别身份证号' }).click()
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '相册', exact: true }).click()
  await (await chooser).setFiles({
    name: 'card.png',
    mimeType: 'image/png',
    buffer: Buffer.from(PIXEL, 'base64'),
  })
  await page.locator('input[value="林晓岚"]').waitFor()
  await page.getByPlaceholder('请输入银行卡卡号').fill('6217 0010-0345 6000001')
  assert.equal(await page.getByPlaceholder('填写卡号后自动识别').inputValue(), '中国建设银行')
  await picture(page, 'bank-card-personal')
  await page.getByPlaceholder('请输入银行预留手机号').fill(BUYER)
  await page.getByText('确认绑定').click()
  await page.getByText('请输入支付密码验证身份').waitFor()
  const pin = page.locator('input[type=password]')
  await pin.and(page.locator(':focus')).waitFor()
  await picture(page, 'bank-card-password')
  await pin.fill('123456')
  await toastShown(page, '银行卡绑定成功')

  await page.getByRole('button', { name: '支付方式 微信支付' }).click()
  await page.getByRole('radio', { name: '中国建设银行(0001)' }).waitFor()
  assert.equal(cardsOf(world(), '1001').at(-1)?.bankCard, '6217001003456000001')
})

test('the account of a company is bound on a page of its own, a swipe away', async () => {
  const page = await signedIn(BUYER)
  await openView(page, 'BankCardNew')
  await page.getByPlaceholder('请输入持卡人姓名').waitFor()
  await drag(page, [300, 600], [110, 600])
  // At once, while the browser might still take the swipe for a scroll that runs on.
  const name = page.getByPlaceholder('请输入公司名称')
  await until(async () => ((await name.boundingBox())?.x ?? 999) < 200, 'the page to slide in')
  const { x, y } = (await name.boundingBox())!
  await page.touchscreen.tap(x + 9, y + 9)
  await name.and(page.locator(':focus')).waitFor()
  await name.fill('西湖龙井有限公司')
  await picture(page, 'bank-card-company')
  await page.getByText('确认绑定').last().click()
  await toastShown(page, '银行卡卡号不能为空')
})
