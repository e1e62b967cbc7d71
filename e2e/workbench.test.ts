import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { pictureGroupCalls } from '../app/core/calls/pictureGroups'
import { agencies } from '../server/agency/store'
import { waitingApplications } from '../server/applications/cardApplications'
import { proposals } from '../server/enterprises/audit'
import { findEnterprise } from '../server/enterprises/enterprises'
import { pictureGroupsOf } from '../server/pictureGroups/store'
import { captchaOf } from './login'
import {
  control,
  onScreen,
  openView,
  picture,
  signedIn,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, backToTabs, choosePhoto, sees, tab, tap, text } from './steps'

const OWNER = '1002'
const SHOP = 'M1001'

const openWorkbench = async (page: Page) => {
  await page.getByRole('tab', { name: '工作台' }).click()
  await tap(page, '企业管理')
  await sees(page, '企业资料')
}

const workbenchOf = async (userId: string) => {
  const page = await signedIn(userId, { business: true })
  await openWorkbench(page)
  return page
}

/** Turns a wheel of numbers with the mouse wheel, of which each notch is one row. */
const turnTo = async (page: Page, place: number, wanted: number) => {
  const wheel = page.getByRole('slider').nth(place)
  const shown = async () => Number.parseInt((await wheel.getAttribute('aria-valuetext'))!, 10)
  await wheel.hover()
  const start = await shown()
  const step = Math.sign(wanted - start)
  for (let next = start + step; next !== wanted + step; next += step) {
    await page.mouse.wheel(0, step * 200)
    await until(async () => (await shown()) === next)
  }
}

test('the workbench stands behind the cards before it is tapped', async () => {
  const page = await signedIn(OWNER, { business: true })
  await page.getByText('订单管理').first().waitFor()
  assert.equal(await text(page, '订单管理').count(), 0)
  await page.getByRole('tab', { name: '工作台' }).click()
  await text(page, '订单管理').waitFor()
})

test('decisions shorten the pending banner, and the accepted applicant finds the enterprise', async () => {
  const cards = waitingApplications(world(), SHOP)
  const agents = [...agencies(world()).values()].filter(one => one.storeCode === SHOP && one.status === 1)
  const applicant = await signedIn(cards[0].userId, { business: true })
  await applicant.getByRole('tab', { name: '工作台' }).click()
  const page = await workbenchOf(OWNER)
  await sees(page, `${agents.length}条代理申请、${cards.length}条名片申请`)
  await picture(page, 'workbench')

  await top(page).getByText('待处理：').click()
  await top(page).getByRole('tab', { name: '名片申请' }).click()
  await sees(page, '驳回申请')
  await picture(page, 'card-applications')
  await top(page).getByText('同意', { exact: true }).first().click()
  await until(
    async () => (await top(page).getByText('驳回申请', { exact: true }).count()) === cards.length - 1,
  )
  await top(page).getByRole('tab', { name: '代理申请' }).click()
  await sees(page, '接受代理')
  await picture(page, 'agency-applications')
  await tapUntil(text(page, '忽略').last(), text(page, '确定').last())
  await tap(page, '确定')
  await toastShown(page, '拒绝代理成功')
  await back(page)
  await sees(page, `${agents.length - 1}条代理申请、${cards.length - 1}条名片申请`)
  // Somebody who manages the sources deals with the last one.
  const waiting = agents.find(one => agencies(world()).get(one.code)!.status === 1)!
  await control('agency', { productAgentCode: waiting.code, status: 2 })
  await sees(page, `笔订单、${cards.length - 1}条名片申请`)

  await top(applicant).getByRole('button', { name: '切换企业' }).click()
  await top(applicant).getByRole('tab', { name: '普通管理' }).click()
  await sees(applicant, findEnterprise(world(), SHOP).name)

  await control('apply', { kind: 'card', userId: '1004', merchantCode: SHOP })
  await sees(page, `${cards.length}条名片申请`)
})

test('one opening hour changes and the others stay; no phone at all is refused', async () => {
  const page = await workbenchOf(OWNER)
  const followers = top(page).getByText('收藏人数').locator('..')
  await followers.getByText('0', { exact: true }).waitFor()
  await tap(page, /^进入.*主页$/, '关注')
  await sees(page, '已关注')
  await back(page)
  await followers.getByText('1', { exact: true }).waitFor()
  await tap(page, '星期二至星期六 09:00-18:00')
  await tap(page, '09:00', '确认')
  await tap(page, '18:00')
  await turnTo(page, 0, 20)
  await turnTo(page, 1, 0)
  await tap(page, '确认')
  await tap(page, '保存')
  await toastShown(page, '编辑成功！')
  await sees(page, '星期二至星期六 09:00-20:00')
  await picture(page, 'workbench-data')
  assert.equal(findEnterprise(world(), SHOP).openingTime, '星期二至星期六 09:00-20:00')

  await tap(page, '联系电话')
  await onScreen(page, 'MineMerchantManageEditItem')
  await top(page).getByRole('textbox').first().fill('')
  await tap(page, '保存')
  await toastShown(page, '编辑失败！资料不能为空')

  await tap(page, '企业介绍')
  await top(page).getByRole('textbox').fill('一家人种了二十年的果园')
  await control('next', { path: '/remote/biz/merchant/edit/item', status: 500 })
  await tap(page, '保存')
  await toastShown(page, /^编辑失败！服务繁忙/)
  // It stands there again, and is not left without a question.
  await tap(page, '企业介绍')
  await back(page)
  await sees(page, '内容还没有保存，确定离开吗？')
})

test('a retyped address keeps its city; one from the map moves it, after the question on leaving', async () => {
  await control('hold', { kind: 'audit' })
  const enterprise = findEnterprise(world(), 'M1009')
  const { merchantCityId } = enterprise
  const page = await workbenchOf(enterprise.userId)
  await page.context().grantPermissions(['geolocation'])
  await page.context().setGeolocation({ latitude: enterprise.lat, longitude: enterprise.lng })
  await tap(page, '企业地址')
  await top(page).getByPlaceholder('如无法定位详细地址').fill('青羊区光华大道77号')
  await picture(page, 'address')
  await tap(page, '保存')
  await toastShown(page, '保存成功')
  await sees(page, '审核中')
  await control('audit', { merchantCode: enterprise.code })
  assert.deepEqual([enterprise.addr, enterprise.merchantCityId], ['青羊区光华大道77号', merchantCityId])

  await tapUntil(text(page, '企业地址').last(), text(page, '详细地址(可修改)').last())
  await tap(page, '修改企业地址')
  await top(page).getByLabel('选择城市').click()
  await top(page).getByPlaceholder('输入城市名或拼音').fill('杭州')
  await top(page).getByRole('button', { name: '杭州' }).last().click()
  await tap(page, '武林广场地铁站')
  await sees(page, '浙江省杭州市')
  await back(page)
  await sees(page, '此次编辑的地址未保存，是否保存？')
  await tap(page, '保存')
  const proposed = await until(() => proposals(world()).get(enterprise.code)?.addr)
  assert.equal(proposed.merchantCityId, findEnterprise(world(), SHOP).merchantCityId)
})

test('a wall that did not load is loaded again before a picture joins it; cover and background hold at once', async () => {
  const enterprise = findEnterprise(world(), SHOP)
  const before = enterprise.bgUrls.length
  const page = await workbenchOf(OWNER)
  await tap(page, '更换工作台背景')
  await choosePhoto(page)
  await until(() => enterprise.mineBg)
  await picture(page, 'workbench-background')

  await control('next', { path: pictureGroupCalls.bizUserMerchantAlbumList.path, status: 500 })
  await tap(page, '照片墙', '数据加载错误!')
  await top(page).getByLabel('更换封面').click()
  await choosePhoto(page)
  await until(() => enterprise.bgUrl?.includes('merchant/bgUrl'))
  await top(page).getByLabel('添加图片/视频').click()
  await choosePhoto(page)
  await top(page).getByLabel('删除').nth(before).waitFor()
  await back(page)
  await sees(page, '此次编辑的照片未保存，是否保存？')
  await tap(page, '保存')
  await sees(page, `${before + 1}张`)
  const walls = pictureGroupsOf(world(), SHOP).filter(({ type }) => type === 'bg')
  assert.deepEqual(
    walls.map(({ fileUrls }) => fileUrls.length),
    [before + 1],
  )
})

test('a deleted licence leaves the display, and the filing certificate and the industry go under audit', async () => {
  await control('hold', { kind: 'audit' })
  const page = await workbenchOf(OWNER)
  await tap(page, '资质证书')
  const pictures = top(page).getByLabel('查看图片')
  await pictures.first().waitFor()
  const before = await pictures.count()
  await tap(page, '编辑')
  await top(page).getByLabel('删除').first().click()
  await tap(page, '上传审核')
  await toastShown(page, '保存成功！')
  await tap(page, '证书展示')
  await until(async () => (await pictures.count()) === before - 1)
  await back(page)

  await tap(page, '上传证书')
  await sees(page, '证书审核通过')
  await top(page).getByLabel('添加图片').click()
  await choosePhoto(page)
  await pictures.nth(1).waitFor()
  await tap(page, '保存')
  await sees(page, '审核中')
  await tap(page, '经营行业')
  const other = findEnterprise(world(), 'M1020')
  await tap(page, other.tagName)
  const proposed = await until(() => proposals(world()).get(SHOP)?.tagCode)
  assert.equal(proposed.tagCode, other.tagCode)
  assert.equal(proposals(world()).get(SHOP)?.docs?.docs?.length, 2)
})

test('an expired enterprise serves its orders, and gets the rest back when its renewal is paid', async () => {
  const page = await signedIn('2022', { business: true })
  await sees(page, '名片所属企业已过期')
  assert.equal(await text(page, '删除').count(), 0)
  await picture(page, 'card-of-an-expired-enterprise')
  await openWorkbench(page)
  await text(page, '续费').last().waitFor()
  await tap(page, '货源管理')
  await toastShown(page, '企业已过期！')
  await tap(page, '订单管理')
  await onScreen(page, 'MerchantOrderManager')
  await back(page)

  await tap(page, '入驻续费')
  await tap(page, '缴费途径')
  await tap(page, '对公转账')
  await top(page).getByRole('checkbox', { name: '同意', exact: true }).click()
  await tap(page, '确定续费')
  await tap(page, '确定并续费')
  await sees(page, '对公转账需缴纳')
  await back(page)
  await sees(page, '未完成')
  await picture(page, 'workbench-expired')
  await control('transfer', { userId: '2022' })
  await text(page, '续费').last().waitFor({ state: 'detached' })
  await text(page, '未完成').last().waitFor({ state: 'detached' })
  await tap(page, '运费模板')
  await onScreen(page, 'FreightList')
  await backToTabs(page)
  await tab(page, '名片').click()
  await tap(page, '温如玉')
  await onScreen(page, 'WorkCard')
})

test('a takedown is explained, and an enterprise is deregistered once its orders are done', async () => {
  await control('takedown', { merchantCode: SHOP, hidden: 1, reason: '资质过期' })
  const page = await signedIn(OWNER, { business: true })
  await openView(page, 'MineMerchantManage')
  await sees(page, '企业被下架')
  await tap(page, '查看详情')
  await onScreen(page, 'MerchantTakedownDetail')
  await sees(page, '资质过期')

  const busy = await workbenchOf('2018')
  await tap(busy, '注销企业')
  await tap(busy, '确定')
  await toastShown(busy, '还有1笔售后未处理（婴儿纯棉袜 五双），处理后才能注销企业')
  await picture(busy, 'deregistration-refused', { atOnce: true })

  const other = await workbenchOf('2020')
  const input = top(other).getByRole('textbox')
  const askForCode = async () => {
    await tapUntil(text(other, '注销企业').last(), text(other, '确定').last())
    await tap(other, '确定')
    await input.waitFor()
  }
  await askForCode()
  await tap(other, '取消')
  await back(other)
  await openView(other, 'MineMerchantManage')
  await askForCode()
  await input.fill(await captchaOf('13900000020'))
  await tap(other, '确定')
  await toastShown(other, '企业已注销')
  await onScreen(other, 'Main')
})
