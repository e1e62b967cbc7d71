import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { enterpriseOwnedBy } from '../server/enterprises/enterprises'
import { incomeOf } from '../server/promoters/annualFees'
import { batch, build, choosePathway, chooseTemplate, describeGoods, publish } from './goodsSteps'
import { enterByPhone, register } from './login'
import {
  control,
  onScreen,
  person,
  picture,
  routesOf,
  signedIn,
  tapUntil,
  timeLimit,
  top,
  until,
  userOf,
  world,
} from './person'
import { OWNER } from './routes/demoRecords'
import { addPicture, button, choosePhoto, fromMine, payInApp, sees, tap, text } from './steps'

const PHONE = '13612345678'
const NAME = '朝露花房'
const GOODS = '晨采玫瑰'
const NEWS = '今天开张了'
const PROMOTER = { id: '6001', code: '888888' }

const type = (page: Page, placeholder: string, words: string) =>
  top(page).getByPlaceholder(placeholder).first().fill(words)

const checkIn = async (page: Page) => {
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 30.2741, longitude: 120.1551 })
  await button(page, '切换到经营环境').click()
  await until(() => page.evaluate('globalData().then(({ d }) => Boolean(d.lat))'), 'the phone is located')
  await button(page, '立即入驻').last().click()
  await sees(page, '杭州市')
  await tap(page, '企业名称')
  await type(page, '请填写全称（必填）', NAME)
  await tap(page, '保存')
  await onScreen(page, 'MerchantEnter')
  await tap(page, '经营行业')
  await onScreen(page, 'TagListMerChant')
  await tap(page, enterpriseOwnedBy(world(), OWNER)!.tagName)
  await type(page, '请填写联系电话', PHONE)
  await type(page, '请填写负责人姓名', '苏朝露')
  await type(page, '请填写负责人电话', PHONE)
  await tap(page, '邀请码')
  await type(page, '请输入推荐人编号', PROMOTER.code)
  await tap(page, '保存编号')
  await sees(page, '¥2980.00')
  await top(page).getByRole('checkbox', { name: '同意', exact: true }).click()
  await tap(page, '确认入驻')
  await payInApp(page, '2980.00')

  await tap(page, '已准备材料，下一步')
  await tap(page, '企业头像')
  await choosePhoto(page)
  await addPicture(page, 0)
  await addPicture(page, 1)
  await tap(page, '上传')
  await until(async () => (await routesOf(page)).join() === 'Main', 'the flow has closed')
  await control('audit', { merchantCode: enterpriseOwnedBy(world(), (await userOf(page)).id)!.code })
  await until(async () => (await userOf(page)).merchantTypeStatus === 1, 'in force')
}

const makeTemplate = async (page: Page) => {
  await fromMine(page, '运费模板')
  await button(page, '新增模板').click()
  await type(page, '请输入模板名称', '同城')
  await type(page, '请输入详细地址', '文三路1号')
  await button(page, '发货地区').click()
  for (const area of ['浙江', '杭州', '西湖区'])
    await page.getByRole('dialog').getByText(area).first().click()
  await top(page).getByRole('checkbox', { name: '浙江' }).click()
  await button(page, '保存').click()
  await sees(page, '包邮 1 省')
}

const publishGoods = async (page: Page) => {
  await fromMine(page, '商品管理')
  await tapUntil(button(page, '新建商品').first(), page.getByText('发布自卖类型'))
  await page.getByRole('dialog').getByText('实体商品').click()
  await button(page, /^原价商品/).click()
  await describeGoods(page, GOODS)
  await choosePathway(page, '物流商品')
  await chooseTemplate(page, '同城')
  await build(page, { 颜色: ['红', '白'] })
  await batch(page, { 零售价: '39.9', 库存: '5' })
  await top(page).getByTestId('skuCard').filter({ hasText: '白' }).getByLabel('零售价').fill('45.5')
  await tapUntil(button(page, '保存'), top(page).getByTestId('skuSummary').first())
  await publish(page, GOODS)
}

const postNews = async (page: Page) => {
  await fromMine(page, '企业展示')
  await top(page).getByLabel('发布动态').click()
  await type(page, '说说企业的新鲜事...', NEWS)
  await top(page).getByLabel('添加图片/视频').click()
  await choosePhoto(page)
  await top(page).getByLabel('查看图片').waitFor()
  await tap(page, '选择商品')
  await top(page).getByRole('checkbox', { name: GOODS }).click()
  await tap(page, '确定')
  await sees(page, '1/6')
  await tap(page, '发布')
  await onScreen(page, 'MerchantNewsManager')
  await sees(page, NEWS)
}

test('a new user founds an enterprise, a guest finds it and buys, and the promoter has his share', async () => {
  timeLimit(600_000)
  await control('hold', { kind: 'audit' })
  const promoterIncome = () => incomeOf(world(), PROMOTER.id, () => true)
  const incomeBefore = promoterIncome()
  const owner = await person()
  await register(owner, PHONE, 'hello1')
  await checkIn(owner)
  await makeTemplate(owner)
  await publishGoods(owner)
  await postNews(owner)

  const guest = await person()
  await button(guest, '搜索').last().click()
  await top(guest).getByPlaceholder('请输入搜索关键字...').fill('朝露')
  await guest.keyboard.press('Enter')
  await button(guest, NAME).first().click()
  await onScreen(guest, 'GuideRealEstate')
  await picture(guest, 'road-enterprise-home')
  await tap(guest, GOODS)
  await onScreen(guest, 'MerchantProduct')
  await tap(guest, '立即购买')
  await tap(guest, '提交订单')
  await button(guest, '手机登录').click()
  await enterByPhone(guest, '13800000001')
  await sees(guest, '林晓岚')
  await top(guest).getByRole('radio', { name: '白', exact: true }).last().click()
  await text(guest, '¥45.50').last().waitFor()
  await tap(guest, '提交订单')
  await payInApp(guest, '45.50')
  await onScreen(guest, 'EventOrderPaySuccess')
  await fromMine(owner, '订单管理')
  await sees(owner, GOODS)
  await sees(owner, '45.50')

  const promoter = await signedIn(PROMOTER.id)
  await fromMine(promoter, '推广账单')
  assert.equal(
    await top(promoter)
      .getByText(/\(元\)$/)
      .first()
      .innerText(),
    '596.00(元)',
  )
  assert.equal(promoterIncome(), incomeBefore + 59_600)
  await picture(promoter, 'road-enterprise-bill')
})
