import type { EpochSeconds } from '../../app/core/types/basics'
import type { LivePrecast, RecordingService } from '../../app/core/types/live'
import { recordingCalls } from '../../app/liveplay/calls'
import { boughtServices, servicesInForce } from '../checkin/membership'
import { LIVE_RECORDING } from '../checkin/offers'
import { answers, type Received } from '../core/answers'
import type { Context } from '../core/context'
import { chosenTitle } from '../core/names'
import { once } from '../core/once'
import { pageOf } from '../core/paging'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import { findEnterprise, isLiving } from '../enterprises/enterprises'
import { enteredRoom, ownRoom } from './access'
import { broadcasts } from './broadcasts'
import { coverIn, titleIn } from './fields'
import { nextPrecast, precasts, precastsOf } from './precasts'
import { playRecording, recordings, stopPlaying, stopTask, tasks } from './recordings'
import { BANNED, findRoom, liveRooms, newKey, ON_AIR } from './rooms'

/** Seconds after which a recording ends by itself. */
const LONGEST = 130 * 60

const recordingsOf = (world: World, chatroomId?: string) =>
  recordings(world).filter(one => one.chatroomId === chatroomId)

const serviceOf = (world: World, merchantCode = ''): RecordingService => {
  if (servicesInForce(world, merchantCode).includes(LIVE_RECORDING.code)) return 1
  if (boughtServices(world, merchantCode).some(one => one.serviceCode === LIVE_RECORDING.code)) return 0
  const room = [...liveRooms(world).values()].find(one => one.merchantCode === merchantCode)
  return room?.internals.recordingService ?? -1
}

const ownRecording = (context: Context, fileId?: string) => {
  const file = recordings(context.world).find(one => one.file_id === fileId) ?? refuse('录播不存在')
  return { file, room: ownRoom(context, file.chatroomId) }
}

const ownPrecast = (context: Context, id?: string) => {
  const precast = precasts(context.world).find(one => one.id === id) ?? refuse('预播不存在')
  ownRoom(context, precast.chatroomId)
  return precast
}

const announcementIn = (
  { title, bgUrl, beginTime }: Received<LivePrecast>,
  { world, user, origin }: Context,
) => {
  const seconds = Number(beginTime) as EpochSeconds
  if (!Number.isSafeInteger(seconds) || seconds * 1000 <= world.now()) refuse('开播时间必须大于当前时间')
  return {
    title: chosenTitle(world, user.id, titleIn(title)),
    bgUrl: coverIn(bgUrl, origin),
    beginTime: seconds,
  }
}

export const recordingEndpoints = answers(recordingCalls, {
  recordingTaskStart({ chatroomId, fileName }, context) {
    const { world } = context
    const room = ownRoom(context, chatroomId)
    if (serviceOf(world, room.merchantCode) !== 1) refuse('未开通直播录播增值服务')
    if (!broadcasts(world).has(room.id)) refuse('开始直播后才能录制')
    if (tasks(world).has(room.id)) refuse('已经在录制中')
    const task = {
      name: titleIn(fileName || findEnterprise(world, room.merchantCode).name),
      startTime: world.now(),
      segments: [],
    }
    tasks(world).set(room.id, task)
    world.after(LONGEST * 1000, () => tasks(world).get(room.id) === task && stopTask(world, room))
    return null
  },

  recordingTaskStop: ({ chatroomId }, context) =>
    stopTask(context.world, ownRoom(context, chatroomId)) ? null : refuse('当前没有录制任务'),

  recordingTaskInfo({ chatroomId }, context) {
    const task = tasks(context.world).get(ownRoom(context, chatroomId).id)
    return task ? { startTime: task.startTime } : null
  },

  recordingTemplateList: () => [{ templateName: 'MP4', duration: LONGEST }],

  recordingServiceCount: ({ merchantCode }, { world }) => serviceOf(world, merchantCode),

  recordingHistoryPage(query, context) {
    const room = enteredRoom(context, query.chatroomId, query.password)
    return pageOf(recordingsOf(context.world, room.id), query, file => ({
      ...file,
      isPlay: file.video_url === room.recordingUrl ? (1 as const) : (0 as const),
    }))
  },

  recordingHistoryCount: ({ chatroomId }, context) =>
    recordingsOf(context.world, ownRoom(context, chatroomId).id).length,

  /** The address that the caller sends is not used: a room plays its own recordings only. */
  recordingHistorySetPlay({ chatroomId, fileId }, context) {
    const { file, room } = ownRecording(context, fileId)
    if (room.id !== chatroomId) refuse('录播不存在')
    if (room.status === BANNED) refuse('直播间已被禁播')
    if (room.status === ON_AIR) refuse('当前正在直播中，无法播放录播视频')
    playRecording(room, file)
    return null
  },

  recordingHistoryStopPlay({ chatroomId }, context) {
    stopPlaying(ownRoom(context, chatroomId))
    return null
  },

  recordingHistoryDel({ fileId }, context) {
    const { file, room } = ownRecording(context, fileId)
    if (room.recordingUrl === file.video_url) stopPlaying(room)
    const all = recordings(context.world)
    all.splice(all.indexOf(file), 1)
    return null
  },

  recordingHistoryUpdateFile({ fileId, fileName, fileBg }, context) {
    const { file } = ownRecording(context, fileId)
    Object.assign(file, { file_name: titleIn(fileName), file_bg: coverIn(fileBg, context.origin) })
    return null
  },

  recordingPrecastPage: (query, context) =>
    pageOf(precastsOf(context.world, ownRoom(context, query.chatroomId).id), query),

  recordingPrecastNext({ chatroomId }, { world }) {
    const { id, merchantCode } = findRoom(world, chatroomId)
    if (!isLiving(findEnterprise(world, merchantCode))) return null
    return nextPrecast(world, id) ?? null
  },

  recordingPrecastInsert: once(precasts, (query, context) => {
    const chatroomId = ownRoom(context, query.chatroomId).id
    precasts(context.world).push({ id: newKey(), chatroomId, ...announcementIn(query, context) })
    return null
  }),

  recordingPrecastUpdate(query, context) {
    Object.assign(ownPrecast(context, query.id), announcementIn(query, context))
    return null
  },

  recordingPrecastDel({ id }, context) {
    const all = precasts(context.world)
    all.splice(all.indexOf(ownPrecast(context, id)), 1)
    return null
  },
})
