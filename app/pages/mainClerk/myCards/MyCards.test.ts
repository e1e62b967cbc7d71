import { succeeded } from '../../../core/answer'
import { Screen } from '../../../core/hooks/useScreen'
import { d } from '../../../core/state'
import { api } from '../api'
import { MyCards } from './MyCards'

test('a category that has lost its last card gives way to all cards', async () => {
  d.user = { id: 'me' } as never
  const listed = jest.spyOn(api, 'pageClerkMineListByFilter').mockResolvedValue(succeeded([], '', ''))
  const named = jest.spyOn(api, 'getClerkTagCodeList')
  jest.spyOn(api, 'getMineClerk').mockResolvedValue(succeeded({}, '', ''))
  const cards = new MyCards(new Screen())
  cards.changeFilter({ tagCode: 'tea' })
  for (const [code, chosen] of [
    ['tea', 'tea'],
    ['fruit', undefined],
  ]) {
    named.mockResolvedValue(succeeded([{ name: '', code }], '', ''))
    await cards.reload()
    expect(listed.mock.calls.at(-1)![0].tagCode).toBe(chosen)
  }
})
