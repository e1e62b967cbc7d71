/** Run by `npm run pictures`, not by `npm test`. */
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { demoCards } from '../server/cards/demo'
import { onScreen, openView, PHONE, picture, signedIn, top } from './person'
import { BUYER, GOODS, OWNER } from './routes/demoRecords'

const FOLDER = 'docs/pictures'

/** Keeps the screen, once it is at rest, as a small WebP file. The browser does the shrinking. */
const keep = async (page: Page, name: string) => {
  await picture(page, name)
  const small = await page.evaluate(
    async ({ png, width, height }) => {
      const large = await (await fetch(`data:image/png;base64,${png}`)).blob()
      const canvas = Object.assign(document.createElement('canvas'), { width, height })
      const size = { resizeWidth: width, resizeHeight: height, resizeQuality: 'high' } as const
      canvas.getContext('2d')!.drawImage(await createImageBitmap(large, size), 0, 0)
      return canvas.toDataURL('image/webp', 0.85).split(',')[1]
    },
    { png: readFileSync(`${process.env.PICTURES}/${name}.png`, 'base64'), ...PHONE },
  )
  mkdirSync(FOLDER, { recursive: true })
  writeFileSync(`${FOLDER}/${name}.webp`, small, 'base64')
}

test('a buyer', async () => {
  const page = await signedIn(BUYER)
  await keep(page, 'home')
  await openView(page, 'MerchantProduct', { eventCode: GOODS })
  await top(page).getByText('立即购买').waitFor()
  await keep(page, 'goods')
  await top(page).getByLabel('返回').click()
  await page.getByRole('tab', { name: /消息/ }).click()
  await top(page).getByText('条未读').click()
  await top(page).getByLabel('消息内容').waitFor()
  await keep(page, 'chat')
})

test('an owner', async () => {
  const page = await signedIn(OWNER, { business: true })
  await page.getByRole('tab', { name: '工作台' }).click()
  await top(page).getByText('订单管理').waitFor()
  await keep(page, 'workbench')
  await openView(page, 'WorkCard', { id: demoCards.business })
  await onScreen(page, 'WorkCard')
  await keep(page, 'card')
})
