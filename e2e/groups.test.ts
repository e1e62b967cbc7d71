import assert from 'node:assert/strict'
import { test } from 'node:test'
import type { Page } from 'playwright-core'
import { groupCalls, groupManageCalls } from '../app/core/calls/groups'
import { messengerCalls } from '../app/core/calls/messenger'
import { staffOf } from '../server/cards/staff'
import { demoWorld } from '../server/core/testing'
import { findGroup, groups, mutedIn, pendingApplications } from '../server/groups/store'
import { inboxOf } from '../server/messenger/inboxes'
import { blocks } from '../server/messenger/sending'
import {
  control,
  onScreen,
  picture,
  pressEscape,
  signedIn,
  tapUntil,
  toastShown,
  top,
  until,
  world,
} from './person'
import { back, tap, text } from './steps'
import { holdAnswer } from './waiting'

const [OWNER, ADMIN, MEMBER, TEA_MAKER, TEA_SHOP, RUNNING_SHOP] = [
  '1002',
  '3001',
  '1005',
  '2002',
  '2003',
  '2007',
]
const FAMILY = '100001'
const FAMILY_NAME = '青禾鲜果大家庭'

const backTo = async (page: Page, to: Parameters<typeof onScreen>[1]) => {
  await pressEscape(page)
  await onScreen(page, to)
}
const named = (name: string) => [...groups(world()).values()].filter(group => group.name === name)

const atSessions = async (userId: string) => {
  const page = await signedIn(userId)
  await page.getByRole('tab', { name: /消息/ }).click()
  return page
}

const enter = async (page: Page, name: string) => {
  await tap(page, name)
  await top(page)
    .getByText(/^\(\d+\)$/)
    .waitFor()
  return page
}

const inChat = async (userId: string, name = FAMILY_NAME) => enter(await atSessions(userId), name)

const openSettings = async (page: Page) => {
  await top(page).getByLabel('群设置').click()
  await text(page, '屏蔽群消息').waitFor()
  return page
}

const inSettings = async (userId: string, name?: string) => openSettings(await inChat(userId, name))

const nameGroup = async (page: Page, name: string) => {
  await page.getByPlaceholder('请输入', { exact: true }).fill(name)
  await tap(page, '确定')
}

const openCreateMenu = async (userId: string) => {
  const page = await atSessions(userId)
  await tap(page, '我的群聊')
  await top(page).getByLabel('创建群聊').click()
  return page
}

test('the owner invites the other 25 runners, and every open chat shows one notice', async () => {
  const runner = await inChat('3009', '步云跑团')
  const page = await inSettings(RUNNING_SHOP, '步云跑团')
  await picture(page, 'groups-settings')
  await top(page).getByLabel('添加成员').click()
  await tap(page, '全选')
  await text(page, '共计25人').waitFor()
  await picture(page, 'groups-invite')
  await tap(page, '邀请成员')
  await text(page, '群聊信息(50人)').waitFor()
  await backTo(page, 'IMGroupChatPage')
  for (const one of [page, runner]) {
    const notice = top(one).getByText(/^欢迎"([^、]+、){19}[^、]+等25人"加入群聊$/)
    await notice.waitFor()
    assert.equal(await notice.count(), 1)
  }
  assert.ok(inboxOf(world(), '7147').has('100003'))
})

test('mute-all silences a member, but not while he is an administrator', async () => {
  const member = await inChat(MEMBER)
  const page = await inSettings(OWNER)
  const isMuted = () => mutedIn(world(), findGroup(world(), FAMILY)).includes(MEMBER)
  await top(page).getByRole('switch').first().click()
  await until(isMuted)
  await top(member).getByLabel('消息内容').fill('听得到吗')
  await tap(member, '发送')
  await text(member, '!').waitFor()
  assert.ok(
    !inboxOf(world(), OWNER)
      .get(FAMILY)!
      .messages.some(({ envelope }) => envelope.text === '听得到吗'),
  )
  await back(member)
  await enter(member, FAMILY_NAME)
  await text(member, '全员禁言中').waitFor()

  await tap(page, '管理员')
  await text(page, '群管理员').waitFor()
  await top(page).getByLabel('添加成员').click()
  await onScreen(page, 'IMAddAdministrator')
  await tap(page, '陆小满', '添加')
  await onScreen(page, 'IMAdministratorList')
  assert.ok(!isMuted())
  await text(member, '全员禁言中').waitFor({ state: 'detached' })
  await text(page, '陆小满').waitFor()
  await top(page).getByLabel('移除成员').click()
  await onScreen(page, 'IMDeleteAdministratorList')
  await tap(page, '陆小满', '移除')
  await until(isMuted)
})

test('an administrator renames the group and removes a member, who finds out when he writes', async () => {
  const member = await inChat(MEMBER)
  const page = await atSessions(ADMIN)
  await tap(page, '请输入会话名称')
  await top(page).getByPlaceholder('请输入会话名称').fill('青禾')
  await page.keyboard.press('Enter')
  await openSettings(await enter(page, FAMILY_NAME))
  const size = findGroup(world(), FAMILY).affiliations.length
  await top(page).getByLabel('移除成员').click()
  await onScreen(page, 'IMDeleteGroupMembers')
  await tap(page, '周启明')
  await top(page).getByPlaceholder('搜索').fill('xiaoman')
  await tap(page, '陆小满', '完成(1)')
  await page.getByText('确定删除陆小满1位成员？').waitFor()
  await page.getByText('确定', { exact: true }).click()
  await text(page, `群聊信息(${size - 1}人)`).waitFor()
  await tap(page, '群聊名称')
  await top(page).getByPlaceholder('请输入群名称').fill('青禾一家人')
  await tap(page, '保存')
  await onScreen(page, 'IMGroupChatSettings')
  await backTo(page, 'IMGroupChatPage')
  await text(page, '青禾一家人').waitFor()
  for (const list of ['SessionSearchView', 'Main']) {
    await backTo(page, list)
    await top(page).getByTestId('session-row').getByText('青禾一家人').waitFor()
  }

  await top(member).getByPlaceholder('说点什么…').fill('大家好')
  await tap(member, '发送')
  await toastShown(member, '你已不是该群成员')
  await text(member, '我的群聊').waitFor()
  await top(member)
    .getByText(/青禾鲜果大家庭|青禾一家人/)
    .waitFor({ state: 'detached' })
})

test('a member chooses his card, blocks the group and quits it', async () => {
  const page = await inSettings(MEMBER)
  await tap(page, '我在本群的名片', '小满爱喝茶')
  await page.getByText('确定', { exact: true }).click()
  await onScreen(page, 'IMGroupChatSettings')
  await text(page, '小满爱喝茶').first().waitFor()
  await top(page).getByRole('switch').click()
  await page.getByText(/^屏蔽期间的群消息不会补发/).waitFor()
  await picture(page, 'groups-block-question')
  assert.ok(!blocks(world()).has(`${MEMBER} ${FAMILY}`))
  await page.getByText('确定', { exact: true }).click()
  await until(() => blocks(world()).has(`${MEMBER} ${FAMILY}`))
  await top(page).getByRole('switch', { checked: true }).waitFor()
  await tap(page, '退出群聊')
  await page.getByText('确定', { exact: true }).click()
  await text(page, '我的群聊').waitFor()
  await text(page, FAMILY_NAME).waitFor({ state: 'detached' })
})

test('an owner without a group agrees to two applications, although the first audit fails', async () => {
  const page = await atSessions(TEA_SHOP)
  await tap(page, '加群申请', '任飞', '孙畅', '同意')
  await text(page, '是否创建企业群').waitFor()
  await picture(page, 'groups-prompt')
  await tap(page, '确定')
  await control('next', {
    path: groupManageCalls.postMultipleGroupsMerchantGroupApplyAudit.path,
    status: 500,
    message: '繁忙',
  })
  await text(page, '是否创建企业群').waitFor({ state: 'detached' })
  await nameGroup(page, '汀岚茶友')
  await toastShown(page, '创建群失败，名称不能包含“汀岚”')
  await page.getByPlaceholder('请输入', { exact: true }).fill('一盏茶友')
  await tapUntil(text(page, '确定'), text(page, '共计0人'))
  await toastShown(page, '繁忙')
  await toastShown(page, '创建成功，已同意入群申请')
  assert.deepEqual(
    named('一盏茶友').map(group => group.affiliations.length),
    [3],
  )
  await text(page, '请输入群名称').waitFor({ state: 'detached' })
  await pressEscape(page)
  await top(page)
    .getByRole('button', { name: /^加群申请\s*1$/ })
    .waitFor()
  await text(page, '一盏茶友').waitFor()
})

test('whoever cancels while her group is being founded has admitted nobody', async () => {
  const page = await atSessions(TEA_SHOP)
  await tap(page, '加群申请', '任飞', '同意', '确定')
  await text(page, '是否创建企业群').waitFor({ state: 'detached' })
  const { path } = groupCalls.postMultipleGroupsCreate
  const answer = await holdAnswer(page, path)
  const founded = page.waitForResponse(`**${path}`)
  await nameGroup(page, '一盏茶友')
  await tap(page, '取消')
  answer()
  await founded
  await tap(page, '拒绝')
  await toastShown(page, '已拒绝')
  assert.deepEqual(
    named('一盏茶友').map(group => group.affiliations.length),
    [1],
  )
})

test('a partner group is founded once, although adding its members fails at first', async () => {
  const page = await openCreateMenu('1006')
  await picture(page, 'groups-list')
  await tap(page, '创建合伙人群', '自选企业', '杭州青禾鲜果贸易有限公司')
  await onScreen(page, 'IMCreatePartnerGroup')
  await tap(page, '全选')
  await picture(page, 'groups-partners')
  await tap(page, '创建群聊')
  await control('next', { path: groupManageCalls.ImGroupJsonAddmember.path, status: 500, message: '繁忙' })
  await nameGroup(page, '华东小分队')
  await toastShown(page, '繁忙')
  await tapUntil(text(page, '创建群聊'), text(page, '华东小分队'))
  assert.deepEqual(
    named('华东小分队').map(group => group.affiliations.length),
    [staffOf(world(), 'M1001').length],
  )
})

test('a brand founds a group with its agents, removes one and dissolves it', async () => {
  const page = await openCreateMenu(TEA_MAKER)
  await tap(page, '创建企业群')
  await text(page, '已有企业群，暂且只能创建一个').waitFor()
  await picture(page, 'groups-second-enterprise-group')
  await back(page)
  await top(page).getByLabel('创建群聊').click()
  await tap(page, '创建代理群', '全选', '创建群聊')
  await nameGroup(page, '龙坞代理')
  await onScreen(page, 'IMMyGroupList')
  const agent = await atSessions(TEA_SHOP)
  await tap(agent, '我的群聊')
  await text(agent, '龙坞代理').waitFor()
  await enter(page, '龙坞代理')
  await top(page).getByLabel('群设置').click()
  await tap(page, '移除')
  await picture(page, 'groups-agents')
  await top(page)
    .getByLabel(/^移除.*一盏/)
    .click()
  await page.getByText('确定', { exact: true }).click()
  await text(page, '群聊设置（2人）').waitFor()
  await text(agent, '龙坞代理').waitFor({ state: 'detached' })
  await tap(page, '解散群聊')
  await page.getByText('确定', { exact: true }).click()
  await onScreen(page, 'IMMyGroupList')
  await text(page, '龙坞代理').waitFor({ state: 'detached' })
})

test("a request made at the messenger becomes an application through the owner's client", async () => {
  const applicant = await atSessions('1001')
  const page = await atSessions(OWNER)
  const entry = top(page).getByRole('button', { name: /^加群申请\s*13$/ })
  // A request reaches only a client whose messenger is connected, so it is repeated until one has.
  await until(async () => {
    await demoWorld(world()).ask(messengerCalls, 'applyToGroup', { conversationId: FAMILY }, '1001')
    await entry.waitFor({ timeout: 3000 }).catch(() => {})
    return entry.isVisible()
  }, 'the new application')
  assert.equal(pendingApplications(world(), 'M1001').length, 13)
  await entry.click()
  await onScreen(page, 'IMGroupApply')
  await tap(page, '林晓岚', '同意', '确定')
  await top(applicant).getByTestId('session-row').getByText(FAMILY_NAME).waitFor()
})

test('goods that are confirmed unchanged stay attached to a red envelope', async () => {
  const member = await inChat(MEMBER)
  const page = await inChat(OWNER)
  await top(page).getByLabel('更多').click()
  // An owner cannot complain about his own enterprise.
  await tap(page, '投诉')
  await onScreen(page, 'IMSingleChatPage')
  await picture(page, 'groups-owner-complains')
  await back(page)
  await tap(page, '红包')
  await top(page).getByLabel('总金额').fill('10')
  await top(page).getByLabel('红包个数').fill('3')
  await top(page).getByLabel('祝福语').fill('看完就领')
  await tap(page, '商品或动态，可不选')
  await top(page).getByLabel('选择商品').nth(1).click()
  await picture(page, 'groups-goods')
  await tap(page, '确认添加')
  await onScreen(page, 'IMSendRedEnvelopePage')
  await tapUntil(text(page, '添加附件'), text(page, '确认添加'))
  await tap(page, '动态')
  await top(page).getByLabel('选择动态').first().waitFor()
  await picture(page, 'groups-posts')
  await tap(page, '商品')
  await text(page, '确认添加').first().click()
  await tap(page, '塞钱进红包')
  await page.getByText('支付', { exact: true }).click()
  await top(member)
    .getByRole('button', { name: /看完就领.*任务红包/ })
    .click()
  await onScreen(member, 'MerchantProduct')
  await top(member).getByLabel('开红包').waitFor()
})
