import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { drag } from './finger'
import { control, openView, person, picture, until } from './person'

const GOODS = '/gallery/goods'

const openList = async (name: string): Promise<Page> => {
  const page = await person()
  await openView(page, 'ListDemo', { name })
  return page
}

const goods = (page: Page, name: string) => page.getByText(name, { exact: true })

/** Scrolls on until a text is under the eyes; answers the numbers of the goods drawn at every step. */
const scrollTo = async (page: Page, text: string): Promise<number[][]> => {
  const steps: number[][] = []
  const isSeen = async () => {
    const names = await page.getByText(/^茶叶 \d+号$/).allTextContents()
    steps.push(names.map(name => Number.parseInt(name.slice(3), 10)))
    return goods(page, text).evaluateAll(found =>
      found.some(element => element.getBoundingClientRect().top < innerHeight - 20),
    )
  }
  await until(async () => {
    if (await isSeen()) return true
    await page.mouse.wheel(0, 300)
    await page.evaluate(() => new Promise(requestAnimationFrame))
  }, `${text} to scroll into view`)
  return steps
}

test('a page that fails is asked for again, and no row is missing or doubled', async () => {
  const page = await openList('CYList')
  await goods(page, '茶叶 1号').waitFor()
  await page.getByTestId('goods').first().locator('img').waitFor()
  await page.mouse.move(180, 400)
  await control('next', { path: GOODS, status: 500 })
  const steps = await scrollTo(page, '加载失败，点击重试')
  await page.getByText('加载失败，点击重试').click()
  steps.push(...(await scrollTo(page, '------已经没有更多了------')))
  await picture(page, 'lists-end')

  assert.equal(new Set(steps.flat()).size, 46)
  const firsts = steps.map(numbers => Math.min(...numbers))
  assert.deepEqual(
    firsts,
    firsts.toSorted((a, b) => a - b),
    'rows come in their order',
  )
  const asked = (await control('received')).filter(({ path }: { path: string }) => path === GOODS)
  assert.deepEqual(
    asked.map(({ params }: { params: { index: string } }) => params.index),
    ['1', '2', '2', '3'],
  )
})

test('a slow answer of one filter never appears under another', async () => {
  const page = await openList('CYList')
  await goods(page, '茶叶 1号').waitFor()
  await control('next', { path: GOODS, delay: 700 })
  const late = page.waitForResponse(response => decodeURIComponent(response.url()).includes('水果'))
  await page.getByText('水果', { exact: true }).click()
  await page.getByText('瓷器', { exact: true }).click()
  await goods(page, '瓷器 1号').waitFor()
  await (await late).finished()
  await page.evaluate(() => new Promise(done => requestAnimationFrame(() => requestAnimationFrame(done))))
  assert.equal(await goods(page, '水果 1号').count(), 0)
  assert.ok(await goods(page, '瓷器 1号').isVisible())
})

test('pulling a list down loads its first page again; a short pull does not', async () => {
  const page = await openList('CYList')
  await goods(page, '茶叶 1号').waitFor()
  await drag(page, [180, 300], [180, 380])
  await control('next', { path: GOODS, delay: 300 })
  const answer = page.waitForResponse(response => response.url().includes(GOODS))
  const refreshing = page.getByText('正在刷新 ...').waitFor()
  // However busy the machine is, the list says so before it has the answer.
  await page.route(`**${GOODS}*`, async route => {
    await refreshing
    await route.continue()
  })
  await drag(page, [180, 300], [180, 560])
  await refreshing
  await picture(page, 'lists-refresh')
  assert.match((await answer).url(), /index=1/)
  await page.getByText('正在刷新 ...').waitFor({ state: 'detached' })
})

test('a first page that cannot be had offers to try again', async () => {
  await control('next', { path: GOODS, status: 500 })
  const page = await openList('瀑布流')
  await page.getByText('重新加载').click()
  await goods(page, '茶叶 1号').waitFor()
  await picture(page, 'lists-waterfall')
})
