import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { people } from '../server/people/people'
import {
  control,
  openView,
  picture,
  pressEscape,
  routesOf,
  signedIn,
  tapUntil,
  toastShown,
  top,
  until,
  userOf,
  world,
} from './person'
import { back, button, inDialog, openAlbum, text } from './steps'
import { holdAnswer } from './waiting'

const LIN = '13800000001'

const profile = async (page: Page) => {
  await openView(page, 'MineProfile')
  await page.getByText('基本信息').waitFor()
}

const save = (page: Page) => page.getByText('保存', { exact: true }).last().click()

test('an introduction is saved alone: no birthday appears that nobody has told', async () => {
  people(world()).get('1001')!.user.birthday = undefined
  const page = await signedIn(LIN)
  await profile(page)
  await picture(page, 'profile')
  await page.getByPlaceholder('编辑个人简介').fill('爱喝茶的人')
  await page.getByText('5/50').waitFor()

  await control('next', { path: '/remote/personal/info/intro', status: 500, message: '服务繁忙' })
  await save(page)
  await toastShown(page, '服务繁忙')
  await back(page)
  await page.getByText('内容还没有保存，确定离开吗？').waitFor()
  await inDialog(page, '取消').click()
  await page.getByTestId('toast').waitFor({ state: 'detached' })
  await save(page)
  await page.getByText('基本信息').waitFor({ state: 'detached' })

  await profile(page)
  await page.getByText('爱喝茶的人').waitFor()
  await page.getByRole('button', { name: '生日 请选择' }).waitFor()
})

test('a profile that is left while it saves closes no other screen', async () => {
  const page = await signedIn(LIN)
  await openView(page, 'Setting')
  await page.getByText('基本信息').click()
  await page.getByPlaceholder('编辑个人简介').fill('慢一点')
  const answer = await holdAnswer(page, '/remote/personal/info/edit')
  await save(page)
  await page.getByRole('button', { name: '返回' }).last().click()
  await inDialog(page, '离开').waitFor()
  answer()
  await page.getByPlaceholder('编辑个人简介').waitFor({ state: 'detached' })
  await until(async () => (await userOf(page)).intro === '慢一点')
  assert.deepEqual(await routesOf(page), ['Main', 'Setting'])
})

test('a new nickname is not lost when the reload behind it fails', async () => {
  const page = await signedIn(LIN)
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

test('the owner of a group gives it another name', async () => {
  const page = await signedIn('13800000002')
  const groups = () =>
    page.evaluate(async () => {
      const data = await (globalThis as any).globalData()
      return (await data.huanXinImGroupJoinedgroups(data.d.user.id)).data
    })
  const group = (await groups()).find((one: { owner: string }) => one.owner === '1002')
  await openView(page, 'MineNickName', { nickname: group.name, type: 'group', groupData: group })
  await page.getByPlaceholder('请输入群名称').fill('青禾一家人')
  await save(page)
  await page.getByText('修改群名称').waitFor({ state: 'detached' })
  const renamed = (await groups()).find((one: { groupId: string }) => one.groupId === group.groupId)
  assert.deepEqual(renamed, { ...group, name: '青禾一家人' })
})

const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=='

/** Gives one side of an identity card; the platform reads it by the name of its file. */
const give = async (page: Page, side: string, name: string) => {
  await page.getByRole('button', { name: side }).click()
  const [chooser] = await Promise.all([
    page.waitForEvent('filechooser'),
    page.getByRole('button', { name: '相册', exact: true }).click(),
  ])
  await chooser.setFiles({ name, mimeType: 'image/png', buffer: Buffer.from(PIXEL, 'base64') })
}

const identityCard = async (page: Page, from = 'MineAuthc') => {
  await openView(page, from)
  await page.getByText('实名认证').click()
  await page.getByText('证件信息', { exact: true }).waitFor()
}

test('an identity card is read, submitted, and shown as under review', async () => {
  const page = await signedIn(LIN)
  await identityCard(page)
  await page.getByText('提交认证').click()
  await toastShown(page, '请上传身份证国徽面')

  await give(page, '国徽面', '长期.png')
  await page.getByText('2018-06-12 至 长期').waitFor()
  await give(page, '人像面', '模糊.png')
  await toastShown(page, '未识别到身份证信息，请重新拍摄')
  await page.getByRole('button', { name: '删除' }).last().click()
  await give(page, '人像面', '人像.png')
  await text(page, '林晓岚').waitFor()
  await picture(page, 'identity-card')
  await tapUntil(page.getByText('提交认证'), page.getByText('提交成功'))
  await page.getByText('返回', { exact: true }).click()
  await page.getByText('审核中').waitFor()
  await picture(page, 'certifications')

  await page.getByText('实名认证').click()
  await page.getByText('2018-06-12 至 长期').waitFor()
  await page.getByText('重新提交审核').click()
  await toastShown(page, '你当前没有任何修改')
  await control('review', { userId: '1001', type: 'idCard', status: 0, memo: '照片模糊' })
  await top(page).getByText('审核不通过').click()
  await inDialog(page, '照片模糊').waitFor()
})

test("bank cards go when the identity card is somebody else's; a refusal tells its reason", async () => {
  const page = await signedIn(LIN)
  await identityCard(page, 'MineWallet')
  await give(page, '国徽面', '国徽.png')
  await page.getByText('2018-06-12 至 2038-06-12').waitFor()
  await give(page, '人像面', '周启明.png')
  await page.getByText('周启明').waitFor()
  await page.getByText('提交认证').click()
  await page.getByText('已解绑与该身份证不一致的银行卡').waitFor()
  await page.getByRole('button', { name: '确定' }).click()
  await page.getByText('审核中').waitFor()
  await page.getByText('0张').waitFor()
  assert.equal(await page.getByText('提交成功').count(), 0)

  // The wallet would tell of the refusal by itself.
  await pressEscape(page)
  await control('review', { userId: '1001', type: 'idCard', status: 0, memo: '不是本人的证件' })
  await openView(page, 'AuthcIdentityCard')
  await page.getByText('审核不通过').last().click()
  await page.getByText('不是本人的证件').waitFor()
  await pressEscape(page)
  await page.getByRole('dialog').waitFor({ state: 'detached' })
  await page.getByText('证件信息', { exact: true }).waitFor()
})

test('a business is certified with licence, operator, bank card and letter', async () => {
  const page = await signedIn(LIN)
  await openView(page, 'AuthcPromoterIdentity')
  const upload = async (slot: string) => {
    const pictures = button(page, '删除')
    const before = await pictures.count()
    await page.getByText(slot).click()
    const chooser = await openAlbum(page)
    await chooser.setFiles('server/assets/demo/fruit.jpg')
    // The slot has its picture only when the upload has ended.
    await pictures.nth(before).waitFor()
  }
  await upload('上传营业执照')
  await page.getByPlaceholder('请输入统一信用代码').fill('91330106MA27ABCD1X')
  await page.getByPlaceholder('请输入统一信用代码').blur()
  await page.getByText('一张营业执照只能绑定3个汀岚云集账号').waitFor()

  await page.getByPlaceholder('您的真实姓名').fill('写错了')
  await give(page, '国徽面', '国徽.png')
  await page.getByText('2018-06-12 至 2038-06-12').waitFor()
  await give(page, '人像面', '人像.png')
  await page.locator('input[value="林晓岚"]').waitFor()

  await page.getByPlaceholder('请输入法人或委托代理人的姓名').fill('林晓岚')
  await page.getByPlaceholder('持卡人姓名对应身份证号').fill('33010619900307001X')
  await page.getByPlaceholder('持卡人银行卡卡号').fill('6222 0210 0112 3451 234')
  await page.getByPlaceholder('预留手机号').fill(LIN)
  await back(page)
  await inDialog(page, '取消').click()
  await upload('上传授权委托书')
  await page.getByText('提交审核').click()
  await toastShown(page, '请选择授权日期')
  await page.getByText('授权日期').last().locator('..').getByRole('button').click()
  await page.getByText('确认', { exact: true }).click()
  await picture(page, 'qualification')
  await page.getByText('提交审核').click()
  await page.getByText('提交成功').waitFor()

  await openView(page, 'AuthcPromoterIdentity')
  await page.locator('input[value="6222 0210 0112 3451 234"]').waitFor()
  await page.getByText('当前已绑定账号：1').waitFor()
  await page.getByText('重新提交审核').click()
  await toastShown(page, '你当前没有任何修改')
})

test('WeChat is bound to an account, and let go again', async () => {
  const page = await signedIn('13800000004')
  await openView(page, 'MineAuthcWechat')
  await page.getByRole('button', { name: '绑定微信' }).click()
  await page.getByRole('radio').last().click()
  await page.getByRole('button', { name: '允许', exact: true }).click()
  await page.getByText('已绑定的微信').waitFor()
  await picture(page, 'wechat-binding')
  const release = page.getByRole('button', { name: '解除绑定' })
  await release.click()
  await page.getByRole('dialog').waitFor()
  await release.last().click()
  await page.getByText('还没有绑定微信').waitFor()
})
