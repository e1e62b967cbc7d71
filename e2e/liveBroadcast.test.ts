import assert from 'node:assert/strict'
import { test } from 'node:test'
import { messengerCalls } from '../app/core/calls/messenger'
import { sendCommand } from '../server/live/commands'
import { recordings, tasks } from '../server/live/recordings'
import { findRoom, openRooms } from '../server/live/rooms'
import { enterRoom, hostInRoom, hostOnAir, pictureIs, tap, videoOf } from './liveRooms'
import {
  control,
  onScreen,
  person,
  picture,
  pressEscape,
  signedIn,
  toastShown,
  top,
  until,
  world,
} from './person'
import { text } from './steps'

test('a guest sees and hears the host, through a pause and a back key, until he closes', async () => {
  const [host, guest] = await Promise.all([hostOnAir(), person()])
  await text(guest, '直播').click()
  await text(guest, '今晚开仓').scrollIntoViewIfNeeded()
  await enterRoom(guest)
  await top(guest).getByText('今晚开仓').waitFor()
  await pictureIs(guest, 'moving')
  await guest.mouse.click(180, 300)
  await until(async () => (await videoOf(guest))?.isHeard, 'sound')

  await tap(host, '暂停直播')
  await pictureIs(guest, 'still')
  await tap(host, '开始直播')
  await tap(host, '资料库')
  await top(host).getByText('文件列表').waitFor()
  await picture(host, 'host-files', { atOnce: true })
  await pressEscape(host)
  await top(host).getByText('文件列表').waitFor({ state: 'detached' })
  await pressEscape(host)
  await top(host).getByText('确定要关闭直播间吗？').waitFor()
  await picture(host, 'host-back', { atOnce: true })
  await pictureIs(guest, 'moving')

  await tap(host, '确定关闭')
  await onScreen(host, 'LiveStartSet')
  await top(guest).getByText('直播已结束').waitFor()
  await picture(guest, 'ended', { atOnce: true })
  assert.ok(!openRooms(world()).some(room => room.id === '9001'))
  await tap(guest, '退出')
  await until(async () => !(await guest.getByText('今晚开仓').count()), 'a list without the room')
})

test('a recording is saved, takes over the room, and resumes where the viewer left it', async () => {
  const [host, viewer] = await Promise.all([hostOnAir(), person()])
  await enterRoom(viewer)
  await tap(host, '开始录制')
  await until(() => (tasks(world()).get('9001')?.segments.length ?? 0) >= 6, 'six seconds of recording')
  await tap(host, '停止录制')
  await toastShown(host, '“保存在更多-录播管理”')
  const [saved] = recordings(world())

  await tap(host, '更多')
  await picture(host, 'host-more', { atOnce: true })
  await tap(host, '录播管理')
  await top(host).getByText(saved.file_name).waitFor()
  await top(host).getByRole('button', { name: '在直播间播放' }).first().click()
  await tap(host, '关闭并播放')
  await tap(host, '返回')
  await toastShown(host, '设置成功，录播开始')
  const played = async () => {
    const video = await videoOf(viewer)
    return video?.src.endsWith(saved.video_url) ? video : null
  }
  await until(async () => ((await played())?.currentTime ?? 0) > 1, 'the recording')
  const { duration } = (await played())!
  assert.ok(duration > 5 && duration < 10, `${duration} s`)

  // Held at a known place, because a film this short would start over while the viewer leaves.
  await viewer
    .locator('video')
    .last()
    .evaluate(async (video: HTMLVideoElement) => {
      video.pause()
      video.currentTime = 3.5
      await new Promise(done => video.addEventListener('seeked', done))
    })
  await tap(viewer, '关闭直播间')
  await onScreen(viewer, 'Main')
  await viewer.evaluate(() =>
    document.addEventListener(
      'seeked',
      ({ target }) => Object.assign(globalThis, { resumedAt: (target as any).currentTime }),
      { capture: true, once: true },
    ),
  )
  await enterRoom(viewer)
  await viewer.waitForFunction(() => 'resumedAt' in globalThis)
  assert.equal(Math.floor(await viewer.evaluate(() => (globalThis as any).resumedAt)), 3)
})

test('pushed goods and files reach the viewer, and the two talk', async () => {
  const [host, viewer] = await Promise.all([hostOnAir(), signedIn('1001')])
  await enterRoom(viewer)
  await top(host).getByText('林晓岚 进入直播间').waitFor()
  await top(viewer).getByText('聊点啥吧…').click()
  await viewer.getByPlaceholder('请输入消息').fill('有 货 吗')
  await tap(viewer, '发送')
  await top(host).getByText('有货吗').waitFor()

  await tap(host, '商品')
  await top(host).getByRole('button', { name: '推送商品' }).first().click()
  await top(host).getByText('首页展示').waitFor()
  await picture(host, 'host-goods', { atOnce: true })
  await pictureIs(viewer, 'moving')
  await picture(viewer, 'viewer-card', { atOnce: true })
  await top(viewer).getByText('讲解中').click()
  await onScreen(viewer, 'MerchantProduct')
  await viewer.locator('video[src^="blob:"]').waitFor({ state: 'detached' })
  await pressEscape(viewer)
  await until(async () => (await videoOf(viewer))?.isHeard, 'sound after the return')

  await tap(host, '关闭面板')
  await tap(host, '资料库')
  await top(host).getByRole('button', { name: '推送资料' }).first().click()
  const pushedFile = top(viewer).getByLabel('推送的资料')
  await pushedFile.waitFor()
  assert.equal(await top(viewer).getByText('讲解中').count(), 0)

  await tap(host, '撤下资料')
  await pushedFile.waitFor({ state: 'detached' })
  await top(host).getByRole('button', { name: '推送资料' }).first().click()
  await pushedFile.waitFor()
  const latecomer = await person()
  await enterRoom(latecomer)
  await top(latecomer).getByLabel('推送的资料').waitFor()
  await tap(host, '关闭面板')
  await tap(host, '关闭直播间')
  await tap(host, '确定关闭')
  await tap(host, '开始直播')
  await onScreen(host, 'LivePushRoomView')
  await tap(host, '开始直播')
  await pushedFile.waitFor({ state: 'detached' })
})

test('when the minutes run out the room stays off the air, also after a reconnect', async () => {
  await control('liveTime', { roomId: '9008', liveDuration: 89 })
  const host = await hostInRoom('2018')
  await tap(host, '开始直播')
  await host.getByText('总计1.50小时，已使用时长1.48小时，剩余时长1分钟').waitFor()
  await tap(host, '继续开播')
  await toastShown(host, '加载成功，直播开始')
  await control('liveNetwork', { roomId: '9008' })
  await toastShown(host, '当前网络质量很糟糕')
  await control('clock', { milliseconds: 60_000 })
  await host.getByText('当前您的直播时长已用完，请升级店铺等级或购买直播时长以继续直播').waitFor()
  await picture(host, 'host-overdue', { atOnce: true })

  // With minutes again, only the client keeps the camera off the air.
  await control('liveTime', { roomId: '9008', timePack: 200 })
  const sockets: string[] = []
  host.on('websocket', socket => sockets.push(socket.url()))
  await control('line', { silent: true })
  await until(() => sockets.length, 'a new push line')
  await control('line', {})
  await until(() => world().line.countInRoom('9008'), 'the host back in his room')
  assert.deepEqual(
    sockets.filter(url => url.includes('/live/push')),
    [],
  )
  assert.equal(findRoom(world(), '9008').status, 0)
})

test('a ban tells host and viewer, and ends the recording', async () => {
  const [host, viewer] = await Promise.all([hostOnAir(), person()])
  await enterRoom(viewer)
  await tap(host, '开始录制')
  await until(() => tasks(world()).size && world().line.countInRoom('9001') === 2, 'a recording and a viewer')
  await control('liveBan', { roomId: '9001', reason: '违规宣传' })
  await viewer.getByText('该直播间因违反规定已被禁播').waitFor()
  await host.getByText('您的直播间已经被禁播，禁播原因：违规宣传。').waitFor()
  assert.equal(tasks(world()).size, 0)
  await tap(host, '关闭')
  await onScreen(host, 'LiveStartSet')
})

test('a look into the own live room leaves no video playing', async () => {
  const host = await hostInRoom('1002')
  const leave = async () => {
    await tap(host, '关闭直播间')
    await tap(host, '确定关闭')
    await onScreen(host, 'LiveStartSet')
  }
  await leave()
  const playing = await host.evaluateHandle(() => {
    const videos: HTMLVideoElement[] = []
    const create = document.createElement.bind(document)
    document.createElement = ((name: string, options?: ElementCreationOptions) => {
      const element = create(name, options)
      if (element instanceof HTMLVideoElement) videos.push(element)
      return element
    }) as typeof document.createElement
    return () => videos.filter(video => !video.paused).length
  })
  await tap(host, '开始直播')
  await until(() => playing.evaluate(count => count()), 'the picture of the camera')
  await leave()
  await until(async () => !(await playing.evaluate(count => count())), 'the end of the picture')
})

test('a new title stands over the room before the platform has answered with it', async () => {
  const host = await hostInRoom('1002')
  await tap(host, '编辑')
  await onScreen(host, 'LiveInfoEditor')
  await top(host).getByPlaceholder('请填写直播间标题').fill('新标题')
  await control('next', { path: '/im/chatroom/info', status: 500 })
  await tap(host, '保存')
  await onScreen(host, 'LivePushRoomView')
  await top(host).getByText('新标题').waitFor()
})

test('a host who has looked into his room as a viewer still hears it', async () => {
  const host = await hostOnAir()
  const viewer = await signedIn('1005')
  await enterRoom(viewer)
  await enterRoom(host)
  const { path } = messengerCalls.leaveRoom
  await control('next', { path, delay: 1000 })
  await Promise.all([host.waitForResponse(answer => answer.url().includes(path)), pressEscape(host)])
  await onScreen(host, 'LivePushRoomView')
  const room = findRoom(world(), '9001')
  // He needs a moment to be back in it.
  await until(async () => {
    await control('say', { from: '1005', to: room.id, text: '有人吗' })
    sendCommand(world(), room, 'merchandise', { code: '1', title: '脐橙' })
    return (
      (await text(host, '脐橙').isVisible()) &&
      text(host, /有人吗/)
        .first()
        .isVisible()
    )
  })
})
