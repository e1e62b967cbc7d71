import { dialogs } from '../dialog'
import { listen } from '../events'
import { d } from '../state'
import { businessCardGroup, queryThereEnterpriseGroup } from './groups'

const OWN = 0
const OTHER = 1
const ENTERPRISE = { merchantName: '青禾鲜果' }
const settled = () => new Promise(setImmediate)

const opened: string[] = []
const toasts: string[] = []
listen('NavView', ({ name }) => opened.push(name!))
listen('toast', ({ message }) => toasts.push(message))

/** Answers by the end of their path. */
let answers: Record<string, { status?: number; message?: string; data?: unknown }>
let asked: string[]

beforeEach(() => {
  opened.length = toasts.length = 0
  asked = []
  answers = {}
  d.user = { id: '1', merchantType: 'merchant', merchantTypeStatus: 1 } as any
  global.fetch = jest.fn(async (url: string) => {
    const path = new URL(url).pathname.replace(/.*\/im\/group\//, '')
    asked.push(path)
    const { status = 200, ...record } = answers[path] ?? {}
    return { status, json: async () => record }
  }) as any
})

test('two taps make one group', async () => {
  answers.create = { data: 'G1' }
  await Promise.all([businessCardGroup(OWN, ENTERPRISE), businessCardGroup(OWN, ENTERPRISE)])
  expect([asked, opened, d.mainGroupId]).toEqual([['create'], ['IMGroupChatPage'], 'G1'])
})

test('a refused creation can be tried again', async () => {
  answers.create = { status: 400, message: '繁忙' }
  await businessCardGroup(OWN, ENTERPRISE)
  global.fetch = jest.fn(() => Promise.reject(new Error('offline')))
  await businessCardGroup(OWN, ENTERPRISE)
  d.user!.merchantTypeStatus = -1
  await businessCardGroup(OWN, ENTERPRISE)
  d.user!.merchantType = '365'
  await businessCardGroup(OWN, ENTERPRISE)
  expect(toasts).toEqual([
    '繁忙',
    '网络请求失败，请稍后再试',
    '您还未入驻，无法创建企业群',
    '当前企业角色暂无权限创建企业群',
  ])
})

test.each([
  ['a member enters', { data: { groupId: 'G2', affiliations: ['1'] } }, ['IMGroupChatPage'], []],
  ['a group without members stays shut', { data: { groupId: 'G2', affiliations: [] } }, [], []],
  ['a dissolved group', { status: 400, message: '无此群信息!' }, [], ['该群已解散，请刷新后重试！']],
])("another enterprise's group: %s", async (_, info, screens, messages) => {
  answers.info = info
  await businessCardGroup(OTHER, { ...ENTERPRISE, groupId: 'G2' })
  await settled()
  expect([opened, toasts]).toEqual([screens, messages])
})

test('whoever has to ask for a group is offered to apply for it', async () => {
  answers.info = { data: { groupId: 'G2', affiliations: ['2'], verify: 1 } }
  answers['member/add'] = { status: 400, message: '入群需要群主同意' }
  const entry = businessCardGroup(OTHER, { ...ENTERPRISE, groupId: 'G2' })
  d.scenes = [...d.scenes]
  await entry
  expect([asked, dialogs()]).toEqual([['info'], []])
  await businessCardGroup(OTHER, { ...ENTERPRISE, groupId: 'G2' })
  expect([dialogs()[0]?.description, toasts]).toEqual(['您还未入群，申请加入群！', []])
})

test("somebody is added to the user's own group only while it is open", async () => {
  const group = { groupId: 'G1', type: 1, owner: '1' }
  answers.joined = { data: [{ ...group, verify: 1 }] }
  await queryThereEnterpriseGroup('5')
  expect(toasts).toEqual([])
  answers.joined = {
    data: [
      { ...group, verify: 0 },
      { ...group, owner: '2' },
    ],
  }
  await queryThereEnterpriseGroup('5')
  expect(toasts).toEqual(['加入群成功'])
})
