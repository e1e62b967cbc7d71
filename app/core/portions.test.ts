import { failed, succeeded } from './answer'
import { inPortions } from './portions'

const chats = Array.from({ length: 400 }, (_, i) => ({ id: `${100_000 + i}`, type: 1 }))

test('long lists travel in addresses that every server takes, and come back whole and in order', async () => {
  const lengths: number[] = []
  const answer = await inPortions(chats, async json => {
    lengths.push(encodeURIComponent(json).length)
    return succeeded(JSON.parse(json) as typeof chats, '', '')
  })
  expect(answer.data).toEqual(chats)
  expect(Math.max(...lengths)).toBeLessThan(4100)
})

test('one failed portion fails them all', async () => {
  const refusal = failed(400, 'busy', '繁忙')
  const ask = jest
    .fn()
    .mockResolvedValue(succeeded([], '', ''))
    .mockResolvedValueOnce(refusal)
  expect(await inPortions(chats, ask)).toBe(refusal)
})
