import { groupCalls, groupManageCalls } from '../../app/core/calls/groups'
import { messageCalls } from '../../app/core/calls/messages'
import { messengerCalls } from '../../app/core/calls/messenger'
import { userDataCalls } from '../../app/core/calls/userData'
import { MUTE_ALL_TIME } from '../../app/core/groups/groupRights'
import { teamCountCalls } from '../../app/team/calls'
import { cards, findCard, TEMPORARY } from '../cards/cards'
import { staffOf } from '../cards/staff'
import { everSignedIn } from '../core/sessions'
import { demoWorld } from '../core/testing'
import { missedSince } from '../messenger/events'
import { conversationsOf } from '../messenger/inboxes'
import { findGroup, groupApplications } from './store'

const calls = { ...groupCalls, ...groupManageCalls }
const groupId = '100001'
const [OWNER, ADMIN, MEMBER, OUTSIDER, TEA_OWNER] = ['1002', '3001', '1005', '1001', '2003']

const setUp = () => {
  const { world, ask, control } = demoWorld()
  const as = (userId: string, name: keyof typeof calls, params: object = {}): Promise<any> =>
    ask(calls, name, { groupId, ...params }, userId)
  const say = (from: string) => control('say', { from, to: groupId, text: '你好' })
  const conversation = (userId: string, id = groupId) =>
    conversationsOf(world, userId).find(one => one.userId === id)
  return { world, ask, control, as, say, conversation, group: findGroup(world, groupId) }
}

test.each<[string, keyof typeof calls, object, string]>([
  [MEMBER, 'ImGroupAddmember', { ids: [OUTSIDER] }, '没有权限'],
  [MEMBER, 'ImGroupRemovemembers', { ids: ['3002'] }, '没有权限'],
  [MEMBER, 'HuanXinImGroupMuteAdd', { ids: ['3002'] }, '没有权限'],
  [MEMBER, 'HuanXinImGroupUpdate', { name: '新名' }, '没有权限'],
  [ADMIN, 'ImGroupRemovemembers', { ids: ['3002', OWNER] }, '不能移除'],
  [ADMIN, 'HuanXinImGroupMuteAdd', { ids: [OWNER] }, '不能禁言'],
  [ADMIN, 'im_group_addGroupAdmin', { userId: MEMBER }, '没有权限'],
  [ADMIN, 'ImGroupDelete', {}, '没有权限'],
  [ADMIN, 'postMultipleGroupsMerchantGroupApplyAudit', { ids: ['4'], userId: OWNER, status: 1 }, '权'],
  [ADMIN, 'getMultipleGroupsMerchantGroupApplyPage', { merchantCode: 'M1001' }, '权'],
  [
    OWNER,
    'postMultipleGroupsMerchantGroupApplyAudit',
    { ids: ['4'], status: 1, groupId: '100002' },
    '自己的企业群',
  ],
  [OWNER, 'postMultipleGroupsMerchantGroupApplyAudit', { ids: ['1'], status: 1 }, '已处理'],
  [OWNER, 'huanXinImGroupCreate', { json: { groupname: '二群', type: 1 } }, '已有企业群'],
  [OWNER, 'postMultipleGroupsCreate', { groupname: '二群', type: 1, merchantCode: 'M1001' }, '已有企业群'],
  [OWNER, 'postMultipleGroupsCreate', { groupname: ' ', type: 3, merchantCode: 'M1001' }, '请填写群名称'],
  [TEA_OWNER, 'huanXinImGroupCreate', { json: { groupname: '代理', type: 2 } }, '无法创建代理群'],
  [OUTSIDER, 'huanXinImGroupCreate', { json: { groupname: '合伙', type: 3, owner: OWNER } }, '持有名片'],
  [OUTSIDER, 'ImGroupAddmembedr', { userId: OUTSIDER }, '群主同意'],
  [OWNER, 'ImGroupAddmembedr', { userId: OUTSIDER }, '只能邀请'],
  [OWNER, 'ImGroupAddmember', { ids: [OUTSIDER] }, '只能邀请'],
  [OWNER, 'postMultipleGroupsAddUsers', { users: { [OUTSIDER]: '7001' } }, '只能邀请'],
  [
    OUTSIDER,
    'postMultipleGroupsMerchantGroupApplyAdd',
    { merchantCode: 'M1001', clerkId: '7001' },
    '自己的名片',
  ],
  [OUTSIDER, 'HuanXinImGroupMembersList', {}, '不是该群成员'],
  [
    MEMBER,
    'postMultipleGroupsMerchantGroupApplyAdd',
    { merchantCode: 'M1001', clerkId: '7001' },
    '已是该群成员',
  ],
])('%s is refused %s %j', async (userId, name, params, message) => {
  const { as, group } = setUp()
  const before = JSON.stringify(group)
  await expect(as(userId, name, params)).rejects.toThrow(message)
  expect(JSON.stringify(group)).toBe(before)
})

test('with a temporary card nobody founds a group, and into one of partners come only colleagues', async () => {
  const { as, world } = setUp()
  const card = findCard(world, '7001')
  const found = (userId: string) =>
    as(userId, 'huanXinImGroupCreate', { json: { groupname: '合伙', type: 3 } })
  cards(world).set('temporary', { ...card, id: 'temporary', userId: OUTSIDER, merchantCode: TEMPORARY })
  await expect(found(OUTSIDER)).rejects.toThrow('持有名片')
  const own = await found(MEMBER)
  await as(MEMBER, 'ImGroupAddmember', { groupId: own, ids: [ADMIN] })
  await expect(as(MEMBER, 'ImGroupAddmember', { groupId: own, ids: [OUTSIDER] })).rejects.toThrow('只能邀请')
  expect(findGroup(world, own).affiliations).toEqual([MEMBER, ADMIN])
})

test('a head store invites the owners of its branches into its group, and nobody else outside', async () => {
  const { as, world } = setUp()
  const invite = (ids: string[]) => as('2004', 'ImGroupAddmember', { groupId: '100006', ids })
  await invite(['2005', '2006'])
  await expect(invite([OUTSIDER])).rejects.toThrow('只能邀请')
  expect(findGroup(world, '100006').affiliations.slice(-2)).toEqual(['2005', '2006'])
})

test('two groups of the same name stay two, once the first has members', async () => {
  const { as } = setUp()
  const found = () => as(MEMBER, 'huanXinImGroupCreate', { json: { groupname: '合伙', type: 3 } })
  const first = await found()
  expect(await found()).toBe(first)
  await as(MEMBER, 'ImGroupAddmember', { groupId: first, ids: [ADMIN] })
  expect(await found()).not.toBe(first)
})

test("an administrator's update changes the name only, and a card holder joins by himself only while that is open", async () => {
  const { as, group } = setUp()
  await as(ADMIN, 'HuanXinImGroupUpdate', { name: '新名', verify: 1, headimg: 'x' })
  expect([group.name, group.verify, group.headimg === 'x']).toEqual(['新名', 0, false])
  await as(MEMBER, 'leaveGroup')
  await as(MEMBER, 'ImGroupAddmembedr', { userId: MEMBER })
  await as(MEMBER, 'leaveGroup')
  await as(OWNER, 'HuanXinImGroupUpdate', { name: '新名', verify: 1 })
  await expect(as(MEMBER, 'ImGroupAddmembedr', { userId: MEMBER })).rejects.toThrow('群主同意')
})

test('mute-all follows offices and newcomers, and ends with its time', async () => {
  const { as, say, world, control } = setUp()
  await as(OWNER, 'HuanXinImGroupMuteAdd', { ids: [MEMBER], duration: MUTE_ALL_TIME })
  await as(OWNER, 'HuanXinImGroupMuteRemove', { ids: [ADMIN] })
  control('groupApplication', { merchantCode: 'M1001', userId: OUTSIDER, status: 1 })
  for (const userId of [MEMBER, OUTSIDER]) expect(() => say(userId)).toThrow('禁言')
  await as(OWNER, 'im_group_addGroupAdmin', { userId: MEMBER })
  for (const userId of [MEMBER, OWNER]) say(userId)
  await as(OWNER, 'im_group_deletGroupAdmin', { userId: MEMBER })
  expect(() => say(MEMBER)).toThrow('禁言')
  world.clock.advance(MUTE_ALL_TIME)
  say(MEMBER)
})

test('a blocked group brings nothing until the block is lifted', async () => {
  const { ask, say, conversation, world } = setUp()
  const heard = () => [conversation(MEMBER)?.count, missedSince(world, MEMBER, 0).length]
  const block = (isBlocked: boolean) =>
    ask(messengerCalls, 'setBlock', { conversationId: groupId, isBlocked }, MEMBER)
  await block(true)
  // A second phone of his does not know of the block yet, and switches it on too.
  await block(true)
  say(OWNER)
  say(OWNER)
  expect(heard()).toEqual([0, 0])
  await block(false)
  say(OWNER)
  expect(heard()).toEqual([1, 1])
})

test('a full group takes nobody, and whoever is removed loses conversation and office', async () => {
  const { as, say, conversation, group } = setUp()
  for (const userId of [MEMBER, '3002']) await as(userId, 'leaveGroup')
  group.maxusers = group.affiliations.length + 1
  await expect(as(OWNER, 'ImGroupAddmember', { ids: [MEMBER, '3002'] })).rejects.toThrow('已满')
  await as(OWNER, 'ImGroupAddmember', { ids: [MEMBER, ADMIN] })
  await as(OWNER, 'ImGroupRemovemembers', { ids: [ADMIN] })
  say(OWNER)
  expect([conversation(MEMBER)?.count, conversation(ADMIN), group.admins]).toEqual([1, undefined, []])
  expect(() => say(ADMIN)).toThrow('不是该群成员')
})

test('cards follow founding and dissolving, and ids are never used again', async () => {
  const { as, world, conversation } = setUp()
  const found = () => as(TEA_OWNER, 'huanXinImGroupCreate', { json: { groupname: '茶友', type: 1 } })
  const card = [...cards(world).values()].find(one => one.merchantCode === 'M1003')!
  const first = await found()
  expect([card.groupId, conversation(TEA_OWNER, first)?.count]).toEqual([first, 0])
  await as(TEA_OWNER, 'ImGroupDelete', { groupId: first })
  expect([card.groupId, conversation(TEA_OWNER, first)]).toEqual([undefined, undefined])
  expect(await found()).not.toBe(first)
})

test('the group of a partner who is dismissed goes on under the owner of the enterprise', async () => {
  const { ask, as, world, conversation } = setUp()
  const id = await as(MEMBER, 'postMultipleGroupsCreate', {
    groupname: '小组',
    type: 3,
    merchantCode: 'M1001',
  })
  await as(MEMBER, 'ImGroupAddmember', { groupId: id, ids: [ADMIN] })
  const card = [...cards(world).values()].find(one => one.userId === MEMBER && one.merchantCode === 'M1001')!
  await ask(teamCountCalls, 'delectClerk', { id: card.id, merchantCode: 'M1001' }, OWNER)
  expect(findGroup(world, id)).toMatchObject({ owner: OWNER, affiliations: [ADMIN, OWNER] })
  expect([conversation(MEMBER, id), conversation(ADMIN, id)?.count]).toEqual([undefined, 1])
})

test('the invitation filters tell newcomers from former members', async () => {
  const { as, world, group } = setUp()
  const count = async (condition: string) =>
    (await as('2007', 'getMultipleGroupsClerkPage', { groupId: '100003', condition, limit: 100 })).count
  await as('3009', 'leaveGroup', { groupId: '100003' })
  expect(staffOf(world, 'M1007')).toHaveLength(50)
  expect([await count('all'), await count('current'), await count('never')]).toEqual([50, 26, 25])
  // A partner who is new in this group may be in that of another enterprise.
  group.affiliations = group.affiliations.filter(userId => userId !== MEMBER)
  const { list } = await as(OWNER, 'getMultipleGroupsClerkPage', { condition: 'never', limit: 100 })
  expect(list.map(({ userId }: { userId: string }) => userId)).toEqual([MEMBER])
})

test('an application raises the counter, and agrees by itself only for an owner who never came', async () => {
  const { ask, control, world } = setUp()
  everSignedIn(world).add(OWNER)
  for (const merchantCode of ['M1001', 'M1002'])
    control('groupApplication', { merchantCode, userId: OUTSIDER })
  expect(() => control('groupApplication', { merchantCode: 'M1001', userId: OUTSIDER })).toThrow('已提交申请')
  world.clock.advance(60_000)
  expect((await ask(messageCalls, 'messageUnReadCountTips', {}, OWNER))?.groupApplyCount).toBe(13)
  expect(findGroup(world, '100002').affiliations).toContain(OUTSIDER)
})

test("a branch's applications are not for the owner of its main store", async () => {
  const { as, control } = setUp()
  const [MAIN_OWNER, BRANCH_OWNER] = ['2004', '2005']
  const ids = [await control('groupApplication', { merchantCode: 'M1005', userId: OUTSIDER })]
  const list = (userId: string) =>
    as(userId, 'getMultipleGroupsMerchantGroupApplyPage', { merchantCode: 'M1005', status: [0] })
  await expect(list(MAIN_OWNER)).rejects.toThrow('没有权限')
  await expect(
    as(MAIN_OWNER, 'postMultipleGroupsMerchantGroupApplyAudit', { ids, status: 1, groupId: '100006' }),
  ).rejects.toThrow('没有权限')
  expect((await list(BRANCH_OWNER)).count).toBe(1)
})

test('an owner can hand on only a join request that was really made', async () => {
  const { ask, world } = setUp()
  const handOn = () =>
    ask(userDataCalls, 'HuanXinImGroupApply', { json: { groupId, userId: OUTSIDER } }, OWNER)
  await expect(handOn()).rejects.toThrow('不存在')
  await ask(messengerCalls, 'applyToGroup', { conversationId: groupId }, OUTSIDER)
  await handOn()
  expect(groupApplications(world).at(-1)).toMatchObject({ userId: OUTSIDER, status: 0 })
})
