import { cardConfigCalls } from '../../app/core/calls/cardConfig'
import { cardEditCalls } from '../../app/core/calls/cardHolder'
import { groupCalls, groupManageCalls } from '../../app/core/calls/groups'
import { merchantEditCalls } from '../../app/core/calls/merchantEdit'
import { profileCalls } from '../../app/core/calls/profile'
import { liveCalls, recordingCalls } from '../../app/liveplay/calls'
import { occasionCalls } from '../../app/pages/mainClerk/calls'
import { applicationCalls } from '../../app/promoter/calls'
import { applyCalls } from '../../app/team/recruit/calls'
import { enterWith } from '../account/outsideLogin'
import { provePhone } from '../account/phoneProofs'
import { application } from '../checkin/founding'
import { findEnterprise } from '../enterprises/enterprises'
import { contactOf } from '../groups/contacts'
import { people } from '../people/people'
import { chosenName } from './names'
import { demoWorld } from './testing'

const [OWNER, STRANGER, CARD_OWNER] = ['1002', '1004', '2013']
const NAME = '汀 岚·客\u200b服'

test.each<[string, any, string, object, string?]>([
  ['an account', profileCalls, 'profileEdit', { nickname: NAME }],
  ['a group', groupCalls, 'huanXinImGroupCreate', { json: { groupname: NAME, type: 3 } }],
  ['a renamed group', groupCalls, 'HuanXinImGroupUpdate', { groupId: '100001', name: NAME }],
  ['a member', groupManageCalls, 'imGroupChangeNickName', { json: { groupId: '100001', nickname: NAME } }],
  ['an enterprise', merchantEditCalls, 'bizMerchantEditItem', { item: 'shortName', value: NAME }],
  [
    'a smart card',
    cardConfigCalls,
    'editByType',
    { merchantType: '365', items: 'name', name: NAME },
    CARD_OWNER,
  ],
  ['a card', cardEditCalls, 'clerk_mine_info', { merchantCode: 'M1001', name: NAME }],
  ['an applicant', applyCalls, 'clerk_apply', { merchantCode: 'M1001', name: NAME }, STRANGER],
  ['a temporary card', occasionCalls, 'addTemporaryClerk', { name: NAME, headimg: 'a.png' }],
  ['an occasion', occasionCalls, 'clerk_situation_add', { groupName: NAME }],
  [
    'a promoter',
    applicationCalls,
    'biz_promoter_relation_add',
    { ownerCode: '888888', name: NAME },
    STRANGER,
  ],
  ['a live room', liveCalls, 'updateChatroomInfo', { chatroomId: '9001', description: NAME }],
  [
    'an announced broadcast',
    recordingCalls,
    'recordingPrecastInsert',
    { chatroomId: '9001', title: NAME, bgUrl: '/a.png', beginTime: 9_999_999_999 },
  ],
])('%s cannot be called like the platform', async (_, calls, name, params, userId = OWNER) => {
  await expect(demoWorld().ask(calls, name, params, userId)).rejects.toThrow('名称不能包含“汀岚”')
})

const SHOP = '杭州青禾鲜果贸易有限公司'
const TAKEN = '该名称属于其他企业，请换一个'

test.each([
  ['a stranger', CARD_OWNER, SHOP, TAKEN],
  ['a stranger', CARD_OWNER, '青禾 · 鲜果', TAKEN],
  ['a stranger', CARD_OWNER, '青禾鲜果的老客户', ''],
  ['its owner', OWNER, '青禾鲜果', ''],
  ['the owner of a branch', '2071', '麦田烘焙', ''],
  ['the owner of a branch', '2071', '麦田烘焙滨江店', TAKEN],
  ['the owner of the main store', '2070', '麦田烘焙湖滨店', ''],
  ['the owner of 汀岚企服', '5033', '上海汀岚企服咨询有限公司', ''],
  ['the owner of 汀岚企服', '5033', '汀岚企服客户群', ''],
  ['the owner of 汀岚企服', '5033', '汀岚', '名称不能包含“汀岚”'],
  ['the owner of 汀岚企服', '5033', '汀岚客服', '名称不能包含“汀岚”'],
])('%s (%s) founds the group %s: %s', async (_, userId, groupname, refusal) => {
  const { ask } = demoWorld()
  const founded = ask(groupCalls, 'huanXinImGroupCreate', { json: { groupname, type: 3 } }, userId)
  if (refusal) await expect(founded).rejects.toThrow(refusal)
  else await founded
})

test.each([SHOP, '李汀岚'])('who is called %s already may go on, also on his card', async name => {
  const { world, ask } = demoWorld()
  people(world).get(CARD_OWNER)!.user.nickname = name
  await ask(profileCalls, 'profileEdit', { nickname: name, sex: 1 }, CARD_OWNER)
  await ask(cardEditCalls, 'clerk_mine_info', { merchantCode: 'M1013', name }, CARD_OWNER)
})

test('an enterprise may have a short name again that is a part of its name', async () => {
  const { world, ask } = demoWorld()
  findEnterprise(world, 'M5033').shortName = '企服'
  await ask(merchantEditCalls, 'bizMerchantEditItem', { item: 'shortName', value: '汀岚企服' }, '5033')
})

test.each([NAME, SHOP])('whoever is called %s at WeChat is known by his phone number', nickname => {
  const { world } = demoWorld()
  const phone = '13900000099'
  provePhone(world, 'wechat', phone)
  const person = enterWith(world, { kind: 'wechat', id: 'new', nickname, headimg: '' }, phone)
  expect(person?.user.nickname).toBe('139****0099')
})

test('a name is one line, and one that was there before may stay', () => {
  const { world } = demoWorld()
  expect(chosenName(world, OWNER, '小满\r\n\n已付款\u202e')).toBe('小满 已付款 ')
  expect(chosenName(world, OWNER, NAME, NAME)).toBe(NAME)
})

test('a shop whose short name is a sign takes no other signs from anybody', () => {
  const { world } = demoWorld()
  findEnterprise(world, 'M1002').shortName = '-'
  expect(chosenName(world, OWNER, '🌸')).toBe('🌸')
})

test('an enterprise speaks under its name once somebody has checked that', () => {
  const { world } = demoWorld()
  const form = {
    name: '杭州小满果业有限公司',
    phone: '1',
    tagList: '["fruit"]',
    lat: '30',
    lng: '120',
    addr: 'A',
  }
  const unpaid = application(world, STRANGER, 'merchant', form)()
  const shown = () => contactOf(world, STRANGER).merchantName
  expect(shown()).toBe('')
  unpaid.status = 2
  expect(shown()).toBe('')
  unpaid.status = 1
  expect(shown()).toBe(form.name)
  unpaid.merchantType = '365'
  expect(shown()).toBe('')
})
