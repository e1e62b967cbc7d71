import { test } from 'node:test'
import type { Locator } from 'playwright-core'
import { openView, person, picture } from './person'

/** Taps a row below the middle one. */
const turn = async (wheel: Locator, rows: number) => {
  const { width, height } = (await wheel.boundingBox())!
  await wheel.click({ position: { x: width / 2, y: height * (0.5 + rows / 7) } })
}

test('turning the wheels picks a date that exists, and areas follow one another', async () => {
  const page = await person()
  await openView(page, 'KitGallery')
  await page.getByText('选择器', { exact: true }).click()

  await page.getByText('1996-02-29').click()
  const [year, month, day] = await page.getByRole('slider').all()
  await turn(year, 1)
  await page.locator('[aria-valuetext="28日"]').waitFor()
  await picture(page, 'pickers-date')
  await turn(month, 2)
  await turn(day, 2)
  await page.getByText('确认').click()
  await page.getByText('1997-04-30').waitFor()

  await page.getByText('浙江省 杭州市').click()
  await turn(page.getByRole('slider').first(), 1)
  await page.locator('[aria-valuetext="福州市"]').waitFor()
  await page.getByText('确认').click()
  await page.getByText('福建省 福州市').waitFor()
})
