import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { occasionCalls } from '../app/pages/mainClerk/calls'
import { demoOccasions, NETWORKER } from '../server/cardTab/demo'
import { demoWorld } from '../server/core/testing'
import { findOccasion } from '../server/occasions/store'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  signedIn,
  tapUntil,
  toastShown,
  top,
  world,
} from './person'
import { back, button, choosePhoto, field, fromMine, inDialog, tap, text } from './steps'

const myOccasions = async () => {
  const page = await signedIn(NETWORKER, { business: true })
  await tap(page, '我的场合')
  await onScreen(page, 'MerchantClerkOccasionList')
  return page
}

const enter = async (page: Page, name: string) => {
  await tap(page, name)
  await onScreen(page, 'MerchantClerkOccasionDetail')
  await top(page).getByTestId('member').first().waitFor()
}

const fromMenu = async (page: Page, entry: string) => {
  await tapUntil(field(page, '更多'), inDialog(page, entry))
  await inDialog(page, entry).click()
}

const confirm = (page: Page) => page.getByRole('button', { name: '确定', exact: true }).click()

test('the creator renames his occasion, shows its code, and deletes it', async () => {
  const page = await myOccasions()
  await enter(page, '餐饮连锁年度交流会')
  await picture(page, 'occasion')
  await fromMenu(page, '编辑场合信息')
  await onScreen(page, 'MerchantClerkOccasionEditInfo')
  await top(page).getByPlaceholder('请输入场合名称').fill('面馆年会')
  await tap(page, '提交')
  await text(page, '面馆年会(25)').waitFor()
  await fromMenu(page, '场合二维码')
  await onScreen(page, 'MerchantClerkOccasionQrcode')
  await text(page, '场合人数: 25').waitFor()
  const relationId = `${demoOccasions.large}-1002`
  await demoWorld(world()).ask(occasionCalls, 'clerk_situation_quit', { relationId }, '1002')
  await text(page, '场合人数: 24').waitFor()
  await tap(page, '前往场合')
  await onScreen(page, 'MerchantClerkOccasionDetail')
  await page.getByText('面馆年会', { exact: true }).first().waitFor({ state: 'attached' })
  await tap(page, '宋知行')
  await onScreen(page, 'MerchantClertDetail')
  await button(page, '删除').click()
  await confirm(page)
  await text(page, '面馆年会(23)').waitFor()
  await fromMenu(page, '删除场合')
  await confirm(page)
  await onScreen(page, 'MerchantClerkOccasionList')
  await text(page, '面馆年会').waitFor({ state: 'detached' })
  assert.throws(() => findOccasion(world(), demoOccasions.large))
})

test('a member finds an occasion, opens a card in it, and quits', async () => {
  const page = await myOccasions()
  await top(page).getByPlaceholder('搜索场合').fill('选品')
  await page.keyboard.press('Enter')
  await onScreen(page, 'MerchantClerkBrowsingOccasion')
  await text(page, '我加入的').waitFor()
  await enter(page, '西南食材选品会')
  await top(page).getByTestId('member').filter({ hasNotText: '宋知行' }).first().click()
  await onScreen(page, 'MerchantCardHolderDetails')
  await back(page)
  await onScreen(page, 'MerchantClerkOccasionDetail')
  await fromMenu(page, '退出场合')
  await confirm(page)
  await onScreen(page, 'MerchantClerkBrowsingOccasion')
  await text(page, '无相关企业').waitFor()
  await back(page)
  await onScreen(page, 'MerchantClerkOccasionList')
  await text(page, '周五茶叙').waitFor()
  await text(page, '西南食材选品会').waitFor({ state: 'detached' })
  await picture(page, 'occasions')
})

test('a member quits where only his list tells that he is one', async () => {
  await control('otherForms', { optional: { [occasionCalls.getOccasionInfo.path]: ['data.relationId'] } })
  const page = await myOccasions()
  await enter(page, '西南食材选品会')
  await fromMenu(page, '退出场合')
  await confirm(page)
  await onScreen(page, 'MerchantClerkOccasionList')
  await text(page, '西南食材选品会').waitFor({ state: 'detached' })
})

test('somebody without a card joins with a temporary one', async () => {
  const page = await signedIn('3001')
  await openView(page, 'MerchantClerkOccasionJoin', { id: demoOccasions.two })
  await tap(page, '新增并使用临时名片')
  await onScreen(page, 'MerchantClerkTempNew')
  await inDialog(page, '拥有一张正式名片').waitFor()
  await picture(page, 'temporary-tips')
  await pressEscape(page)
  await page.getByText('拥有一张正式名片').waitFor({ state: 'detached' })
  await button(page, /^添加/).click()
  await choosePhoto(page)
  await page.locator('img[src*="upload"]').first().waitFor()
  await picture(page, 'temporary-new')
  await tap(page, '保存')
  await toastShown(page, '创建成功')
  await onScreen(page, 'MerchantClerkOccasionJoin')
  await top(page).getByRole('radio').filter({ hasText: '游客' }).click()
  await button(page, '加入场合').click()
  await text(page, '周五茶叙(3)').waitFor()
  await tap(page, '游客')
  await toastShown(page, '临时名片不能查看，可入驻企业或申请名片！')
  await page.getByText('拥有一张正式名片').waitFor()
  await pressEscape(page)
  await fromMine(page, '我的收藏')
  await tap(page, '名片收藏', '我的场合', '周五茶叙')
  await text(page, '周五茶叙(3)').waitFor()
})
