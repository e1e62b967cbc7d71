import assert from 'node:assert/strict'
import { test } from 'node:test'
import { anySource } from '../app/core/native/fileInputs'
import { onScreen, person, signedIn } from './person'
import { scan } from './shareSteps'

test('a web page that insists on the camera takes a film of the album too', async () => {
  const page = await (await person()).context().newPage()
  await page.setContent(`<label>拍摄<input type="file" accept="video/*" capture="user" hidden></label>
    <button onclick="const input = Object.assign(document.createElement('input'), { type: 'file', capture: 'user' }); input.click()">上传</button>`)
  await page.evaluate(anySource)
  for (const name of ['拍摄', '上传']) {
    const chooser = page.waitForEvent('filechooser')
    await page.getByText(name).click()
    const input = (await chooser).element()
    assert.equal(await input.getAttribute('capture'), null)
  }
})

test('where the camera reads no pictures, a web page reads the code in them', async () => {
  const page = await signedIn('13800000001')
  await page.evaluate(() => {
    globalThis.createImageBitmap = () => Promise.reject(new Error('there is no library'))
  })
  await scan(page, '{"Tyle":"QyTylr","code":"M1015"}')
  await onScreen(page, 'GuideRealEstate')
})
