import { liveCalls } from '../../app/liveplay/calls'
import { roleIn, STRANGER } from '../cards/staff'
import { answers } from '../core/answers'
import { chosenTitle } from '../core/names'
import { withoutOrigin } from '../core/origin'
import { pageOf, sliceOf } from '../core/paging'
import { recordIn } from '../core/received'
import { refuse } from '../core/refusal'
import type { World } from '../core/world'
import {
  channelOf,
  enterprises,
  findEnterprise,
  findLiving,
  isLiving,
  shortNameOf,
} from '../enterprises/enterprises'
import { requireOwner } from '../enterprises/roles'
import { goodsOnSale } from '../goods/query'
import { libraryFiles, PUBLIC, showFile } from '../library/store'
import { leaveRoom, roomMembers } from '../messenger/chatRooms'
import { enteredRoom, mayEnter, ownRoom, refusePassword } from './access'
import { goOffAir } from './broadcasts'
import { sendCommand } from './commands'
import { submitCover } from './covers'
import { coverIn, titleIn } from './fields'
import { GIFTS } from './gifts'
import { pushAddress } from './pushSocket'
import {
  audienceOf,
  changeRoom,
  findRoom,
  isOpen,
  liveRooms,
  newKey,
  ON_AIR,
  roomOfEnterprise,
  roomOwnedBy,
  type StoredRoom,
  showRoom,
} from './rooms'
import { pullAddress } from './streamPage'

/** Gifts, bans and the rest come from the platform alone. */
const isHostCommand = ({ typeCode, pushType }: Record<string, unknown>) =>
  typeCode === 'file' ||
  typeCode === 'merchandise' ||
  (typeCode === 'recorded' && (pushType === 'start' || pushType === 'switch'))

/** Lets the viewers read the room again. */
const tellViewers = (world: World, room: StoredRoom) =>
  sendCommand(world, room, 'recorded', { pushType: 'switch' })

/** Whoever was in the room has to give the new password. */
const lockRoom = (world: World, room: StoredRoom, password: string) => {
  tellViewers(world, room)
  changeRoom(world, room, { isPrivate: 1, password })
  room.internals.admitted.clear()
  room.internals.tries.clear()
  room.internals.pullKey = newKey()
  for (const userId of roomMembers(world, room.id))
    if (userId !== room.owner) leaveRoom(world, room.id, userId)
}

export const liveEndpoints = answers(liveCalls, {
  ImChatroomInfo({ owner, password }, context) {
    const room = roomOwnedBy(context.world, owner)
    if (!room) return null
    const shown = showRoom(context.world, room, mayEnter(context, room, password))
    return context.visitor?.id === owner ? { ...shown, password: room.password } : shown
  },

  ImCreateChatroom({ json }, { world, user }) {
    const { code } = findLiving(world, String(recordIn(json).merchantCode))
    requireOwner(world, user, code)
    const room = roomOfEnterprise(world, code)
    // Nobody pushes a demo film, so its owner could never stop it.
    if (room.internals.film) {
      goOffAir(world, room)
      tellViewers(world, room)
    }
    return { ...showRoom(world, room, true), password: room.password }
  },

  ImGetPullUrl: ({ chatroomId, password }, context) =>
    pullAddress(context.origin, enteredRoom(context, chatroomId, password)),

  ImGetPushUrl: ({ chatroomId }, context) => pushAddress(context.origin, ownRoom(context, chatroomId)),

  chatroomAffiliationsCount: ({ chatroomId }, { world }) => audienceOf(world, findRoom(world, chatroomId)),

  updateChatroomInfo({ chatroomId, description, bgUrl }, context) {
    const room = ownRoom(context, chatroomId)
    const cover = bgUrl === undefined ? '' : coverIn(bgUrl, context.origin)
    if (description !== undefined)
      room.description = chosenTitle(context.world, room.owner, titleIn(description), room.description)
    if (cover) submitCover(context.world, room, cover)
    return null
  },

  setChatroomPrivate({ chatroomId, isPrivate, password = '' }, context) {
    const room = ownRoom(context, chatroomId)
    if (isPrivate === '0') changeRoom(context.world, room, { isPrivate: 0, password: '' })
    else if (/^\d{3,6}$/.test(password)) lockRoom(context.world, room, password)
    else refuse('密码只能由3～6位纯数字构成')
    return null
  },

  /** Whoever has been admitted before still gets no for a wrong password. */
  checkChatroomPassword({ userId, password }, context) {
    const room = roomOwnedBy(context.world, userId) ?? refuse('直播间不存在', 'chatroom.unknown')
    return mayEnter(context, room, password) && (!room.isPrivate || password === room.password)
      ? null
      : refusePassword(context, room)
  },

  sendChatroomCommand({ chatroomId, json = '' }, context) {
    const room = ownRoom(context, chatroomId)
    const command = recordIn(withoutOrigin(json, context.origin))
    if (!isHostCommand(command)) refuse('不支持的指令')
    if (command.typeCode === 'merchandise') room.internals.pushedGoods = String(command.code)
    if (command.typeCode === 'file') room.internals.pushedGoods = ''
    sendCommand(context.world, room, command.typeCode, command)
    return null
  },

  getGiftList: query => sliceOf(GIFTS, query),

  clerk_live_list: (_, { world, user }) =>
    [...liveRooms(world).values()]
      .filter(room => room.status === ON_AIR && roleIn(world, room.merchantCode, user.id) !== STRANGER)
      .map(({ merchantCode, owner, isPrivate }) => {
        const enterprise = findEnterprise(world, merchantCode)
        return {
          merchantCode,
          merchantUserId: owner,
          merchantName: shortNameOf(enterprise),
          merchantHeadimgUrl: [enterprise.headimg],
          channel: String(channelOf(enterprise)),
          isPrivate,
        }
      }),

  /** The room opens the public files of the library to its viewers, for as long as something is shown there. */
  getFolderFileStatus({ userId, password, ...paging }, context) {
    const { world, visitor, pages } = context
    const room = enteredRoom(context, roomOwnedBy(world, userId)?.id, password)
    if (!isOpen(room) && roleIn(world, room.merchantCode, visitor?.id) === STRANGER) return []
    const files = libraryFiles(world).filter(
      file => file.merchantCode === room.merchantCode && file.fileStatus === PUBLIC,
    )
    return pageOf(files, paging, file => ({ ...showFile(file, pages), userId })).list
  },

  getProduct_agent_relationstorelist({ storeCode }, { world, user }) {
    return [...enterprises(world).values()]
      .filter(isLiving)
      .flatMap(({ code, name, headimg, bgUrls, userId, tagCode, tagName }) => {
        const role = roleIn(world, code, user.id)
        if (role === STRANGER) return []
        const query = { storeCode: code, productStoreCode: storeCode, typeCodes: '["inreward"]' }
        const eventNum = goodsOnSale(world, query).length
        if (!eventNum && code !== storeCode) return []
        const merchant = { code, name, headimg, bgUrls, userId, tagCode, tagName }
        return { merchant, clerk: { name: user.user.nickname, role }, eventNum }
      })
  },
})
