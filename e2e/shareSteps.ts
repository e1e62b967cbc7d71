import type { Page } from 'playwright-core'
import { render } from '../server/pictures/render'
import { drawCode } from '../server/share/codePictures'
import { control, openView } from './person'

export const wechat = (page: Page) => page.getByTestId('wechat')

/** Lets WeChat send what it shows; answers that message. */
export const send = async (page: Page) => {
  await wechat(page).getByRole('button', { name: '发送' }).click()
  await wechat(page).waitFor({ state: 'detached' })
  return (await control('wechatShares')).at(-1)
}

/** Reads a code from a picture of the album. */
export const scan = async (page: Page, text: string) => {
  await openView(page, 'Scan', { inputType: 1 })
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '相册' }).last().click()
  const buffer = (await render(drawCode(text), 600))!
  await (await chooser).setFiles([{ name: 'code.png', mimeType: 'image/png', buffer }])
}
