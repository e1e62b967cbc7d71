import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { addressBookCalls, clerkListCalls } from '../app/pages/mainClerk/calls'
import { addPartnerCard, findCard } from '../server/cards/cards'
import { collections } from '../server/cards/holder'
import { drag } from './finger'
import { enterBusiness, signIn } from './login'
import {
  control,
  onScreen,
  openView,
  picture,
  pressEscape,
  signedIn,
  takesTaps,
  toastShown,
  top,
  until,
  world,
} from './person'
import { scan } from './shareSteps'
import { back, backToTabs, choosePhoto, field, tab, tap, text } from './steps'

const owner = () => signedIn('5100', { business: true })

const bookRow = (page: Page, clerkId: string) =>
  top(page)
    .getByTestId('book-row')
    .filter({ hasText: findCard(world(), clerkId).name })

test('both address books follow an exchange without a pull', async () => {
  const [asked, asker] = await Promise.all([
    signedIn('2002', { business: true }),
    signedIn('2008', { business: true }),
  ])
  await tab(asked, '通讯录').click()
  await tab(asker, '通讯录').click()
  await openView(asker, 'WorkCard', { id: '7002' })
  await toastShown(asker, '收藏成功')
  await asker.getByText('已收藏对方名片，赶紧交换名片吧').first().waitFor({ state: 'attached' })
  await takesTaps(asker)
  await tap(asker, '名片交换')
  await top(asker).getByRole('radio').first().waitFor()
  await tap(asker, '确定交换')
  await toastShown(asker, '提出交换名片成功')
  await pressEscape(asker)
  await onScreen(asker, 'Main')
  await bookRow(asker, '7002').getByText('已申请').waitFor()

  const entry = top(asked).getByRole('button', { name: '交换名片申请' })
  await entry.getByText('1', { exact: true }).click()
  await onScreen(asked, 'ExchangeClerkRecord')
  const offer = top(asked).getByTestId('exchange').filter({ hasText: '苏晚晴' })
  await offer.getByText('同意').click()
  await offer.getByText('已同意').waitFor()
  await bookRow(asker, '7002').getByText('已互相收藏').waitFor()
  await back(asked)
  await bookRow(asked, '7008').getByText('已互相收藏').waitFor()
  assert.equal(await entry.innerText(), '交换名片申请')
})

test('an offer that comes while the offers show counts until it shows', async () => {
  const page = await signedIn('2002', { business: true })
  await tab(page, '通讯录').click()
  const entry = top(page).getByRole('button', { name: '交换名片申请' })
  await entry.click()
  await text(page, '宋知行').waitFor()
  const { path } = addressBookCalls.getApplyList
  const asked = async () =>
    (await control('received')).filter((call: { path: string }) => call.path === path).length
  const offerUnseen = async (clerkId: string) => {
    const before = await asked()
    await control('next', { path, status: 500 })
    await control('cardExchange', { clerkId, hisClerkId: '7002' })
    await until(async () => (await asked()) > before, 'the load that fails')
  }
  await offerUnseen('7008')
  await back(page)
  await entry.getByText('1', { exact: true }).click()
  await text(page, '苏晚晴').waitFor()
  await offerUnseen('7010')
  await drag(page, [180, 300], [180, 700])
  await text(page, '拒绝').nth(2).waitFor()
  await back(page)
  assert.equal(await entry.innerText(), '交换名片申请')
})

test('an offer that nobody answers expires in the open address book', async () => {
  await control('cardExchange', { clerkId: '7008', hisClerkId: '7002' })
  const page = await signedIn('2008', { business: true })
  await tab(page, '通讯录').click()
  await bookRow(page, '7002').getByText('已申请').waitFor()
  await control('clock', { milliseconds: 8 * 86_400_000 })
  await bookRow(page, '7002').getByText('申请交换时间已过期').waitFor()
})

test('an accepted applicant is counted, listed and welcomed', async () => {
  const [page, applicant] = await Promise.all([
    signedIn('1002', { business: true }),
    signedIn('2003', { business: true }),
  ])
  await field(applicant, '展开更多').click()
  await tap(applicant, '成为合伙人')
  await onScreen(applicant, 'MerchantClerkSearch')
  await top(applicant).getByPlaceholder('搜索企业名称').fill('青禾')
  await applicant.keyboard.press('Enter')
  await until(async () => (await text(applicant, '申请').count()) === 1, 'the one enterprise')
  await tap(applicant, '申请')
  await onScreen(applicant, 'MerchantClertApply')
  await field(applicant, '添加图片').click()
  await choosePhoto(applicant)
  await field(applicant, '更换图片').waitFor()
  await tap(applicant, '提交申请')
  await toastShown(applicant, '提交名片申请成功！')
  await onScreen(applicant, 'MerchantClerkSearch')
  await back(applicant)
  await onScreen(applicant, 'Main')
  await field(applicant, '收起菜单').click()
  await tap(applicant, '名片管理')
  await onScreen(applicant, 'MerchantClerkTeam')
  await text(applicant, '审核中').first().waitFor()
  await tab(page, '消息').click()
  await text(page, '青禾鲜果大家庭').waitFor()
  await openView(page, 'IMMerchantClerksManager', { showHead: true })
  await text(page, '阿木').first().waitFor()
  await openView(page, 'MerchantClerkTeam')
  await top(page).getByTestId('applications-dot').waitFor()
  const count = Number(
    (
      await top(page)
        .getByText(/^团队成员\(/)
        .innerText()
    ).replace(/\D/g, ''),
  )
  await tap(page, '申请列表')
  await onScreen(page, 'MerchantClerkApplyList')
  await top(page).getByText('同意', { exact: true }).first().click()
  await text(applicant, '审核中').waitFor({ state: 'detached' })
  await until(async () => JSON.stringify(await control('received')).includes('加入群聊'))
  await back(page)
  await text(page, `团队成员(${count + 1})`)
    .first()
    .waitFor()
  await openView(page, 'IMMerchantClerksManager', { showHead: true })
  await top(page).getByTestId('card-row').filter({ hasText: '何小满' }).getByLabel('名片二维码').waitFor()
  await backToTabs(page)
  await text(page, /欢迎"何小满"加入群聊$/).waitFor()
})

test('an occasion is created with the third card, and joined once', async () => {
  const [page, guest] = await Promise.all([signedIn('1005', { business: true }), signedIn('2003')])
  const [first, second] = ['7026', '7033'].map(id => findCard(world(), id))
  addPartnerCard(world(), 'M1003', { ...first, id: first.userId, nickname: '第三张' })
  first.merchantCode = 'temporary'
  second.status = 2
  await tap(page, '名片管理')
  await onScreen(page, 'MerchantClerkTeam')
  await tap(page, '新建场合')
  await top(page).getByRole('radio').filter({ hasText: '第三张' }).click()
  await tap(page, '完成创建')
  await text(page, '场合人数: 1').waitFor()
  await page.getByTestId('loading').waitFor({ state: 'detached' })
  await text(page, '前往场合').click({ trial: true })
  const code = await top(page).getByTestId('occasion-code').screenshot()
  await tap(page, '前往场合')
  await onScreen(page, 'MerchantClerkOccasionDetail')
  await back(page)
  await onScreen(page, 'MerchantClerkTeam')
  const join = async () => {
    await scan(guest, code)
    await onScreen(guest, 'MerchantClerkOccasionJoin')
    await top(guest).getByRole('radio').waitFor()
    await top(guest).getByRole('button', { name: '加入场合' }).click()
  }
  await join()
  await top(guest)
    .getByText(/\(2\)$/)
    .waitFor()
  await join()
  await toastShown(guest, '加入场合失败 重复加入')
})

test('全选 collects the twenty cards that can be collected', async () => {
  const page = await owner()
  const held = () => collections(world()).filter(one => one.userId === '5100').length
  const before = held()
  await openView(page, 'MerchantClerkOccasionDetail', { groupId: '3' })
  await tap(page, '批量收藏')
  await top(page).getByTestId('member').nth(2).hover()
  await until(async () => {
    await page.mouse.wheel(0, 900)
    return (await text(page, '刘一诺').count()) > 0
  })
  await tap(page, '全选')
  await tap(page, '存入名片夹')
  await toastShown(page, '收藏成功')
  assert.equal(held() - before, 20)
})

test('colleagues are names and pictures once the owner hides the cards', async () => {
  const [page, partner] = await Promise.all([owner(), signedIn('5202', { business: true })])
  const colleagues = () => openView(partner, 'IMMerchantClerksManager', { data: { merchantCode: 'M5100' } })
  await colleagues()
  await text(partner, '13600005201').first().waitFor()
  await back(partner)
  const settings = async () => {
    await openView(page, 'IMMerchantClerksManager', { showHead: true })
    await text(page, '安然').first().waitFor()
    return top(page).getByRole('switch', { name: '允许合伙人互看名片', checked: true })
  }
  await settings()
  const allowed = await settings()
  await allowed.click()
  await until(async () => JSON.stringify(await control('received')).includes('settings/set'))
  await back(page)
  await text(page, '安然').first().waitFor()
  await allowed.waitFor({ state: 'detached' })
  const answer = partner.waitForResponse(/clerk\/im\/list/)
  await colleagues()
  assert.doesNotMatch(await (await answer).text(), /"phone":"13600005201"/)
  await text(partner, '安然').first().waitFor()
  assert.equal(
    await top(partner)
      .getByText(/^136|区域经理/)
      .count(),
    0,
  )
})

test('a province narrows the stores of a chain and leaves its figures', async () => {
  const page = await owner()
  await top(page).getByText('公司经营点: 12').first().waitFor()
  await picture(page, 'card-tab')
  await top(page).getByText('智控总店').click()
  const sales = top(page)
    .getByTestId('figure')
    .filter({ hasText: '总销售额' })
    .getByText(/12\s*万元/)
  await sales.waitFor()
  await top(page).getByLabel('四川').click()
  await top(page).getByLabel('绵阳').waitFor()
  await until(async () => (await top(page).getByTestId('store').filter({ visible: true }).count()) === 3)
  await sales.waitFor()
  await picture(page, 'chain-province')
})

test('of 2,000 partners at most 200 rows are mounted, also after a letter was touched', async () => {
  const page = await owner()
  for (let n = 0; n < 1960; n++)
    addPartnerCard(world(), 'M5100', {
      id: '5201',
      nickname: `${'安丁黄马孙王'[n % 6]}${n}`,
      phone: '',
      headimg: '',
    })
  await openView(page, 'IMMerchantClerksManager', { showHead: true })
  await text(page, '安然').first().waitFor()
  const rows = top(page).getByTestId('card-row')
  assert.ok((await rows.count()) <= 200)
  const letter = await top(page).getByLabel('字母索引').getByText('M').boundingBox()
  await top(page).getByLabel('字母索引').click({ trial: true })
  await page.mouse.click(letter!.x + 2, letter!.y + 4)
  await text(page, '马骁').first().waitFor()
  assert.ok((await rows.count()) <= 200)
})

test('the next user meets nothing of the last one', async () => {
  const page = await owner()
  await tap(page, '通讯录')
  await page.getByTestId('book-row').first().waitFor()
  await picture(page, 'address-book')
  await openView(page, 'IMMerchantClerksManager', { showHead: true })
  await text(page, '安然').first().waitFor()
  await openView(page, 'Setting')
  await top(page).getByText(/^退出/).last().click()
  const kept = () => page.evaluate(() => JSON.stringify({ ...localStorage }))
  await until(async () => !/安然|美食推荐官|创始人|\\"code\\":\\"all\\"/.test(await kept()))
  const { getMineClerk, pageClerkMineListByFilter, getClerkTagCodeList } = clerkListCalls
  const { getTagCodeByUserId, getClerkBook } = addressBookCalls
  const slow = [
    getMineClerk,
    pageClerkMineListByFilter,
    getClerkTagCodeList,
    getTagCodeByUserId,
    getClerkBook,
  ]
  for (const path of [...slow.map(call => call.path), '/cloud/clerk/im/list'])
    await control('next', { path, delay: 60_000, times: 10 })
  await signIn(page, '13900000003')
  await enterBusiness(page)
  await text(page, '名片管理').waitFor()
  await tab(page, '通讯录').click()
  await text(page, '交换名片申请').waitFor()
  assert.equal(await page.getByTestId(/card-tile|book-row/).count(), 0)
  assert.equal(await text(page, '全部').count(), 0)
  await openView(page, 'IMMerchantClerksManager', { data: { merchantCode: 'M5100' } })
  await text(page, '企业同事').waitFor()
  assert.equal(await page.getByText(/安然|宋知行/).count(), 0)
})
