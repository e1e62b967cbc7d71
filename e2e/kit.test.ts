import { test } from 'node:test'
import { onScreen, picture, pressEscape, toastShown, top } from './person'
import { gallery } from './steps'

test('two quick taps on a submit button send once', async () => {
  const page = await gallery('按钮')
  const submit = page.getByText('提交订单')
  await submit.tap()
  await submit.tap()
  await page.getByText('已提交 1 次').waitFor()
  await picture(page, 'kit-buttons')
})

test('a dialog goes away and answers with the pressed button; Escape cancels', async () => {
  const page = await gallery('弹窗')
  await page.getByText('保存', { exact: true }).click()
  await page.getByText('此次编辑的地址未保存，是否保存？').waitFor()
  await page.getByRole('button', { name: '不保存' }).click()
  await page.getByText('未保存', { exact: true }).waitFor()
  await page.getByRole('dialog').waitFor({ state: 'detached' })

  await page.getByText('确认', { exact: true }).click()
  await page.getByRole('dialog').waitFor()
  await picture(page, 'kit-dialog')
  await pressEscape(page)
  await toastShown(page, '已取消')
  await page.getByRole('dialog').waitFor({ state: 'detached' })
})

test('the back key closes an open panel first, and then leaves the screen', async () => {
  const page = await gallery('标签页')
  const veil = top(page).getByLabel('收起筛选')
  await top(page).getByLabel('筛选 全部').click()
  await veil.waitFor()
  await pressEscape(page)
  await veil.waitFor({ state: 'detached' })

  const menu = (expanded: boolean) => top(page).getByRole('button', { name: '总消费金额', expanded })
  await menu(false).click()
  await menu(true).waitFor()
  await pressEscape(page)
  await menu(false).waitFor()
  await onScreen(page, 'KitGallery')
  await pressEscape(page)
  await onScreen(page, 'Main')
})

test('a text is asked for, a notice stays until it is answered, a sheet reports the choice', async () => {
  const page = await gallery('弹窗')

  await page.getByText('InputAlert').click()
  await page.getByPlaceholder('请输入').fill(' 小红 ')
  await picture(page, 'kit-input')
  await page.getByText('确定', { exact: true }).click()
  await page.getByText('新昵称： 小红').waitFor()

  await page.getByText('TipDialog').click()
  await page.getByText('是否确认签收').waitFor()
  await picture(page, 'kit-tip')
  await page.mouse.click(20, 780)
  await page.getByText('确认', { exact: true }).last().click()
  await toastShown(page, '已签收')

  await page.getByText('ActionSheet').click()
  await page.getByRole('button', { name: '女' }).click()
  await toastShown(page, '女')
})

test('a long press opens the menu of a message, a short one the message', async () => {
  const page = await gallery('小组件')
  const message = page.getByText('长按这条消息')
  await message.click()
  await toastShown(page, '打开消息')
  await message.hover()
  await page.mouse.down()
  await page.getByText('转发').waitFor()
  await page.mouse.up()
  await picture(page, 'kit-menu')
  await page.getByText('转发').click()
  await toastShown(page, '转发')
})

test('without a network a banner leads to the settings, and goes when it is back', async () => {
  const page = await gallery('标题栏')
  await page.context().setOffline(true)
  await page.getByText('当前网络不可用，请检查你的网络设置').click()
  await page.getByRole('dialog').getByText('网络不可用，打开设置请检查网络状态！').waitFor()
  await picture(page, 'kit-offline')
  await page.getByRole('dialog').getByText('取消').click()
  await page.context().setOffline(false)
  await page.getByText('当前网络不可用，请检查你的网络设置').waitFor({ state: 'detached' })
})

test('the store reaches a screen and an action comes back', async () => {
  const page = await gallery('状态仓')
  await page.getByText('汀岚', { exact: true }).waitFor()
  await page.getByText('测试哦按钮').click()
  await page.getByText('老虎').waitFor()
})
