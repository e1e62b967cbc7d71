import { succeeded } from './answer'
import { listen } from './events'
import { httpClient } from './httpClient'
import { message, messageCheck, taskCounts } from './olderMessages'
import { d } from './state'

const answerWith = (data: unknown) =>
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(data, '', '') as any)

beforeEach(() => {
  d.user = { id: '7' } as any
})
afterEach(() => {
  d.user = null
})

test('answered messages replace known ones, and the list is turned round', async () => {
  d.messageUserList = [
    { id: '1', type: 'user', readed: 0 },
    { id: '2', type: 'user', readed: 0 },
  ]
  answerWith({
    list: [
      { id: '1', readed: 1 },
      { id: '3', readed: 0 },
    ],
  })
  await message('user', 1, 20)
  expect(d.messageUserList.map(one => [one.id, one.readed])).toEqual([
    ['3', 0],
    ['2', 0],
    ['1', 1],
  ])
  d.messageBiddingList = [{ id: '9', type: 'bidding', readed: 0 }]
  messageCheck()
  expect([d.newMessageUserCount, d.newMessageCount]).toEqual([2, 3])
  d.biddingChannelEnable = false
  messageCheck()
  expect(d.newMessageCount).toBe(2)
})

test('task counts are added up by part and state', async () => {
  answerWith([{ role: 'ds', status: 'active', results: [{ count: 2 }, { count: 3 }] }])
  const heard: number[] = []
  const stop = listen('newTaskCount', count => heard.push(count))
  await taskCounts([{}])
  expect([d.task_ds_active, heard]).toEqual([5, [5]])
  stop()
})
