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
