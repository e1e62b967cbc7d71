import { readFileSync } from 'node:fs'
import type { Page } from 'playwright-core'
import { fillInTurn } from './desk'
import { onScreen, openView, person, pressEscape, routesOf, top, until } from './person'
import { hasOpenRequests } from './waiting'

export const button = (page: Page, name: string | RegExp) =>
  top(page).getByRole('button', { name, exact: true })

export const text = (page: Page, words: string | RegExp) => top(page).getByText(words, { exact: true })

export const field = (page: Page, label: string) => top(page).getByLabel(label, { exact: true })

export const tab = (page: Page, name: string) => top(page).getByRole('tab', { name })

export const inDialog = (page: Page, words: string) =>
  page.getByRole('dialog').getByText(words, { exact: true })

export const fill = (page: Page, values: Record<string, string>) =>
  fillInTurn(Object.entries(values).map(([label, value]) => [field(page, label), value]))

/** Chooses the album on the sheet that is open, and answers the browser's file chooser. */
export const openAlbum = async (page: Page) => {
  let isOpen = false
  const opening = page.waitForEvent('filechooser').finally(() => {
    isOpen = true
  })
  // The sheet ignores a tap that comes too soon after the last one.
  await until(async () => {
    await page
      .getByText('从手机相册选择')
      .last()
      .click({ timeout: 1000 })
      .catch(() => undefined)
    return isOpen
  }, 'the file chooser')
  return opening
}

export const choosePhoto = async (page: Page, name = 'photo.jpg') => {
  const chooser = await openAlbum(page)
  await chooser.setFiles({
    name,
    mimeType: 'image/jpeg',
    buffer: readFileSync('server/assets/demo/fruit.jpg'),
  })
}

/** Adds a picture to one of the screen's grids. */
export const addPicture = async (page: Page, grid: number, name?: string) => {
  const remove = top(page).getByRole('button', { name: /^删除/ })
  const before = await remove.count()
  await top(page).getByRole('button', { name: /^添加/ }).nth(grid).click()
  await choosePhoto(page, name)
  await remove.nth(before).waitFor()
}

/** A button on the card of an order. */
export const onCard = (page: Page, title: string, name: string) =>
  page
    .locator('div')
    .filter({ visible: true, hasText: title })
    .filter({ has: page.getByRole('button', { name, exact: true }).filter({ visible: true }) })
    .last()
    .getByRole('button', { name, exact: true })

/** Taps these texts one after the other. */
export const tap = async (page: Page, ...texts: (string | RegExp)[]) => {
  for (const words of texts) await text(page, words).last().click()
}

/** Places the order of the checkout that is open, once address and price stand there. */
export const placeOrder = async (page: Page) => {
  await text(page, '提交订单').waitFor()
  await until(() => !hasOpenRequests(page), 'address and price')
  await tap(page, '提交订单')
}

export const back = (page: Page) => top(page).getByLabel('返回').last().click()

export const sees = (page: Page, words: string | RegExp) => top(page).getByText(words).first().waitFor()

/** Goes back to the main tabs, screen by screen, and opens an entry of the last tab: 我的 or 工作台. */
export const fromMine = async (page: Page, entry: string) => {
  await backToTabs(page)
  await top(page)
    .getByRole('tab', { name: /我的|工作台/ })
    .last()
    .click()
  await text(page, entry).first().click()
  await until(async () => (await routesOf(page)).length > 1, `the screen behind ${entry}`)
}

/** Milliseconds after which the back key is pressed once more. */
const AGAIN = 5000

export const backToTabs = async (page: Page) => {
  for (let open = (await routesOf(page)).length; open > 1; open = (await routesOf(page)).length) {
    let pressed = 0
    await until(async () => {
      if ((await routesOf(page)).length < open) return true
      // A dialog that was still leaving may have taken the key.
      if (Date.now() - pressed < AGAIN) return false
      pressed = Date.now()
      await pressEscape(page)
      return false
    }, 'the screen to close')
  }
  await onScreen(page, 'Main')
}

/** Pays in the stand-in for WeChat, which must ask for this many yuan. */
export const payInApp = async (page: Page, yuan: string) => {
  await page.getByRole('dialog').getByText(`¥${yuan}`).last().waitFor()
  await page.getByRole('button', { name: '支付', exact: true }).last().click()
}

/** Opens a section of the kit's gallery, on a new phone unless one is given. */
export const gallery = async (section: string, phone?: Page) => {
  const page = phone ?? (await person())
  await openView(page, 'KitGallery')
  await page.getByText(section, { exact: true }).click()
  return page
}

/** From now on the controls over a film stay. They fade after five seconds, which may pass between any two steps. */
export const keepControls = (page: Page) =>
  page.evaluate(() => {
    const start = setTimeout
    window.setTimeout = ((work: () => void, time?: number) =>
      time === 5000 ? 0 : start(work, time)) as typeof start
  })

/** Binds a card of the 中国建设银行 in the form that is open. */
export const bindCard = async (page: Page, holder: string, phone: string) => {
  await page.getByPlaceholder('请输入持卡人姓名').fill(holder)
  await page.getByPlaceholder('请输入持卡人身份证号').fill('11010519491231002X')
  await page.getByPlaceholder('请输入银行卡卡号').fill('6217001003456000001')
  await page.getByPlaceholder('请输入银行预留手机号').fill(phone)
  await tap(page, '确认绑定')
  await page.locator('input[type=password]').fill('123456')
}
