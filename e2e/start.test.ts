import { test } from 'node:test'
import { person, picture } from './person'

test('the client starts and opens a screen by its name', async () => {
  const page = await person()
  await page.getByText('汀岚云集').click()
  await page.getByText('组件').waitFor()
  await picture(page, 'start')
})
