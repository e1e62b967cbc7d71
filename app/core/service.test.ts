import { succeeded } from './answer'
import { get, gives, givesNothing, givesOrNull } from './call'
import { httpClient } from './httpClient'
import { service } from './service'

test.each([
  ['a record', gives<object>, null, false],
  ['a number', gives<number>, 0, true],
  ['a record or null', givesOrNull<object>, null, true],
  ['nothing', givesNothing, null, true],
])('a row that gives %s', async (_, payload: () => unknown, data, isSuccess) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(data, '', ''))
  const [success, failure] = [jest.fn(), jest.fn()]
  const answer = await service({ row: get('/row', () => ({}), payload) }).row(success, failure)
  expect([answer.success, success.mock.calls.length, failure.mock.calls.length]).toEqual(
    isSuccess ? [true, 1, 0] : [false, 0, 1],
  )
})
