import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoWorld } from '../server/core/testing'
import { comeBackNextDay } from './nextDay'
import { openView, pressEscape, push, signedIn, top, until, world } from './person'
import { settle } from './routes/screenChecks'
import { allVisits, CALLBACK, paramsOf } from './routes/visits'

const pushed = (type: string) => (_: Page, userId: string) => push('push', { userId, type })

const comeBackAfterChange = async (page: Page) => {
  await openView(page, 'Setting')
  await page.evaluate(async () => void (await (globalThis as any).globalData()).personalIntro('你好'))
  await pressEscape(page)
}

const REFUSAL = { status: 400, json: { resultCode: 'request.refused', message: '请求过于频繁' } }

for (const [name, words, happen, call] of [
  ['MinePromoterRecord', /入驻年费/, comeBackAfterChange, /promoter/],
  ['AgencyManagement', /花间妆/, comeBackAfterChange, /productAgent/i],
  ['WillIncome', '奖励金', comeBackAfterChange, /income/i],
  ['WalletBillList', /收入¥/, comeBackAfterChange, /settlement/],
  ['RelateEnterpriseList', '青禾鲜果', comeBackAfterChange, /company/i],
  ['MemberManeger', '合伙人概况', comeBackNextDay, /clerkList/],
  ['PartnerOverview', '旗下合伙人概况', comeBackNextDay, /clerkList/],
  ['AgentOverview', '商品分析', comeBackNextDay, /eventList/],
  ['GuideRealEstate', /赣南脐橙/, pushed('pastDuePay'), /fastevent/],
  ['GuideRealEstate', '签到领积分', pushed('pastDuePay'), /service/],
  ['RealEstate', /工程进度/, pushed('merchantNewReLoad'), /news/],
  ['MerchantNewsManager', /水蜜桃/, pushed('merchantNewReLoad'), /news/],
  ['MerchantClerkManager', /共享合伙人/, pushed('clerkApply'), /clerk/],
  ['PageAgentGoods', /龙井茶酥/, comeBackNextDay, /storePage/],
  ['AgencyManagement', /花间妆/, comeBackNextDay, /productAgent/i],
] as const)
  test(`${name} keeps ${words} when a load fails that nobody has asked for`, async () => {
    const visit = allVisits.find(one => one.name === name)!
    const page = await signedIn(visit.user!, { business: visit.mode === 'BUSINESS' })
    const params = await paramsOf(visit, demoWorld(world()), new URL(page.url()).origin, CALLBACK)
    await openView(page, name, params)
    await top(page).getByText(words).first().waitFor()
    await settle(page)
    const failed: string[] = []
    await page.route(/\/brightloom\//, route => {
      failed.push(route.request().url())
      // Some screens take a refusal, unlike a lost answer, for the news that there is nothing.
      return route.fulfill(happen === comeBackAfterChange ? REFUSAL : { status: 500, json: {} })
    })
    await happen(page, visit.user!)
    await until(() => failed.some(address => call.test(address)), `a failed call of ${call}`)
    await settle(page)
    await top(page).getByText(words).first().waitFor({ timeout: 5000 })
    if (happen === comeBackAfterChange)
      assert.deepEqual(await page.evaluate(() => (globalThis as any).toastLog.unclaimed), [])
  })
