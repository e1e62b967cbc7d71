import type { LivePrecast } from '../../app/core/types/live'
import { DAY, epochSeconds } from '../../app/core/utils/dates'
import { words } from '../core/table'
import { piece, type World } from '../core/world'
import { goodsPhoto } from '../pictures/address'
import { precastTable } from './table'

/** The announced broadcasts of all rooms. */
export const precasts = piece(world =>
  precastTable.map(
    ({ room, title, icons, days }, place): LivePrecast => ({
      id: `N${place + 1}`,
      chatroomId: room,
      title,
      bgUrl: goodsPhoto(words(icons), 1),
      beginTime: epochSeconds(new Date(world.now()).setHours(20, 0, 0, 0) + Number(days) * DAY),
    }),
  ),
)

/** Those of a room, the earliest first. */
export const precastsOf = (world: World, chatroomId?: string): LivePrecast[] =>
  precasts(world)
    .filter(one => one.chatroomId === chatroomId)
    .sort((a, b) => a.beginTime - b.beginTime)

export const nextPrecast = (world: World, chatroomId: string): LivePrecast | undefined =>
  precastsOf(world, chatroomId).find(one => one.beginTime * 1000 > world.now())
