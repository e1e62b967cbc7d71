import { test } from 'node:test'
import { person, picture, signIn } from './person'

test('signs in', async () => {
  const page = await person()
  await signIn(page, '13800000001')
  await page.getByRole('tab', { name: '消息' }).click()
  await picture(page, 'signed-in')
})
