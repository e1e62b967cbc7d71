import type { LiveChatroom, LiveRoomEntry } from '../../app/core/types/live'
import { between } from '../core/random'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { enterprises, findEnterprise } from '../enterprises/enterprises'
import { goodsPhoto } from '../pictures/address'
import { roomTable } from './table'

const make = (world: World, { id, shop, title, icons, state }: (typeof roomTable)[number]) => {
  const { userId, name } = findEnterprise(world, shop)
  const room: LiveChatroom = {
    id,
    owner: userId,
    merchantCode: shop,
    title: name,
    description: title,
    bgUrl: goodsPhoto(words(icons), 1),
    auditUrl: '',
    bgStatus: 1,
    auditStatus: 1,
    status: state === 'live' || state === 'private' ? 1 : 0,
    reason: '',
    isPrivate: state === 'private' ? 1 : 0,
    password: state === 'private' ? '8888' : '',
    recordingUrl: state === 'recording' ? '/objects/demo/fruit.mp4' : '',
    timePack: -1,
    liveDuration: between(30, 2000, shop),
  }
  return room
}

/** The live rooms, by their ids. */
export const liveRooms = piece(
  world => new Map(roomTable.map(row => make(world, row)).map(room => [room.id, room])),
)

/** Rooms in which something is to be seen, the fullest first. */
export const openRooms = (world: World): LiveRoomEntry[] =>
  [...liveRooms(world).values()]
    .filter(room => room.status === 1 || room.recordingUrl)
    .map(({ password: _, ...room }) => {
      const { name, code, userId, headimg, bgUrls, merchantType, status } = enterprises(world).get(
        room.merchantCode,
      )!
      const visitors = between(80, 6000, room.id)
      return {
        ...room,
        ...{ name, code, userId, headimg, bgUrls, merchantType },
        merchantTypeStatus: status,
        affiliations_count: visitors,
      }
    })
    .sort((a, b) => b.affiliations_count - a.affiliations_count)
