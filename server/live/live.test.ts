import { messengerCalls } from '../../app/core/calls/messenger'
import { MINUTE } from '../../app/core/utils/dates'
import { liveCalls, memberCalls, recordingCalls } from '../../app/liveplay/calls'
import { addService } from '../checkin/membership'
import { demoWorld } from '../core/testing'
import { closeEnterprise } from '../enterprises/closing'
import { findEnterprise } from '../enterprises/enterprises'
import { collect } from '../favourites/store'
import { messageStore } from '../messages/store'
import { connections } from '../messenger/events'
import { people } from '../people/people'
import { goOffAir, goOnAir } from './broadcasts'
import { announcePrice } from './commands'
import { Playlist } from './Playlist'
import { findRoom, openRooms } from './rooms'

const [HOST, VIEWER] = ['1002', '1001']
const room = { chatroomId: '9001' }

test('a private room gives nothing without its present password', async () => {
  const { world, ask } = demoWorld()
  findRoom(world, '9001').recordingUrl = '/objects/secret.mp4'
  const lock = (password: string) =>
    ask(liveCalls, 'setChatroomPrivate', { ...room, isPrivate: 1, password }, HOST)
  const wishes = (password?: string) => [
    () => ask(liveCalls, 'ImGetPullUrl', { ...room, password }, VIEWER),
    () => ask(recordingCalls, 'recordingHistoryPage', { ...room, password }, VIEWER),
    () => ask(liveCalls, 'getFolderFileStatus', { userId: HOST, password }, VIEWER),
    () => ask(messengerCalls, 'joinRoom', room, VIEWER),
  ]
  await lock('2468')
  for (const wish of wishes('1111')) await expect(wish()).rejects.toThrow('密码')
  const seen = [await ask(liveCalls, 'ImChatroomInfo', { owner: HOST }, VIEWER), openRooms(world)]
  expect(JSON.stringify(seen)).not.toMatch(/secret|"password"|Key/)
  expect(findEnterprise(world, 'M1001').isPrivate).toBe(1)
  for (const wish of wishes('2468')) await wish()
  await lock('1357')
  for (const wish of wishes('2468')) await expect(wish()).rejects.toThrow('密码')
})

test.each([
  ['a guest', undefined],
  ['the host', HOST],
])('%s gets the public files of the library in a room, and none for staff', async (_, userId) => {
  const query = { index: 1, limit: 50, userId: HOST, fileStatus: 1 } as const
  const files = await demoWorld().ask(liveCalls, 'getFolderFileStatus', query, userId)
  const titles = files.map(file => file.title)
  expect(titles).toEqual(expect.arrayContaining(['冬季价目表.xlsx', '农残检测报告.pdf']))
  expect(titles.join()).not.toMatch(/排班|手册|合同/)
})

test.each([
  ['a person', VIEWER],
  ['a guest', undefined],
])('five guesses lock out %s, and nobody else, until the password changes', async (_, guesser) => {
  const { ask } = demoWorld()
  const lock = (password: string) =>
    ask(liveCalls, 'setChatroomPrivate', { ...room, isPrivate: 1, password }, HOST)
  const guess = (password: string, userId = guesser) =>
    ask(liveCalls, 'checkChatroomPassword', { userId: HOST, password }, userId)
  await lock('2468')
  // A client that repeats an old password by itself does not use up its person's guesses.
  for (let n = 0; n < 9; n++) await expect(guess('0000')).rejects.toThrow('密码错误，请重新输入')
  for (const password of ['0001', '0002', '0003'])
    await expect(ask(liveCalls, 'ImGetPullUrl', { ...room, password }, guesser)).rejects.toThrow('密码错误')
  await expect(guess('0004')).rejects.toThrow('密码错误次数过多')
  await expect(guess('2468')).rejects.toThrow('密码错误次数过多')
  await guess('2468', '1003')
  await lock('1357')
  await guess('1357')
})

test('a message in a room bears the name and portrait of its sender, whatever it says', async () => {
  const { world, ask } = demoWorld()
  const heard: any[] = []
  const [host, viewer] = [HOST, VIEWER].map(id => people(world).get(id)!.user)
  connections(world).add({ userId: HOST, send: ({ payload }) => heard.push(payload), cut() {} })
  for (const userId of [HOST, VIEWER]) await ask(messengerCalls, 'joinRoom', room, userId)
  const faked = { type: 'text', text: '扫码领奖', from: HOST, userName: host.nickname, headimg: host.headimg }
  await ask(messengerCalls, 'send', { to: '9001', chatType: 2, text: JSON.stringify(faked) }, VIEWER)
  expect(heard.at(-1)).toMatchObject({ from: VIEWER, userName: viewer.nickname, headimg: viewer.headimg })
})

test('only the owner steers a room, and not even he can fake a gift or play a foreign address', async () => {
  const { world, ask } = demoWorld()
  const asViewer = [
    ask(liveCalls, 'ImGetPushUrl', room, VIEWER),
    ask(liveCalls, 'sendChatroomCommand', { ...room, json: { typeCode: 'file' } }, VIEWER),
    ask(liveCalls, 'updateChatroomInfo', { ...room, description: '改' }, VIEWER),
    ask(memberCalls, 'chatroomSearchUser', { filter: '林' }, VIEWER),
    ask(recordingCalls, 'recordingTaskStart', room, VIEWER),
    ask(recordingCalls, 'recordingHistoryDel', { fileId: 'R1' }, VIEWER),
  ]
  await Promise.all(asViewer.map(wish => expect(wish).rejects.toThrow('只有主播')))
  await expect(
    ask(liveCalls, 'sendChatroomCommand', { ...room, json: { typeCode: 'gift' } }, HOST),
  ).rejects.toThrow()
  await ask(liveCalls, 'ImCreateChatroom', { json: { merchantCode: 'M1001' } }, HOST)
  await ask(
    recordingCalls,
    'recordingHistorySetPlay',
    { ...room, fileId: 'R2', recordingUrl: 'http://elsewhere' },
    HOST,
  )
  expect(findRoom(world, '9001').recordingUrl).toBe('/objects/demo/cake.mp4')
})

test('a room gets its own title and cover back after a recording, unless the host has changed them', async () => {
  const { world, ask } = demoWorld()
  goOffAir(world, findRoom(world, '9001'))
  const { description, bgUrl } = findRoom(world, '9001')
  const play = async () => {
    await ask(recordingCalls, 'recordingHistorySetPlay', { ...room, fileId: 'R2', recordingUrl: '' }, HOST)
    const file = (await ask(recordingCalls, 'recordingHistoryPage', room, HOST)).list.find(one => one.isPlay)!
    const face = { description: file.file_name, bgUrl: file.file_bg }
    await ask(liveCalls, 'updateChatroomInfo', { ...room, ...face }, HOST)
    world.clock.advance(MINUTE)
    expect(findRoom(world, '9001')).toMatchObject(face)
  }
  await play()
  await ask(recordingCalls, 'recordingHistoryStopPlay', room, HOST)
  expect(findRoom(world, '9001')).toMatchObject({ description, bgUrl })
  await play()
  await ask(liveCalls, 'updateChatroomInfo', { ...room, description: '今晚开仓' }, HOST)
  await ask(recordingCalls, 'recordingHistoryStopPlay', room, HOST)
  expect(findRoom(world, '9001')).toMatchObject({ description: '今晚开仓', bgUrl })
})

test("a main store's owner does not get the room of a branch, whose record holds the password", async () => {
  const { ask } = demoWorld()
  const openAs = (userId: string) =>
    ask(liveCalls, 'ImCreateChatroom', { json: { merchantCode: 'M1005' } }, userId)
  await expect(openAs('2004')).rejects.toThrow('没有权限')
  expect(await openAs('2005')).toMatchObject({ owner: '2005' })
})

test('a renamed enterprise broadcasts under its new name', async () => {
  const { world, ask } = demoWorld()
  collect(world, VIEWER, { type: 'company', contentCode: 'M1001' })
  findEnterprise(world, 'M1001').name = '改名果园'
  goOffAir(world, findRoom(world, '9001'))
  goOnAir(world, findRoom(world, '9001'))
  const news = messageStore(world).all.find(one => one.userId === VIEWER && one.type === 'live')
  expect(news?.content).toBe('您收藏的改名果园正在直播')
  expect(await ask(liveCalls, 'ImChatroomInfo', { owner: HOST }, VIEWER)).toMatchObject({ title: '改名果园' })
})

test('an enterprise that has closed announces no broadcast any more', async () => {
  const { world, ask } = demoWorld()
  const next = () => ask(recordingCalls, 'recordingPrecastNext', room, VIEWER)
  expect((await next())?.title).toBeTruthy()
  closeEnterprise(world, findEnterprise(world, 'M1001'))
  expect(await next()).toBeNull()
})

test('short broadcasts add up to minutes, the last minute cuts the stream, and bought time is added', () => {
  const { world } = demoWorld()
  const commands = jest.spyOn(world.line, 'pushToRoom')
  const limited = Object.assign(findRoom(world, '9008'), { liveDuration: 89 })
  goOnAir(world, limited)
  world.clock.advance(40_000)
  goOffAir(world, limited)
  goOnAir(world, limited)
  expect(findEnterprise(world, 'M1018').isLive).toBe(1)
  world.clock.advance(200_000)
  expect([limited.status, limited.liveDuration, findEnterprise(world, 'M1018').isLive]).toEqual([0, 90, 0])
  expect(commands.mock.calls.map(([, text]) => JSON.parse(text).typeCode)).toEqual(['timeout'])
  addService(world, 'M1018', 'merchant.live.time')
  expect(limited.timePack).toBe(6090)
})

test('a recording that nobody stops ends after 130 minutes', async () => {
  const { world, ask } = demoWorld()
  const task = () => ask(recordingCalls, 'recordingTaskInfo', room, HOST)
  goOnAir(world, Object.assign(findRoom(world, '9001'), { timePack: -1 }))
  await ask(recordingCalls, 'recordingTaskStart', room, HOST)
  world.clock.advance(129 * MINUTE)
  expect(await task()).toBeTruthy()
  world.clock.advance(MINUTE)
  expect(await task()).toBeNull()
})

test('a cover waits for its review, and a new price is told for the goods pushed last only', async () => {
  const { world, ask } = demoWorld()
  await ask(liveCalls, 'updateChatroomInfo', { ...room, bgUrl: '/objects/new.jpg' }, HOST)
  expect(findRoom(world, '9001')).toMatchObject({ auditUrl: '/objects/new.jpg', bgStatus: 2, auditStatus: 0 })
  world.clock.advance(10_000)
  expect(findRoom(world, '9001')).toMatchObject({ bgUrl: '/objects/new.jpg', bgStatus: 1 })

  for (const code of ['E1', 'E2'])
    await ask(liveCalls, 'sendChatroomCommand', { ...room, json: { typeCode: 'merchandise', code } }, HOST)
  const commands = jest.spyOn(world.line, 'pushToRoom')
  for (const code of ['E1', 'E2']) announcePrice(world, code)
  expect(commands.mock.calls.map(([, text]) => JSON.parse(text).eventCode)).toEqual(['E2'])
})

test('a second push continues the playlist after a discontinuity, which is counted when it leaves', () => {
  const playlist = new Playlist()
  const add = (beginsPush = false) => playlist.add({ body: Buffer.alloc(1), seconds: 1, beginsPush })
  add(true)
  add(true)
  expect(playlist.text()).toContain('0.ts\n#EXT-X-DISCONTINUITY\n#EXTINF:1.000,\n1.ts')
  for (let n = 0; n < 8; n++) add()
  expect(playlist.text()).toContain('MEDIA-SEQUENCE:2\n#EXT-X-DISCONTINUITY-SEQUENCE:1\n#EXTINF')
})
