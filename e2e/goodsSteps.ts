import type { Page } from 'playwright-core'
import { fillInTurn, tapOrSpace } from './desk'
import { onScreen, picture, tapUntil, top } from './person'
import { button, field, openAlbum, text } from './steps'

export const row = (page: Page, title: string) =>
  top(page).getByTestId('goodsRow').filter({ hasText: title }).first()

export const inRow = (page: Page, title: string, name: string) =>
  row(page, title).getByRole('button', { name, exact: true }).click()

export const sheet = (page: Page) => page.getByTestId('sheet')

export const describeGoods = async (page: Page, title: string) => {
  await field(page, '标题').fill(title)
  for (const [count, tile] of ['添加轮播图', '添加详情长图'].entries()) {
    await field(page, tile).click()
    const chooser = await openAlbum(page)
    await chooser.setFiles('server/assets/demo/fruit.jpg')
    await field(page, '查看图片').nth(count).waitFor()
  }
}

export const choosePathway = async (page: Page, name: string) => {
  const choice = page.getByRole('dialog').getByText(name)
  await tapUntil(button(page, /^商品途径/), choice)
  await choice.click()
  await choice.waitFor({ state: 'detached' })
}

export const chooseTemplate = async (page: Page, name: string) => {
  await button(page, /^选择运费模板/).click()
  await text(page, name).click()
  await text(page, '（删除）').waitFor()
}

export const addValue = async (page: Page, dimension: string, value: string) => {
  const section = top(page).getByTestId('dimension').filter({ hasText: dimension })
  await section.getByText('+添加自定义').click()
  const input = page.getByRole('dialog').getByPlaceholder('请输入', { exact: true })
  await input.fill(value)
  await tapOrSpace(page.getByRole('dialog').getByRole('button', { name: '确定' }))
  await input.waitFor({ state: 'detached' })
}

export const confirmSheet = async (page: Page) => {
  await sheet(page).getByText('确定').click()
  await sheet(page).waitFor({ state: 'detached' })
}

export const build = async (page: Page, dimensions: Record<string, string[]>) => {
  await button(page, /^规格及库存/).click()
  await button(page, '添加规格').click()
  for (const name of Object.keys(dimensions)) await sheet(page).getByText(name, { exact: true }).click()
  await picture(page, 'publishing-catalogue')
  await confirmSheet(page)
  for (const [name, values] of Object.entries(dimensions))
    for (const value of values) await addValue(page, name, value)
}

export const batch = async (page: Page, values: Record<string, string>) => {
  await button(page, '批量设置').click()
  await fillInTurn(Object.entries(values).map(([label, value]) => [sheet(page).getByLabel(label), value]))
  await picture(page, 'publishing-batch')
  await confirmSheet(page)
}

export const publish = async (page: Page, title: string) => {
  await tapUntil(
    button(page, '发布新建'),
    top(page).getByTestId('goodsRow').first().filter({ hasText: title }),
  )
  await onScreen(page, 'GroupGoodsManagement')
}
