import { changeFilters, isFiltered, listQuery } from './enterprises/listQuery'
import {
  cardPath,
  checkinInvitation,
  fallbackScene,
  INVITATIONS,
  invitationRecord,
} from './invite/invitations'
import { EMPTY_INVITEE, exclusiveForm, inviteeRefusal, smartCardForm } from './invite/inviteeForms'
import { countdownText } from './money/moneyTexts'
import { agentMark, detailTitle, roleName } from './team/roles'

const inviter = { code: 'U1', promoterCode: '88' }
const CHECKIN = '/pages/tabBar_enter/settled_in/settled_in?higherLevelCode=U1&recommender=88&checkInType='
const INVITE = 'pages/transfer/index?higherLevelCode=U1&promoterCode=88'

test.each([
  [
    checkinInvitation('ultimate'),
    { recommender: '88', checkInType: 'ultimate' },
    'U1$88$u',
    `${CHECKIN}ultimate`,
  ],
  [checkinInvitation(), { recommender: '88' }, 'U1$88$b', CHECKIN],
  [INVITATIONS.smartCard, { promoterCode: '88', key: 'edit365' }, 'U1$88', INVITE],
  [
    INVITATIONS.exclusive,
    { promoterCode: '88', key: 'exclusiveSettled', merchantType: 'pbc' },
    'U1$88',
    INVITE,
  ],
])('record, scene and paths of invitation %#', (invitation, record, scene, longPath) => {
  expect(invitationRecord(invitation, inviter, 'T')).toEqual({
    higherLevelCode: 'U1',
    batchShare: 'T',
    ...record,
  })
  expect(fallbackScene(invitation, inviter)).toBe(scene)
  expect(cardPath(invitation, inviter, 'T', null)).toBe(`${longPath}&batchShare=T`)
  expect(cardPath(invitation, inviter, 'T', 'b7')).toBe(`${longPath.split('?')[0]}?batchId=b7`)
})

const filled = {
  ...EMPTY_INVITEE,
  clerkHeadimg: 'a.jpg',
  clerkName: '小王',
  clerkPhone: '13800000009',
  name: '店'.repeat(50),
  clerkPosition: '店长',
  tagCode: 'tea',
  promoterCode: '88',
  lat: 30,
  lng: 120,
  addr: '文三路',
}

test.each([
  [{}, '', ''],
  [EMPTY_INVITEE, '请上传头像', '请上传头像'],
  [{ clerkPhone: '', name: '' }, '请填写公司名称', '请填写电话'],
  [{ clerkPhone: '123', name: '店'.repeat(51) }, '公司名称长度超过限制', '电话格式错误'],
  [{ tagCode: '', lat: 0 }, '请选择经营行业', ''],
  [{ lat: 0, promoterCode: '' }, '请定位地址', '请填写邀请码'],
  [{ addr: '' }, '请填写详细地址', ''],
])('the invitee forms tell the first fault of %j', (change, ...messages) => {
  expect([smartCardForm, exclusiveForm].map(form => inviteeRefusal(form, { ...filled, ...change }))).toEqual(
    messages,
  )
})

test('the list query sends whole days, and swaps a first day after the last', () => {
  const all = { startDay: null, endDay: null, cityId: null, tagCode: null }
  expect([isFiltered({}), listQuery({})]).toEqual([false, all])
  const first = changeFilters({ cityId: '510100' }, { startTime: new Date(2026, 2, 9) })
  expect(listQuery(first)).toEqual({ ...all, startDay: '20260309', cityId: '510100' })
  expect(listQuery(changeFilters(first, { endTime: new Date(2026, 0, 5) }))).toEqual({
    ...all,
    startDay: '20260105',
    endDay: '20260309',
    cityId: '510100',
  })
})

test.each([
  [{ partner: 1, start: 1, settleAble: true }, '汀岚之星', '', '汀岚之星详情'],
  [{ partner: 1, star: 1 }, '汀岚之星', '', '汀岚之星详情'],
  [{ partner: 1, settleAble: true }, '个人代理', '正式', '代理人详情'],
  [{ partner: 1 }, '个人代理', '临时', '代理人详情'],
  [{ star: 1, settleAble: true }, '推广员', '', '推广员详情'],
])('role texts of %j', (member, ...texts) => {
  expect([roleName(member), agentMark(member), detailTitle(member)]).toEqual(texts)
})

test.each([
  [-1, 2.9 * 24 * 60, '距离过期还有2天'],
  [-1, 90, '距离过期还有1小时30分'],
  [-1, 0.5, '已过期'],
  [-1, -3000, '已过期'],
  [1, 90, ''],
])('a reward of status %d with %d minutes left reads "%s"', (status, minutes, text) => {
  const now = 1_800_000_000_000
  expect(countdownText({ status, timeET: now + minutes * 60_000 }, now)).toBe(text)
})
