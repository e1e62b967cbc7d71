import { isLost, NO_REASON, reasonOr, whyFailed } from './answer'
import { listen } from './events'
import { encode, httpClient } from './httpClient'

const answerOf = async (status: number, body: string) => {
  global.fetch = (async () => new Response(body, { status })) as typeof fetch
  return httpClient.get('http://platform/path')
}

test('the ids of people, groups and rooms become texts, and nothing else does', async () => {
  const data = {
    list: [
      { id: 1, nickname: '阿珍', phone: 13800000001 },
      { id: 7, code: 'M1', userId: 1, merchantTypeStatus: 2, promoterId: 3 },
      { groupId: 5, owner: 1, type: 1, affiliations: [1, 2], maxusers: 2000 },
      { id: 6, owner: 1, status: 0 },
      { id: 330100, name: '杭州市' },
    ],
    order: { user: { id: 1, nickname: '阿珍' }, store: { userId: 2, count: 3 }, amount: 100, ids: [1] },
  }
  expect((await answerOf(200, JSON.stringify({ data }))).data).toEqual({
    list: [
      { id: '1', nickname: '阿珍', phone: 13800000001 },
      { id: 7, code: 'M1', userId: '1', merchantTypeStatus: 2, promoterId: '3' },
      { groupId: '5', owner: '1', type: 1, affiliations: ['1', '2'], maxusers: 2000 },
      { id: '6', owner: '1', status: 0 },
      { id: 330100, name: '杭州市' },
    ],
    order: { user: { id: '1', nickname: '阿珍' }, store: { userId: '2', count: 3 }, amount: 100, ids: [1] },
  })
  expect((await answerOf(200, '{"data":[1,2]}')).data).toEqual(['1', '2'])
})

test('null counts as left out, but for a list that is needed and for what tells something by its key', async () => {
  const data = {
    skus: null,
    order: null,
    services: null,
    merchant: { merchantTypeAudit: null, merchantTypeStatus: 1, status: null, tagName: null, name: '' },
    card: { status: null },
    types: [{ sort: null, typeName: null }, null],
    BANK: null,
    stepOnlineOnce: null,
    id: 5,
    userId: null,
    nickname: '阿珍',
  }
  expect((await answerOf(200, JSON.stringify({ data }))).data).toEqual({
    skus: [],
    merchant: { merchantTypeAudit: null, merchantTypeStatus: 1, status: null, name: '' },
    card: {},
    types: [{ sort: null }, null],
    BANK: null,
    stepOnlineOnce: null,
    id: '5',
    nickname: '阿珍',
  })
})

test.each([
  [401, '<html>login</html>', 401],
  [403, '', 403],
  [502, '"bad gateway"', 502],
  [504, '{"timestamp":1,"status":504,"error":"Gateway Timeout","path":"/order"}', 504],
  [200, '<html>wifi</html>', 500],
])('an answer of status %i without a record, %s, fails with %i', async (status, body, expected) => {
  const heard = jest.fn()
  const stop = listen('http', heard)
  const answer = await answerOf(status, body)
  stop()
  expect(answer).toMatchObject({ success: false, status: expected, resultCode: 'http.error', data: null })
  expect(JSON.parse(heard.mock.calls[0][0]).status).toBe(expected)
})

test('a request that the phone repeats after a long sleep does not end the session', async () => {
  const refused = jest.fn()
  const stop = listen('http', refused)
  const now = jest.spyOn(Date, 'now')
  const sent = Date.now()
  global.fetch = (async () => {
    now.mockReturnValue(sent + 900_000)
    return new Response('{"resultCode":"shiro.digest.error"}', { status: 401 })
  }) as typeof fetch
  expect(isLost(await httpClient.get('http://platform/path'))).toBe(true)
  now.mockRestore()
  stop()
  expect(refused.mock.calls.map(([report]) => JSON.parse(report).resultCode)).toEqual(['http.error'])
})

test('a text with half an emoji is sent all the same', () => {
  expect(decodeURIComponent(encode({ text: '小店\ud83c', whole: '🎉' }))).toBe('text=小店\ufffd&whole=🎉')
})

test('a refusal without a reason says something, and screens that know more say that', async () => {
  const { success, message } = await answerOf(400, '{"resultCode":"wrong"}')
  expect([success, message]).toEqual([false, NO_REASON])
  expect([reasonOr(message, '名片编辑失败'), reasonOr('已过期', '名片编辑失败')]).toEqual([
    '名片编辑失败',
    '已过期',
  ])
  expect(`提交失败，${whyFailed(message)}`).toBe('提交失败，请稍后再试')
})
