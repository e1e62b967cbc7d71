import type { LiveRecordingFile } from '../../app/core/types/live'
import { DAY } from '../../app/core/utils/dates'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { goodsPhoto } from '../pictures/address'
import { stillOf } from '../storage/stills'
import { PLACE, storeObject } from '../storage/store'
import { sendCommand } from './commands'
import { joinSegments } from './ffmpeg'
import type { Segment } from './Playlist'
import { demoFilm, liveRooms, newKey, type StoredRoom } from './rooms'
import { recordingTable } from './table'

export interface StoredRecording extends Omit<LiveRecordingFile, 'isPlay'> {
  chatroomId: string
}

interface Task {
  name: string
  startTime: number
  segments: Segment[]
}

/** The recordings of all rooms, newest first. */
export const recordings = piece(world =>
  recordingTable.map(
    ({ room, name, icons, film }, place): StoredRecording => ({
      chatroomId: room,
      file_id: `R${place + 1}`,
      file_name: name,
      file_bg: goodsPhoto(words(icons), 1),
      video_url: demoFilm(film),
      createdTime: world.now() - (place + 1) * 3 * DAY,
    }),
  ),
)

export const playRecording = (room: StoredRoom, file: StoredRecording): void => {
  const { description, bgUrl } = room
  const { file_name, file_bg, video_url } = file
  room.internals.playing = { file_name, file_bg, description, bgUrl }
  room.recordingUrl = video_url
}

/** The host's client has given the room the recording's title and cover. They go with it. */
export const stopPlaying = (room: StoredRoom): void => {
  const { playing } = room.internals
  room.recordingUrl = ''
  room.internals.playing = undefined
  if (!playing) return
  const { file_name, file_bg, description, bgUrl } = playing
  if (room.description === file_name) room.description = description
  if ([room.bgUrl, room.auditUrl].includes(file_bg))
    Object.assign(room, { bgUrl, auditUrl: '', bgStatus: 1, auditStatus: 1 })
}

/** The recordings that are being made, by room id. */
export const tasks = piece(() => new Map<string, Task>())

export const recordSegment = (world: World, room: StoredRoom, segment: Segment): void => {
  tasks(world).get(room.id)?.segments.push(segment)
}

const save = async (world: World, room: StoredRoom, { name, segments }: Task) => {
  const video = { type: 'video/mp4', name: `${name}.mp4`, body: await joinSegments(segments) }
  const still = await stillOf(video, 0)
  const wasReset = liveRooms(world).get(room.id) !== room
  if (wasReset) return
  // The storage answers everybody, so the address of a private room's recording must not be guessed. A
  // cover can become public, and so has a name of its own.
  const [videoKey, coverKey] = [`recordings/${newKey()}.mp4`, `recordings/${newKey()}.jpg`]
  storeObject(world, videoKey, video)
  storeObject(world, coverKey, still)
  recordings(world).unshift({
    chatroomId: room.id,
    file_id: newKey(),
    file_name: name,
    file_bg: PLACE + coverKey,
    video_url: PLACE + videoKey,
    createdTime: world.now(),
  })
  sendCommand(world, room, 'recording')
}

/** Ends the room's recording and saves it; the room is told when that is done. Answers whether one ran. */
export const stopTask = (world: World, room: StoredRoom): boolean => {
  const task = tasks(world).get(room.id)
  tasks(world).delete(room.id)
  if (task?.segments.length)
    save(world, room, task).catch(error => console.error('A recording was lost', error))
  return Boolean(task)
}
