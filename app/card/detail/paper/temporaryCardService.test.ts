import { succeeded } from '../../../core/answer'
import type { PaperCard } from '../../../core/calls/paperCards'
import { httpClient } from '../../../core/httpClient'
import { Edits } from '../../../core/utils/edits'
import { temporaryCardService } from './temporaryCardService'

test('a paper card keeps what another phone has saved meanwhile', async () => {
  const card = (change: object) =>
    ({
      id: '7',
      headimg: '/a.jpg',
      name: '宋雨桐',
      phone: '13800000001',
      company: '青禾鲜果',
      position: '店长',
      addr: '文三路1号',
      ...change,
    }) as PaperCard
  const pages = [[card({ id: '8' })], [card({ company: '青禾农场', position: '经理' })]]
  const get = jest.spyOn(httpClient, 'get')
  for (const list of pages) get.mockResolvedValueOnce(succeeded({ list, page: 2 }, '', '') as never)
  const save = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(card({}), '', '') as never)
  await temporaryCardService.editeClerk(card({ position: '老板' }), new Edits(card({})))
  expect(save.mock.lastCall?.[1]).toMatchObject(card({ company: '青禾农场', position: '老板' }))
})
