import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { people } from '../server/people/people'
import { enterByPhone } from './login'
import { control, onScreen, routesOf, signedIn, timeLimit, top, until, world } from './person'
import { OWNER } from './routes/demoRecords'
import { backToTabs, button, field, fromMine, sees, tab, tap } from './steps'

const NEXT_PHONE = '13800000004'
const SEARCHED = '私房荔枝'
const CONFIDED = '进货价别外传'

/** Every text that the browser keeps, all of `d`, and every screen, the covered ones too. */
const allOnThePhone = (page: Page): Promise<Record<string, string>> =>
  page.evaluate(async () => {
    const { d } = await (globalThis as any).globalData()
    const fields = Object.entries(d).filter(([name]) => name !== 'scenes')
    return Object.fromEntries([
      ...Object.entries({ ...localStorage, ...sessionStorage }).map(pair => [`kept ${pair[0]}`, pair.join()]),
      ...fields.map(([name, value]) => [`d.${name}`, `${name} ${JSON.stringify(value)}`]),
      ['screens', document.body.textContent],
    ])
  })

const placesWith = async (page: Page, traces: RegExp) =>
  Object.entries(await allOnThePhone(page)).flatMap(([place, content]) => {
    // The home feed shows every guest the goods of his shop, with its public number.
    const found = !place.endsWith('productHomeList') && traces.exec(content)
    return found ? [`${place}: ${content.slice(Math.max(0, found.index - 40), found.index + 40)}`] : []
  })

test('after an owner has used every tab and signed out, the next user meets nothing of his', async () => {
  timeLimit(400_000)
  const { phone, user } = people(world()).get(OWNER)!
  const traces = new RegExp([phone, user.nickname, SEARCHED, CONFIDED].join('|'))
  const page = await signedIn(OWNER)
  await button(page, '搜索').last().click()
  await top(page).getByPlaceholder('请输入搜索关键字...').fill(SEARCHED)
  await page.keyboard.press('Enter')
  await until(async () => (await allOnThePhone(page))['kept searchRecords']?.includes(SEARCHED))
  await backToTabs(page)
  await tab(page, '我的').last().click()
  await sees(page, user.nickname)
  await button(page, '切换到经营环境').click()
  await tab(page, '名片').last().waitFor()
  await page.getByText('正在进入经营环境').waitFor({ state: 'detached' })
  await top(page).getByTestId('card-tile').getByText(user.nickname).first().waitFor()
  await tap(page, '通讯录')
  await sees(page, '交换名片申请')

  await tab(page, '消息').last().click()
  await control('say', { from: '1006', to: OWNER, text: CONFIDED })
  await top(page).getByText(CONFIDED).click()
  await onScreen(page, 'IMSingleChatPage')
  await sees(page, CONFIDED)
  for (const [entry, content] of [
    ['订单管理', '阳光玫瑰葡萄'],
    ['业务团队', '销售榜单'],
    ['企业管理', '企业资料'],
  ]) {
    await fromMine(page, entry)
    await sees(page, content)
  }
  await backToTabs(page)
  assert.ok((await placesWith(page, traces)).length > 5)

  await field(page, '设置').click()
  await tap(page, '退出登录')
  await onScreen(page, 'Login')
  assert.deepEqual(await placesWith(page, traces), [])
  const kept = Object.keys(await allOnThePhone(page))
  assert.deepEqual(
    kept.filter(place => place.includes(OWNER) || place.includes('vault')),
    [],
  )

  await button(page, '手机登录').click()
  await enterByPhone(page, NEXT_PHONE)
  await until(async () => (await routesOf(page)).at(-1) !== 'Login')
  await backToTabs(page)
  for (const name of ['消息', '我的']) await tab(page, name).last().click()
  await sees(page, [...people(world()).values()].find(one => one.phone === NEXT_PHONE)!.user.nickname)
  assert.deepEqual(await placesWith(page, traces), [])
})
