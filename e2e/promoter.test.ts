import assert from 'node:assert/strict'
import { readFile } from 'node:fs/promises'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { CERT } from '../app/core/calls/certification'
import { fen2yuan } from '../app/core/utils/money'
import { certifications } from '../server/account/certifications'
import { incomeOf, teamIncomeOf } from '../server/promoters/annualFees'
import { codeFor, promoters } from '../server/promoters/store'
import { CONFIRMED_AGENT, SECOND_LEVEL, STAR, UPGRADABLE } from '../server/promoters/table'
import { signIn } from './login'
import {
  control,
  onScreen,
  openView,
  picture,
  signedIn,
  takesTaps,
  tapUntil,
  toastShown,
  top,
  until,
  userOf,
  world,
} from './person'
import { back, choosePhoto, tap, text } from './steps'

const NEWCOMER = '1001'

const fromMineTab = async (page: Page, entry: string) => {
  await page.getByRole('tab', { name: '我的' }).click()
  await tap(page, entry)
}

/** Saves the code card that is opening, and lets a newcomer pick it in his scanner. */
const passCard = async (inviter: Page) => {
  await control('hold', { kind: 'promoter' })
  await inviter.getByTestId('invitationCode').waitFor()
  const download = inviter.waitForEvent('download')
  await tap(inviter, '保存至相册')
  const buffer = await readFile(await (await download).path())
  const page = await signedIn(NEWCOMER)
  await fromMineTab(page, '成为推广员')
  await top(page).getByLabel('扫一扫').click()
  const chooser = page.waitForEvent('filechooser')
  await tap(page, '相册')
  await (await chooser).setFiles({ name: 'card.png', mimeType: 'image/png', buffer })
  await toastShown(page, '提交申请成功')
  return page
}

test('a certification that passes meanwhile shows on the open earnings, and so does a new annual fee', async () => {
  const type = 'idCard'
  certifications(world()).set(CONFIRMED_AGENT, [{ type, status: CERT.underReview }])
  const page = await signedIn(CONFIRMED_AGENT)
  await openView(page, 'PromoterEarnings')
  await text(page, '审核中').waitFor()
  await control('review', { userId: CONFIRMED_AGENT, type, status: CERT.passed })
  await text(page, '已认证').waitFor()
  await control('promoterCheckin', { promoterCode: codeFor(CONFIRMED_AGENT), fee: 399_900 })
  await text(page, '799.80').waitFor()
})

test('a scanned code card makes a promoter under its owner', async () => {
  const inviter = await signedIn(CONFIRMED_AGENT)
  await fromMineTab(inviter, '推广管理')
  await tap(inviter, '代理团队')
  await text(inviter, '旗下人数 6').last().waitFor()
  await tap(inviter, '企业数')
  await top(inviter)
    .getByTestId('代理团队总入驻')
    .getByText(/^[1-9]\d*$/)
    .waitFor()
  await back(inviter)
  await tap(inviter, '邀请推广员')
  const page = await passCard(inviter)
  await text(page, '您的推广员申请正在审核中，请耐心等待').last().waitFor()
  await back(page)
  await control('promoterReview', { userId: NEWCOMER, kind: 'promoter', pass: true })
  await text(page, '我的推广').last().waitFor()
  await back(inviter)
  await tap(inviter, '代理团队')
  await text(inviter, '旗下人数 7').last().waitFor()
})

test('the star invites on behalf of a partner whom he has looked up', async () => {
  const star = await signedIn(STAR)
  await openView(star, 'MinePromoter')
  await top(star).getByLabel('拓展团队').click()
  await tap(star, '帮助伙伴拓展团队')
  const field = star.getByPlaceholder('请输入电话号码或推广号')
  await field.fill('13800000001')
  await tap(star, '确定')
  await toastShown(star, '没有找到该推广员')
  await picture(star, 'promoter-look-up')
  await field.fill('13600006004')
  await tap(star, '确定')
  await text(star, '昵称：苏念').last().waitFor()
  await tap(star, '确定')
  await passCard(star)
  await control('promoterReview', { userId: NEWCOMER, kind: 'promoter', pass: true })
  const { ownerId, fromId } = promoters(world()).get(NEWCOMER)!
  assert.deepEqual([ownerId, fromId], [UPGRADABLE, STAR])
})

test('a check-in pays three levels, and stays new until the withdrawal list is opened', async () => {
  const page = await signedIn(SECOND_LEVEL)
  const incomes = () =>
    [CONFIRMED_AGENT, STAR].map((id, i) => incomeOf(world(), id, ({ level }) => level === i + 1))
  const before = incomes()
  await fromMineTab(page, '推广管理')
  await text(page, '入驻 2 家').last().waitFor()
  await control('promoterCheckin', { promoterCode: codeFor(SECOND_LEVEL), fee: 399_900 })
  assert.deepEqual(incomes(), [before[0] + 19_995, before[1] + 7998])
  await text(page, '入驻 3 家').last().waitFor()
  await control('clock', { milliseconds: 30_000 })
  await text(page, '新收益').last().waitFor()
  await top(page).getByRole('tab', { name: '收益提现' }).click()
  await tap(page, '推广账单')
  await text(page, '799.80(元)').last().waitFor()
  await back(page)
  await text(page, '新收益').last().waitFor()
  await picture(page, 'promoter-earnings')
  await tap(page, '结算提现')
  await text(page, /^总计/).last().waitFor()
  await back(page)
  await onScreen(page, 'MinePromoter')
  await text(page, '新收益').last().waitFor({ state: 'detached' })

  await control('promoterCancel', { userId: SECOND_LEVEL })
  await text(page, '您已经不是推广员身份，点击确定退出').last().waitFor()
  await tap(page, '确定')
  await text(page, '申请推广员').last().waitFor()
})

test('a refused applicant gets the form again, and a mistyped code keeps it filled', async () => {
  await control('hold', { kind: 'promoter' })
  const page = await signedIn(NEWCOMER)
  const [name, code] = ['填写我的姓名', '请填邀请码'].map(hint => top(page).getByPlaceholder(hint))
  const apply = async (typed: string) => {
    await fromMineTab(page, '成为推广员')
    await name.fill('林晓岚')
    await code.fill(typed)
    await code.pressSequentially('-')
    await tap(page, '提交申请')
  }
  await apply('888888')
  await toastShown(page, '提交申请成功')
  await name.waitFor({ state: 'detached' })
  await control('promoterReview', { userId: NEWCOMER, kind: 'promoter', pass: false })
  await until(async () => (await userOf(page)).promoter === 0, 'the refusal')
  await apply('888880')
  await toastShown(page, '提交申请失败，邀请码不存在，请填写邀请人的推广号')
  assert.deepEqual([await name.inputValue(), await code.inputValue()], ['林晓岚', '888880'])
})

test('a filter that was not confirmed leaves the further pages alone', async () => {
  const page = await signedIn(STAR)
  const rows = top(page).getByTestId('promotedMerchant')
  await openView(page, 'MinePromoter')
  await rows.first().waitFor()
  await picture(page, 'promoter-centre')
  await takesTaps(page)
  await tapUntil(text(page, '筛选').last(), text(page, '成都').last())
  await tap(page, '成都')
  await picture(page, 'promoter-filter')
  await page.getByLabel('收起筛选').click({ position: { x: 100, y: 20 } })
  await text(page, '自定').last().waitFor()
  await page.mouse.move(150, 600)
  const seen = new Set<string>()
  await until(async () => {
    const shown = await rows.allInnerTexts()
    assert.equal(new Set(shown).size, shown.length)
    for (const row of shown) seen.add(row)
    await page.mouse.wheel(0, 400)
    return seen.size === 22 && (await text(page, '没有更多了~').last().isVisible())
  }, 'all 22 enterprises')
  await picture(page, 'promoter-pinned')
  await page.mouse.wheel(0, -9000)
  await until(
    async () => (await top(page).getByText('筛选', { exact: true }).count()) === 1,
    'the top of the list',
  )
  await tapUntil(text(page, '筛选').last(), text(page, '完成').last())
  await tap(page, '完成')
  await until(async () => {
    const shown = await rows.allInnerTexts()
    return shown.length > 0 && shown.every(row => /^成都|智能名片/.test(row))
  }, 'the enterprises of 成都')
  await text(page, '入驻 22 家').last().waitFor()
})

test('without saved parameters a poster falls back to the codes, and a card is not sent', async () => {
  const page = await signedIn(STAR)
  await control('next', { path: '/remote/biz/params/save', status: 500, times: 3 })
  await openView(page, 'MinePromoter')
  await tap(page, '邀请入驻')
  await picture(page, 'promoter-sheet')
  await tap(page, '品牌厂家海报')
  const scene = async () =>
    (await control('received')).find((one: any) => one.path === '/remote/wxml/qrcode')?.params.scene
  await until(scene, 'the request for a code')
  assert.equal(await scene(), 'U6001$888888$c')
  await picture(page, 'promoter-poster')
  await tap(page, '取消')
  await text(page, '品牌厂家海报').last().waitFor()
  await tap(page, '取消')
  await tap(page, '邀请名片')
  await top(page).getByLabel('分享', { exact: true }).click()
  await tap(page, '微信')
  await toastShown(page, '网络错误，请稍后再试！')
  assert.deepEqual(await control('wechatShares'), [])
})

test('the team income that one user was told does not reach the next', async () => {
  const page = await signedIn(STAR)
  const banner = (userId: string) => `新的收入¥${fen2yuan(teamIncomeOf(world(), userId))}`
  await openView(page, 'MinePromoter')
  await page.getByTestId('newTeamIncome').waitFor()
  await tap(page, '代理团队')
  await text(page, banner(STAR)).last().waitFor()
  await back(page)
  await page.getByTestId('newTeamIncome').waitFor({ state: 'detached' })
  await back(page)
  await page.evaluate(async () => (await (globalThis as any).globalData()).logout())
  await signIn(page, '13600006002')
  await fromMineTab(page, '代理团队')
  await text(page, banner(CONFIRMED_AGENT)).last().waitFor()
  await tap(page, '乔安')
  await text(page, '入驻 2 家').last().waitFor()
  assert.equal(await page.getByText('年费2/3').count(), 0)
})

const upload = async (page: Page, label: string) => {
  await tap(page, label)
  await choosePhoto(page)
}

test('a promoter rises to personal agent', async () => {
  const page = await signedIn(UPGRADABLE)
  await openView(page, 'MinePromoter')
  await tap(page, '升级为个人代理')
  await tap(page, '申请为个人代理')
  for (const label of ['上传正面照', '上传反面照']) {
    await upload(page, label)
    await until(
      async () => (await top(page).getByLabel('删除').count()) === (label === '上传正面照' ? 1 : 2),
      'the photo',
    )
  }
  await tap(page, '提交申请')
  await text(page, '代理申请审核中').last().waitFor()
  await control('promoterReview', { userId: UPGRADABLE, kind: 'agent', pass: false, reason: '照片模糊' })
  await text(page, '拒绝理由:照片模糊').last().waitFor()
  await tap(page, '提交申请')
  await text(page, '代理申请审核中').last().waitFor()
  await control('promoterReview', { userId: UPGRADABLE, kind: 'agent', pass: true })
  await onScreen(page, 'MinePromoter')
  await until(
    async () =>
      (await page.getByRole('button', { name: '升级为个人代理', includeHidden: true }).count()) === 0,
    'the offer to go',
  )
})

test('an invitee form sends a card with his data, and closes', async () => {
  const page = await signedIn(STAR)
  await openView(page, 'PromoterInviteExclusive')
  await top(page).getByLabel('分享', { exact: true }).click()
  await tap(page, '一键邀请')
  await upload(page, '上传头像')
  await text(page, '更换头像').last().waitFor()
  for (const [label, value] of Object.entries({
    姓名: '小王',
    电话: '13800000009',
    公司名称: '小王茶铺',
    职位: '店长',
  }))
    await page.getByPlaceholder(`请填写${label}`).fill(value)
  await tap(page, '发送邀请')
  await page.getByTestId('wechat').getByRole('button', { name: '发送' }).click()
  await onScreen(page, 'PromoterInviteExclusive')
  const [{ message }] = await control('wechatShares')
  assert.equal(message.title, '顾星河邀请您开通专属小程序')
  await page.goto(new URL(`/share/miniProgram?${message.path.split('?')[1]}`, page.url()).href)
  await page.getByText('受邀人：小王，邀请码：888888').waitFor()
})

test('the star follows an enterprise home, his rewards and his used coupons', async () => {
  const page = await signedIn(STAR)
  await openView(page, 'MinePromoter')
  await tap(page, '杭州松间果园有限公司')
  await text(page, '街坊们常来的果园。').last().waitFor()
  await picture(page, 'promoter-enterprise')
  await back(page)
  await top(page).getByRole('tab', { name: '收益提现' }).click()
  await tap(page, '限时奖励金')
  await text(page, /^距离过期还有9小时/)
    .last()
    .waitFor()
  await top(page).getByLabel('筛选 限时奖励金').click()
  await top(page).getByLabel('筛选 开始时间').click()
  assert.equal(await page.getByText('选择分润状态').count(), 0)
  await tap(page, '过期时间')
  await text(page, /^过期时间 \d{4}\./)
    .last()
    .waitFor()
  await back(page)
  await tap(page, '优惠券')
  await tap(page, '已使用')
  await text(page, '使用企业:杭州松间果园有限公司').last().waitFor()
  await picture(page, 'promoter-used-coupons')
})
