import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { control, openView, person, picture, signIn } from './person'

const LIN = '13800000001'

const profile = async (page: Page) => {
  await openView(page, 'MineProfile')
  await page.getByText('基本信息').waitFor()
}

const save = (page: Page) => page.getByText('保存', { exact: true }).last().click()

test('an introduction is saved alone: no birthday appears that nobody has told', async () => {
  const page = await person()
  await signIn(page, LIN)
  await profile(page)
  await picture(page, 'profile')
  await page.getByPlaceholder('编辑个人简介').fill('爱喝茶的人')
  await page.getByText('5/50').waitFor()

  await control('next', { path: '/remote/personal/info/intro', status: 500, message: '服务繁忙' })
  await save(page)
  const refusal = page.getByTestId('toast').getByText('服务繁忙')
  await refusal.waitFor()
  await refusal.waitFor({ state: 'detached' })
  await save(page)
  await page.getByText('基本信息').waitFor({ state: 'detached' })

  await page.reload()
  await profile(page)
  await page.getByText('爱喝茶的人').waitFor()
  await page.getByRole('button', { name: '生日 请选择' }).waitFor()
})

test('a new nickname is not lost when the reload behind it fails', async () => {
  const page = await person()
  await signIn(page, LIN)
  await profile(page)
  await page.getByText('昵称').click()
  await page.getByPlaceholder('请输入昵称').fill('岚岚')
  await control('next', { path: '/remote/personal/info/detail', status: 500 })
  await save(page)
  await page.getByRole('button', { name: '昵称 岚岚' }).waitFor()
  await save(page)
  await page.getByText('基本信息').waitFor({ state: 'detached' })
  await profile(page)
  await page.getByRole('button', { name: '昵称 岚岚' }).waitFor()
})

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='

/** Gives one side of an identity card; the platform reads it by the name of its file. */
const give = async (page: Page, side: string, name: string) => {
  await page.getByRole('button', { name: side }).click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: '相册' }).click(),
  ])
  await chooser.setFiles({ name, mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') })
}

const identityCard = async (page: Page) => {
  await openView(page, 'MineAuthc')
  await page.getByText('实名认证').click()
  await page.getByText('证件信息', { exact: true }).waitFor()
}

test('an identity card is read, submitted, and shown as under review', async () => {
  const page = await person()
  await signIn(page, LIN)
  await identityCard(page)
  await page.getByText('提交认证').click()
  await page.getByTestId('toast').getByText('请上传身份证国徽面').waitFor()

  await give(page, '国徽面', '长期.png')
  await page.getByText('2018-06-12 至 长期').waitFor()
  await give(page, '人像面', '模糊.png')
  await page.getByTestId('toast').getByText('未识别到身份证信息，请重新拍摄').waitFor()
  await page.getByRole('button', { name: '删除' }).last().click()
  await give(page, '人像面', '人像.png')
  await page.getByText('林晓岚').waitFor()
  await picture(page, 'identity-card')
  await page.getByText('提交认证').click()
  await page.getByText('提交成功').waitFor()
  await page.getByText('返回', { exact: true }).click()
  await page.getByText('审核中').waitFor()
  await picture(page, 'certifications')

  await page.getByText('实名认证').click()
  await page.getByText('2018-06-12 至 长期').waitFor()
  await page.getByText('重新提交审核').click()
  await page.getByTestId('toast').getByText('你当前没有任何修改').waitFor()
})

test("bank cards go when the identity card is somebody else's; a refusal tells its reason", async () => {
  const page = await person()
  await control('reset')
  await signIn(page, LIN)
  await identityCard(page)
  await give(page, '国徽面', '国徽.png')
  await page.getByText('2018-06-12 至 2038-06-12').waitFor()
  await give(page, '人像面', '周启明.png')
  await page.getByText('周启明').waitFor()
  await page.getByText('提交认证').click()
  await page.getByText('已解绑与该身份证不一致的银行卡').waitFor()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('审核中').waitFor()
  assert.equal(await page.getByText('提交成功').count(), 0)

  await control('review', { userId: '1001', type: 'idCard', status: 0, memo: '不是本人的证件' })
  await page.getByText('实名认证').click()
  await page.getByText('审核不通过').last().click()
  await page.getByText('不是本人的证件').waitFor()
})
