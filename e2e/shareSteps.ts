import { readFile } from 'node:fs/promises'
import jsqr from 'jsqr'
import type { Download, Page } from 'playwright-core'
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

/** Gives the open scanner a picture of the album: the given one, or one that is drawn from a text. */
export const scanFromAlbum = async (page: Page, code: string | Buffer) => {
  const chooser = page.waitForEvent('filechooser')
  await page.getByRole('button', { name: '相册' }).last().click()
  const buffer = typeof code === 'string' ? (await render(drawCode(code), 600))! : code
  await (await chooser).setFiles([{ name: 'code.png', mimeType: 'image/png', buffer }])
}

export const scan = async (page: Page, code: string | Buffer) => {
  await openView(page, 'Scan', { inputType: 1 })
  await scanFromAlbum(page, code)
}

const readPixels = (jsqr as unknown as { default?: typeof jsqr }).default ?? jsqr

/** What the code in a saved picture says. */
export const codeIn = async (page: Page, file: Download): Promise<string | undefined> => {
  const base64 = await readFile(await file.path(), 'base64')
  const { width, height, pixels } = await page.evaluate(async data => {
    const image = await createImageBitmap(await (await fetch(`data:image/*;base64,${data}`)).blob())
    const canvas = new OffscreenCanvas(image.width, image.height)
    const pen = canvas.getContext('2d')!
    pen.drawImage(image, 0, 0)
    const bytes = pen.getImageData(0, 0, image.width, image.height).data
    const chunks: string[] = []
    for (let i = 0; i < bytes.length; i += 30_000)
      chunks.push(String.fromCharCode(...bytes.subarray(i, i + 30_000)))
    return { width: image.width, height: image.height, pixels: btoa(chunks.join('')) }
  }, base64)
  return readPixels(new Uint8ClampedArray(Buffer.from(pixels, 'base64')), width, height)?.data
}
