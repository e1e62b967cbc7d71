import { failed, succeeded } from '../answer'
import { httpClient } from '../httpClient'
import { deletionOf } from './deletion'

test.each([
  ['is gone', '-1', true],
  ['is still there', { id: '7' }, false],
])('a deletion without an answer counts as done where the card %s: %s', async (_, card, isDone) => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded(card, '', ''))
  expect((await deletionOf('7', Promise.resolve(failed(500, '', '')))).success).toBe(isDone)
})

test('a deletion that named no card has not happened', async () => {
  jest.spyOn(httpClient, 'get').mockResolvedValue(succeeded('-1', '', ''))
  expect((await deletionOf('', Promise.resolve(failed(400, '', '')))).success).toBe(false)
})
