import { failed } from './answer'
import { listen } from './events'
import { collectApi } from './favourites'
import { httpClient } from './httpClient'

test('a failure shows its message, unless its caller handles it', async () => {
  const refused = failed(400, 'x', '已经收藏过了')
  jest.spyOn(httpClient, 'post').mockImplementation(async (_url, _params, _success, failure) => {
    failure?.(refused.status, refused.resultCode, refused.message, null)
    return refused
  })
  const shown: string[] = []
  const stop = listen('toast', ({ message }) => shown.push(message))
  const key = { contentCode: 'E1', type: 'event' } as const
  const handle = jest.fn()
  await collectApi.addToMyCollect(key, null, handle)
  expect([shown, handle.mock.calls.length]).toEqual([[], 1])
  await collectApi.addToMyCollect(key)
  expect(shown).toEqual(['已经收藏过了'])
  stop()
})

test('what is a favourite already counts as added: the answer to the first tap may have been lost', async () => {
  jest.spyOn(httpClient, 'post').mockResolvedValue(failed(400, 'duplicate_error', '已经收藏过了') as never)
  expect((await collectApi.addToMyCollect({ contentCode: 'E1', type: 'event' })).success).toBe(true)
})

test.each([
  ['company', true, ['cancelFocus']],
  ['event', true, ['cancelCollection']],
  ['news', true, ['cancelCollection']],
  ['news', false, []],
] as const)('letting go of a favourite of the kind %s (done: %s) tells %j', async (type, success, events) => {
  const answer = { ...failed(success ? 200 : 400, '', ''), success }
  jest.spyOn(httpClient, 'post').mockResolvedValue(answer as never)
  const heard: string[] = []
  const stops = (['cancelFocus', 'cancelCollection'] as const).map(name =>
    listen(name, () => heard.push(name)),
  )
  await collectApi.cancelCollect({ contentCode: '1', type })
  for (const stop of stops) stop()
  expect(heard).toEqual(events)
})
