import { succeeded } from '../answer'
import { httpClient } from '../httpClient'
import { d } from '../state'
import { eventAttend } from './eventAttend'

test('a guest who shares goods is not sent to the login', async () => {
  const post = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  const goods = { code: 'E1', typeCode: 'original' } as const
  d.user = null
  await eventAttend(goods)
  expect(post).not.toHaveBeenCalled()
  d.user = { id: 'me' } as never
  await eventAttend(goods)
  expect(post).toHaveBeenCalledTimes(1)
})
