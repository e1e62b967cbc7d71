import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { esignCalls } from '../app/core/calls/esign'
import { merchantEditCalls } from '../app/core/calls/merchantEdit'
import { merchantPayCalls } from '../app/core/calls/merchantPay'
import { cards } from '../server/cards/cards'
import { enterpriseOwnedBy } from '../server/enterprises/enterprises'
import { callService } from './callService'
import { captchaOf, signIn } from './login'
import {
  control,
  onScreen,
  openView,
  picture,
  routesOf,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  userOf,
  world,
} from './person'
import { addPicture, back, choosePhoto, inDialog, sees, tap } from './steps'
import { holdAnswer } from './waiting'

const fill = (page: Page, placeholder: string, text: string) =>
  top(page).getByPlaceholder(placeholder).first().fill(text)
const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last()
const agree = (page: Page) => top(page).getByRole('checkbox', { name: '同意', exact: true }).click()
const own = (userId: string) => enterpriseOwnedBy(world(), userId)!

const payInWechat = async (page: Page, amount: string) => {
  await button(page, '支付').waitFor()
  await page.getByText(amount).last().waitFor()
  await button(page, '支付').click()
}

const standInHangzhou = async (page: Page) => {
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: 30.2741, longitude: 120.1551 })
}

const changeIntro = async (page: Page) => {
  await tap(page, '企业介绍')
  await fill(page, '请填写企业介绍', '新的介绍')
  await tap(page, '保存')
  await onScreen(page, 'MerchantInfoAuditEdit')
}

const fillApplication = async (page: Page) => {
  await tap(page, '企业名称')
  await fill(page, '请填写全称（必填）', '晓岚花店')
  await tap(page, '保存')
  await onScreen(page, 'MerchantEnter')
  await tap(page, '经营行业')
  await onScreen(page, 'TagListMerChant')
  await picture(page, 'industries')
  await tap(page, own('1002').tagName)
  await fill(page, '请填写联系电话', '13800000001')
  await fill(page, '请填写负责人姓名', '林晓岚')
  await fill(page, '请填写负责人电话', '13800000001')
}

/** A consumer who has filled in the check-in form. */
const applicant = async () => {
  const page = await signedIn('1001')
  await standInHangzhou(page)
  await button(page, '切换到经营环境').click()
  await until(() => page.evaluate('globalData().then(({ d }) => Boolean(d.lat))'), 'the phone is located')
  await button(page, '立即入驻').click()
  await sees(page, '杭州市')
  await fillApplication(page)
  return page
}

test('a consumer checks in, pays, hands in her materials and has a workbench', async () => {
  await control('hold', { kind: 'audit' })
  const page = await applicant()
  await back(page)
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await inDialog(page, '取消').click()
  await tap(page, '邀请码')
  await fill(page, '请输入推荐人编号', '888888')
  await tap(page, '保存编号')
  await tap(page, '使用充值券')
  await fill(page, '请输入券码', 'TL500')
  await tap(page, '保存')
  await sees(page, '¥2480.00')
  await agree(page)
  await picture(page, 'checkin-fee')
  await tap(page, '确认入驻')
  await payInWechat(page, '2480.00')

  await tap(page, '已准备材料，下一步')
  await tap(page, '企业头像')
  await choosePhoto(page)
  await addPicture(page, 0)
  await addPicture(page, 1)
  await picture(page, 'materials')
  await tap(page, '上传')
  await until(async () => (await routesOf(page)).join() === 'Main', 'the flow has closed')
  await page.getByRole('tab', { name: '工作台', selected: true }).waitFor()
  const papers = () => page.evaluate('globalData().then(({ d }) => d.personalMsgTipsData.dataStatus)')
  await until(async () => (await papers()) !== 0, 'no dot to ask for papers')
  await picture(page, 'new-workbench')
  await control('audit', { merchantCode: own('1001').code })
  await until(async () => (await userOf(page)).merchantTypeStatus === 1, 'in force')
})

test('whoever goes on while his materials are being sent is left where he is', async () => {
  const page = await signedIn('2019', { business: true })
  await openView(page, 'MerchantEnterCertificate')
  await tap(page, '企业头像')
  await choosePhoto(page)
  await addPicture(page, 0)
  const answer = await holdAnswer(page, merchantEditCalls.bizMerchantEditData.path)
  await tap(page, '上传')
  await back(page)
  await openView(page, 'ShippingAddressEdit')
  answer()
  await toastShown(page, '提交成功，请等待审核')
  assert.deepEqual(await routesOf(page), ['Main', 'ShippingAddressEdit'])
})

test('a check-in whose first part was given up in the payment goes on where it stopped', async () => {
  const page = await applicant()
  await agree(page)
  await tap(page, '缴费途径')
  await button(page, '分次缴纳').click()
  await tap(page, '确认入驻')
  await button(page, '确定').click()
  await button(page, '取消').click()
  await until(async () => (await userOf(page)).stepInfo, 'the client knows of the order')
  await button(page, '返回').click()
  await onScreen(page, 'MerchantCheckinSelect')
  await button(page, '返回').click()
  await button(page, '切换到经营环境').click()
  await sees(page, '待支付 ¥2980.00')
  await tap(page, '取消支付')
  await button(page, '确定').click()
  await until(async () => !(await userOf(page)).stepInfo, 'the client knows that the order has gone')
  await button(page, '切换到经营环境').click()
  await onScreen(page, 'MerchantCheckinSelect')
})

test('whoever cancels the transfer of a check-in is not asked for materials', async () => {
  const page = await applicant()
  await agree(page)
  await tap(page, '缴费途径')
  await button(page, '对公转账').click()
  await tap(page, '确认入驻')
  await button(page, '确定').click()
  await sees(page, /逾期订单取消$/)
  await tap(page, '取消支付')
  await button(page, '确定').click()
  await until(async () => (await routesOf(page)).join() === 'Main', 'the flow has closed')
})

test('a refused licence is explained, warned of and replaced', async () => {
  const page = await signedIn('2024', { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  await page.getByRole('dialog').getByText('营业执照照片不清晰').waitFor()
  await button(page, '重新上传').click()
  const refused = top(page).getByText('点击查看拒绝理由')
  await until(async () => (await refused.boundingBox())!.y < 812, 'the form to open at the last of its cards')
  await refused.click()
  await page.getByText('原因：营业执照照片不清晰').waitFor()
  // Whoever scrolls on while the dialog fades out is not taken back.
  const intro = (await page.getByText('企业介绍', { exact: true }).last().elementHandle())!
  const closeAndScroll = (sure: any, row: any) => {
    sure.focus()
    sure.click()
    row.scrollIntoView({ block: 'center' })
  }
  await button(page, '确定').evaluate(closeAndScroll, intro)
  await page.locator('[aria-modal]').waitFor({ state: 'detached' })
  assert.ok((await intro.boundingBox())!.y > 0)
  await changeIntro(page)
  await tap(page, '提交审核')
  await page.getByText('(营业执照备案)审核不通过，你还未对该项进行修改，确认是否提交').waitFor()
  await button(page, '取消').click()
  await addPicture(page, 1)
  await button(page, '提交审核').click()
  await toastShown(page, '提交成功，请等待审核')
  await control('clock', { milliseconds: 20_000 })
  assert.equal(own('2024').status, 1)
})

test('a new introduction leaves the numbers and the address alone', async () => {
  const { phone, addr } = own('2009')
  const page = await signedIn('2009', { business: true })
  await standInHangzhou(page)
  await page.evaluate('globalData().then(({ d }) => Object.assign(d, { lat: 30.2741, lng: 120.1551 }))')
  await openView(page, 'MerchantInfoAuditEdit')
  await changeIntro(page)
  await button(page, '返回').click()
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await button(page, '取消').click()
  await button(page, '提交审核').click()
  await toastShown(page, '提交成功，请等待审核')
  assert.match(JSON.stringify(await control('received')), /"items":"intro"/)
  await control('audit', { merchantCode: 'M1009' })
  assert.deepEqual([own('2009').phone, own('2009').addr, own('2009').intro], [phone, addr, '新的介绍'])
})

test('the remaining steps are paid, and the materials follow', async () => {
  const page = await signedIn('1007')
  await button(page, '切换到经营环境').click()
  await sees(page, '已支付 ¥2940.00')
  await sees(page, '待支付 ¥6860.00')
  await sees(page, /^请在.*前付清，逾期订单取消并退款$/)
  assert.equal(await top(page).getByText('取消支付').count(), 0)
  await tap(page, '继续支付')
  await payInWechat(page, '2940.00')
  await sees(page, '待支付 ¥3920.00')
  await tapUntil(top(page).getByText('继续支付', { exact: true }), button(page, '支付'))
  await button(page, '延迟到账').click()
  await onScreen(page, 'CheckinPictureExample')
  assert.deepEqual(await routesOf(page), ['Main', 'CheckinPictureExample'])

  // Whoever comes back for them finds what is missing without a search.
  await tap(page, '暂未准备，直接进入工作台')
  await tap(page, '前去完善')
  const licence = top(page).getByText('营业执照备案')
  await until(async () => (await licence.boundingBox())!.y < 812, 'the form to open at the papers')
})

test('a page that covers the steps stays when their order ends', async () => {
  const page = await signedIn('1007')
  await button(page, '切换到经营环境').click()
  await sees(page, '待支付 ¥6860.00')
  await top(page).getByText('《支付途径详细说明》').click()
  await until(async () => (await routesOf(page)).at(-2) === 'PaymentStepInfo', 'the explanation is open')
  const routes = await routesOf(page)

  await control('clock', { milliseconds: 8 * 86_400_000 })
  await until(async () => !(await userOf(page)).stepInfo, 'the client knows of the end')
  await takesTaps(page)
  assert.deepEqual(await routesOf(page), routes)
  await button(page, '返回').click()
  await until(async () => (await routesOf(page)).join() === 'Main', 'the steps have closed')
})

test('an enterprise is upgraded, and buys the smart card beside its type', async () => {
  const page = await signedIn('2003', { business: true })
  // The first fee no longer lists one of the packages that are ticked.
  const feeCall = merchantPayCalls.merchantUpgradeFeeInfo
  const { data: fee } = await callService(page, feeCall, { merchantType: 'channel' })
  const { data: packages } = await callService(page, merchantPayCalls.merchantPayServiceList, {
    type: 'merchant',
  })
  const services = fee.services.filter((one: { code: string }) => one.code !== packages[0].code)
  await control('next', { path: feeCall.path, status: 200, data: { ...fee, services } })
  await openView(page, 'MerchantUpgrade', { checkinType: 'channel' })
  await toastShown(page, '费用已刷新')
  await agree(page)
  await button(page, '立即升级').click()
  await tap(page, '确定并升级')
  await button(page, '支付').click()
  await onScreen(page, 'Main')
  assert.equal(own('2003').merchantType, 'channel')

  await top(page)
    .getByRole('tab', { name: /(?<!我的)名片/ })
    .last()
    .click()
  await top(page).getByLabel('展开更多').click()
  await tap(page, '购买智能名片')
  await onScreen(page, 'MerchantTypeBuyIntro')
  await tap(page, '立即购买')
  await sees(page, '¥365.00')
  await tap(page, '立即支付')
  await payInWechat(page, '365.00')
  await until(async () => (await routesOf(page)).join() === 'Main', 'the purchase has closed')
  await until(async () => !(await userOf(page)).myBuy365, 'the smart card is no longer on offer')
  assert.equal(own('2003').merchantType, 'channel')
})

test('a renewal by transfer needs no channel, and counts when the money arrives', async () => {
  const page = await signedIn('2022', { business: true })
  await openView(page, 'MerchantRenew')
  await tap(page, '缴费途径')
  await button(page, '对公转账').click()
  await agree(page)
  await tap(page, '确定续费')
  await tap(page, '确定并续费')
  await sees(page, '对公转账需缴纳')
  await sees(page, '¥2980.00')
  assert.deepEqual(await routesOf(page), ['Main', 'CorporateAccountInformation'])
  await openView(page, 'Main')
  await page.getByRole('tab', { name: '工作台' }).click()
  const mark = top(page).getByText('续费', { exact: true })
  await mark.waitFor()
  await tap(page, '企业续费')
  await page.getByText('存在进行中的续费/升级线上缴纳，请完成缴费或终止缴费').waitFor()
  await button(page, '取消').click()
  await control('transfer', { userId: '2022' })
  await mark.waitFor({ state: 'detached' })
  assert.equal((await userOf(page)).merchantTypeStatus, 1)
})

test('the home of an expired enterprise asks its owner to renew, and nobody else', async () => {
  const { code, name } = own('2022')
  const visitor = await signedIn('1001')
  await openView(visitor, 'GuideRealEstate', { code })
  await sees(visitor, name.slice(2, 6))
  assert.equal(await visitor.getByText('立即续费').count(), 0)
  const page = await signedIn('2022', { business: true })
  await openView(page, 'GuideRealEstate', { code })
  await tap(page, '立即续费')
  await onScreen(page, 'MerchantRenew')
})

test('a personal smart card is in force once it is paid, with the card of the form', async () => {
  const page = await signedIn('1001')
  await standInHangzhou(page)
  await button(page, '切换到经营环境').click()
  await until(() => page.evaluate('globalData().then(({ d }) => Boolean(d.lat))'), 'the phone is located')
  await openView(page, 'MerchantEnter', { checkinType: '365' })
  await sees(page, '杭州市')
  await tap(page, '头像')
  await choosePhoto(page)
  await page.locator('img[src*="upload"]').last().waitFor()
  await fill(page, '请填写姓名', '林晓岚')
  await fill(page, '请填写电话', '13800000001')
  await fill(page, '请填写职位', '花艺师')
  await tap(page, '公司名称')
  await fill(page, '请填写全称（必填）', '晓岚花店')
  await tap(page, '保存')
  await onScreen(page, 'MerchantEnter')
  await tap(page, '经营行业')
  await tap(page, own('1002').tagName)
  await onScreen(page, 'MerchantEnter')
  await agree(page)
  await tap(page, '确认入驻')
  await button(page, '确定').click()
  await payInWechat(page, '365.00')
  await until(async () => (await userOf(page)).merchantTypeStatus === 1, 'in force')

  // Its card's editor writes the enterprise too.
  const card = [...cards(world()).values()].find(one => one.merchantCode === own('1001').code)!
  assert.equal(card.position, '花艺师')
  await openView(page, 'MerchantClertEdit', { data: { id: card.id } })
  await fill(page, '请输入企业名称', '晓岚花艺')
  await tap(page, '保存')
  await onScreen(page, 'WorkCard')
  await sees(page, '公司：晓岚花艺')
})

test('nothing is paid while the fee of a new tick is on its way', async () => {
  const page = await signedIn('2008', { business: true })
  await openView(page, 'MerchantAddServices', { defSelectServicesCode: ['merchant.live.time'] })
  await sees(page, '总计')
  await agree(page)
  const answer = await holdAnswer(page, `${merchantPayCalls.merchantServicesFeeInfo.path}*`)
  await top(page).getByRole('checkbox', { name: '会员系统' }).click()
  await tap(page, '立即开通增值服务')
  await toastShown(page, '未获取到费用信息')
  answer()
  await top(page).getByText('¥800.00', { exact: true }).waitFor()
  await tapUntil(top(page).getByText('立即开通增值服务'), button(page, '支付'))
  await payInWechat(page, '800.00')
  await onScreen(page, 'Main')
})

test('an identity is handed in, and its agreement signed', async () => {
  const page = await signedIn('2002', { business: true })
  await openView(page, 'PersonalProtocolSign')
  await tap(page, '《平台服务协议》')
  await tap(page, '去签署')
  await button(page, '个人签署').click()
  await fill(page, '请输入手机号', '13900000002')
  for (const side of ['反面照(人像面)', '正面照(国徽面)']) {
    await button(page, side).click()
    const [chooser] = await Promise.all([page.waitForEvent('filechooser'), button(page, '相册').click()])
    await chooser.setFiles('server/assets/demo/fruit.jpg')
    await onScreen(page, 'ProtocolSubmit')
    await button(page, side).waitFor({ state: 'detached' })
    await top(page).getByText('%').waitFor({ state: 'detached' })
  }
  const idNumber = await top(page).getByPlaceholder('请输入身份证号').inputValue()
  await tap(page, '下一步')
  await onScreen(page, 'ProtocolSubmitAudit')

  await openView(page, 'ProtocolSign', { showTitleBar: true })
  await top(page)
    .getByRole('button', { name: /平台服务协议.*审核中/ })
    .waitFor()
  await control('signAudit', { fileId: 'A1' })
  await top(page)
    .getByRole('button', { name: /平台服务协议.*待签署/ })
    .click()
  await tap(page, '确认签约')
  await onScreen(page, 'EsignHtmlContent')
  const signing = page.frameLocator('iframe[src$="/sign"]')
  await signing.getByText('获取验证码').click()
  await signing.getByText('验证码已发送').waitFor()
  await signing.getByPlaceholder('请输入验证码').fill(await captchaOf('13900000002'))
  await signing.getByText('确认签署').click()
  await signing.getByText('签署成功').waitFor()
  await control('clock', { milliseconds: 10_000 })
  await button(page, '返回').click()
  await onScreen(page, 'ProtocolSignConfirm')
  await button(page, '返回').click()
  await top(page)
    .getByRole('button', { name: /平台服务协议.*已签署/ })
    .click()
  await page.frameLocator('iframe[src$="/document"]').getByText('电子签章').waitFor()
  await tap(page, '保存到相册')
  await toastShown(page, '成功保存至相册')
  await picture(page, 'signed-document')
  assert.ok(!(await page.evaluate(() => JSON.stringify(localStorage))).includes(idNumber))
})

test('the next user sees no agreement of the last, even before his own list arrives', async () => {
  const page = await signedIn('2002')
  await openView(page, 'ProtocolSign', { showTitleBar: true })
  await sees(page, '平台服务协议')
  await openView(page, 'Setting')
  await tap(page, '退出登录')
  await until(async () => !(await userOf(page)), 'signed out')
  await control('next', { path: esignCalls.getAgreementList.path, status: 500, times: 9 })
  await signIn(page, '13800000001')
  await openView(page, 'ProtocolSign', { showTitleBar: true })
  await onScreen(page, 'ProtocolSign')
  await takesTaps(page)
  assert.equal(await top(page).getByText('平台服务协议').count(), 0)
})
