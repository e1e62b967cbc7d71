import { randomBytes } from 'node:crypto'
import type {
  LiveChatroom,
  LiveRecordingFile,
  LiveRoomEntry,
  RecordingService,
} from '../../app/core/types/live'
import { hasUnlimitedLive } from '../checkin/offers'
import { between } from '../core/random'
import { refuse } from '../core/refusal'
import { Tries } from '../core/Tries'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { isListed } from '../enterprises/ranks'
import { goodsPhoto } from '../pictures/address'
import { demoAdmins, roomTable } from './table'

export const ON_AIR = 1
export const BANNED = 2
const FREE_MINUTES = 60

/** What never leaves the platform with a room's record. */
interface Internals {
  /** The secrets in the push address and in the pull address. */
  pushKey: string
  pullKey: string
  /** Signed-in people who have given the present password. */
  admitted: Set<string>
  /** Wrong passwords. */
  tries: Tries
  admins: Set<string>
  /** The demo film that stands for a seeded room's stream. */
  film: string
  seededAudience: number
  isPushedElsewhere: boolean
  recordingService: RecordingService
  /** The recording that plays, and the title and cover that the room had before it. */
  playing?: Pick<LiveRecordingFile, 'file_name' | 'file_bg'> & Pick<LiveChatroom, 'description' | 'bgUrl'>
  /** Code of the goods that the host has pushed last. */
  pushedGoods: string
  /** Milliseconds on air that do not make a minute yet. */
  oddTime: number
}

export interface StoredRoom extends Omit<LiveChatroom, 'title'> {
  liveDuration: number
  merchantCode: string
  password: string
  internals: Internals
}

export const newKey = (): string => randomBytes(16).toString('hex')
export const demoFilm = (name: string): string => `/objects/demo/${name}.mp4`

const emptyRoom = (world: World, id: string, merchantCode: string): StoredRoom => {
  const { userId: owner, merchantType } = findEnterprise(world, merchantCode)
  return {
    id,
    owner,
    merchantCode,
    description: '未设置',
    bgUrl: '',
    auditUrl: '',
    bgStatus: 1,
    auditStatus: 1,
    status: 0,
    reason: '',
    isPrivate: 0,
    password: '',
    recordingUrl: '',
    timePack: hasUnlimitedLive(merchantType) ? -1 : FREE_MINUTES,
    liveDuration: 0,
    internals: {
      pushKey: newKey(),
      pullKey: newKey(),
      admitted: new Set(),
      tries: new Tries(),
      admins: new Set(demoAdmins[id]),
      film: '',
      seededAudience: 0,
      isPushedElsewhere: false,
      recordingService: -1,
      pushedGoods: '',
      oddTime: 0,
    },
  }
}

const demoRoom = (world: World, row: (typeof roomTable)[number]): StoredRoom => {
  const { id, shop, state, film, minutes } = row
  const room = emptyRoom(world, id, shop)
  const [used, held] = minutes ? minutes.split('/').map(Number) : [between(30, 2000, shop), -1]
  return {
    ...room,
    description: row.title,
    bgUrl: goodsPhoto(words(row.icons), 1),
    ...(film && { status: ON_AIR }),
    ...(state === 'banned' && { status: BANNED, reason: '违规宣传' }),
    ...(state === 'private' && { isPrivate: 1, password: '8888' }),
    ...(state === 'recording' && { recordingUrl: demoFilm('fruit') }),
    timePack: held,
    liveDuration: used,
    internals: {
      ...room.internals,
      film: film && demoFilm(film),
      seededAudience: film || state === 'recording' ? between(80, 6000, id) : 0,
      recordingService: Number(row.recorder) as RecordingService,
    },
  }
}

/** The live rooms, by their ids. */
export const liveRooms = piece(world => new Map(roomTable.map(row => [row.id, demoRoom(world, row)])))

export const findRoom = (world: World, id = ''): StoredRoom =>
  liveRooms(world).get(id) ?? refuse('直播间不存在', 'chatroom.unknown')

export const roomOwnedBy = (world: World, userId?: string): StoredRoom | undefined =>
  [...liveRooms(world).values()].findLast(room => room.owner === userId)

/** The one way to change a room's `status` or `isPrivate`: its enterprise and cards show them too. */
export const changeRoom = (world: World, room: StoredRoom, change: Partial<LiveChatroom>): void => {
  Object.assign(room, change)
  Object.assign(findEnterprise(world, room.merchantCode), {
    chatroomId: room.id,
    isLive: room.status === ON_AIR ? 1 : 0,
    isPrivate: room.isPrivate,
  })
}

/** An enterprise's room, which is made when it is first needed. */
export const roomOfEnterprise = (world: World, merchantCode: string): StoredRoom => {
  const rooms = liveRooms(world)
  const known = [...rooms.values()].find(room => room.merchantCode === merchantCode)
  if (known) return known
  const room = emptyRoom(world, String(9001 + rooms.size), merchantCode)
  rooms.set(room.id, room)
  changeRoom(world, room, {})
  return room
}

export const addLiveTime = (world: World, merchantCode: string, minutes: number): void => {
  const room = roomOfEnterprise(world, merchantCode)
  if (room.timePack !== -1) room.timePack += minutes
}

export const hasTimeLeft = ({ timePack, liveDuration }: StoredRoom): boolean =>
  timePack === -1 || liveDuration < timePack

export const isOpen = (room: StoredRoom): boolean => room.status === ON_AIR || Boolean(room.recordingUrl)

export const audienceOf = (world: World, { id, owner, internals }: StoredRoom): number =>
  internals.seededAudience + world.line.countInRoom(id, owner)

/**
 * A room's record without its password, titled with the name of its enterprise. A private room's recording is
 * named only to those who may see it.
 */
export const showRoom = (
  world: World,
  { password: _password, merchantCode, internals: _internals, ...room }: StoredRoom,
  mayWatch: boolean,
): LiveChatroom => ({
  ...room,
  title: findEnterprise(world, merchantCode).name,
  recordingUrl: mayWatch ? room.recordingUrl : '',
})

/** Rooms of enterprises in force in which something is to be seen, the fullest first. */
export const openRooms = (world: World): LiveRoomEntry[] =>
  [...liveRooms(world).values()]
    .filter(room => isOpen(room) && isListed(findEnterprise(world, room.merchantCode)))
    .map(room => {
      const { merchantCode } = room
      const { name, headimg, bgUrls, merchantType, status } = enterprises(world).get(merchantCode)!
      return {
        ...showRoom(world, room, !room.isPrivate),
        merchantCode,
        name,
        headimg,
        bgUrls,
        merchantType,
        merchantTypeStatus: status,
        affiliations_count: audienceOf(world, room),
      }
    })
    .sort((a, b) => b.affiliations_count - a.affiliations_count)
