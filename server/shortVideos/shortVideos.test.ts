import { feedCalls } from '../../app/core/calls/feeds'
import { radarCalls } from '../../app/core/calls/radar'
import { shortVideoCalls as calls } from '../../app/core/calls/shortVideos'
import { DELETED } from '../../app/core/types/source'
import { demoWorld } from '../core/testing'
import { findGoods } from '../goods/store'
import { shortVideos } from './store'

const OWNER = '1002'
const DELETED_GOODS = 'E10004'
const FILM = 'http://platform/objects/demo/fruit.mp4'

const request = (url = FILM, image?: string) => ({
  url,
  merchantCode: 'M1001',
  eventCodes: 'E10001',
  isDraft: 0,
  jsonUrl: [{ type: 'video', value: url, image }],
})

test('a video is reviewed by itself, anew after an edit, and counts its plays', async () => {
  const { world, ask } = demoWorld()
  const listed = async (merchantCode?: string) =>
    (await ask(feedCalls, 'getVideoListAsync', { merchantCode })).count
  await ask(calls, 'shortVideoPublish', { ...request(), description: '违规' }, OWNER)
  const [video] = shortVideos(world)
  const { id } = video
  world.clock.advance(10_000)
  expect([video.status, await listed(), await listed('M1001')]).toEqual([-1, 45, 25])
  await expect(ask(calls, 'getVideoInfoById', { id }, '1001')).rejects.toThrow('视频不存在')
  await ask(calls, 'shortVideoEdit', { ...request(), id }, OWNER)
  expect(video.status).toBe(0)
  world.clock.advance(10_000)
  await ask(radarCalls, 'collect_pingNewsView', { newsId: id }, '1001')
  expect(await ask(calls, 'getVideoInfoById', { id })).toMatchObject({ status: 1, playVolume: 1 })
})

const foreign = shortVideos(demoWorld().world).find(video => video.merchantCode !== 'M1001')!

test.each([
  ['a stranger', request(), '1001', '没有权限'],
  ['goods of another enterprise', { ...request(), eventCodes: foreign.eventCode }, OWNER, '本企业'],
  ['deleted goods', { ...request(), eventCodes: DELETED_GOODS }, OWNER, '已被删除'],
  ['a foreign video', request('http://elsewhere/objects/demo/fruit.mp4'), OWNER, '视频不存在'],
  ['a foreign cover', request(FILM, 'http://elsewhere/a.jpg'), OWNER, '封面不存在'],
])('publishing is refused for %s', (_, sent, user, message) => {
  const { world, ask } = demoWorld()
  findGoods(world, DELETED_GOODS).status = DELETED
  return expect(ask(calls, 'shortVideoPublish', sent, user)).rejects.toThrow(message)
})

test('a stranger neither lists nor deletes the videos of an enterprise', async () => {
  const { world, ask } = demoWorld()
  const ids = shortVideos(world)[0].id
  await expect(ask(calls, 'shortVideoDelete', { ids }, '1001')).rejects.toThrow('没有权限')
  await expect(ask(calls, 'getMerchantVideoList', { merchantCode: 'M1001' }, '1001')).rejects.toThrow(
    '没有权限',
  )
})
