import { forgetMessages } from '../../shell/unread'
import { succeeded } from '../answer'
import { httpClient } from '../httpClient'
import { leaveGroup } from '../im'
import { imNative } from '../native/im'
import { openView } from '../routing/open'
import { d } from '../state'
import { storage } from '../storage'
import { pushGroupCard } from './groupEntry'

jest.mock('../routing/open', () => ({ ...jest.requireActual('../routing/open'), openView: jest.fn() }))

const settled = () => new Promise(done => setTimeout(done))

const answerWith = (groups: object[]) => {
  for (const verb of ['get', 'post'] as const)
    jest.spyOn(httpClient, verb).mockResolvedValue(succeeded(groups, '', '') as never)
}

/** What a tap on the group entry of a card leads to: the id of the opened group, or the last report. */
const enter = async () => {
  const report = jest.fn()
  jest.mocked(openView).mockClear()
  await pushGroupCard(1, { merchantUserId: 'owner' }, report)
  await settled()
  return (jest.mocked(openView).mock.lastCall as any)?.[1].data.groupId ?? report.mock.lastCall[0].type
}

beforeEach(async () => {
  await storage.removeWhere(() => true)
  d.user = { id: 'me' } as never
  jest.spyOn(imNative, 'imLeaveGroup').mockImplementation((_id, success) => success())
})

test.each<[string, () => unknown, string]>([
  ['opens at once while nothing has happened', () => {}, 'G1'],
  ['is forgotten on leaving it', () => leaveGroup('G1'), 'apply'],
  ['is forgotten at a logout', forgetMessages, 'apply'],
])("the kept group of a card's enterprise %s", async (_, happen, outcome) => {
  answerWith([{ groupId: 'G1' }])
  expect(await enter()).toBe('G1')
  answerWith([])
  await happen()
  await settled()
  expect(await enter()).toBe(outcome)
})

test('a group that is found late opens over no other screen', async () => {
  answerWith([{ groupId: 'G1' }])
  const entering = enter()
  d.scenes = [{ key: 'elsewhere' }] as never
  expect(await entering).toBe('successful')
})
