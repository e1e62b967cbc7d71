import { succeeded } from '../../core/answer'
import { Screen } from '../../core/hooks/useScreen'
import { httpClient } from '../../core/httpClient'
import { DAY, epochSeconds } from '../../core/utils/dates'
import { type LiveInfoParams, RoomInfo } from './RoomInfo'

const LATER = epochSeconds(Date.now() + DAY)

test.each<[string, LiveInfoParams, object, object]>([
  [
    'pre-broadcast',
    {
      chatroomId: '1',
      typePage: 'check',
      data: { id: '5', title: '采摘', bgUrl: '/a.jpg', beginTime: LATER },
    },
    { id: '5', title: '采摘', bgUrl: '/a.jpg', beginTime: LATER + 3600 },
    { id: '5', title: '桃子采摘', bgUrl: '/a.jpg', beginTime: LATER + 3600 },
  ],
  [
    'recording',
    { chatroomId: '1', data: { id: '1', file_id: '6', description: '采摘', bgUrl: '/a.jpg' } },
    { file_id: '6', file_name: '采摘', file_bg: '/b.jpg' },
    { fileId: '6', fileName: '桃子采摘', fileBg: '/b.jpg' },
  ],
])('a %s keeps what another phone has saved meanwhile', async (_, params, saved, sent) => {
  jest
    .spyOn(httpClient, 'get')
    .mockResolvedValue(succeeded({ list: [saved], index: 1, page: 1 }, '', '') as never)
  const save = jest.spyOn(httpClient, 'post').mockResolvedValue(succeeded(null, '', '') as never)
  const info = new RoomInfo(new Screen(), params, () => {})
  info.set({ title: '桃子采摘' })
  await info.save()
  expect(save.mock.lastCall?.[1]).toEqual(sent)
})
