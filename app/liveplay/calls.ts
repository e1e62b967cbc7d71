import {
  CLOUD_URL,
  get,
  gives,
  givesList,
  givesNothing,
  givesOrNull,
  givesPage,
  IM_URL,
  ORDER_URL,
  params,
  post,
  REMOTE_URL,
} from '../core/call'
import type {
  LiveChatroom,
  LiveFileRecord,
  LiveGift,
  LivePrecast,
  LiveRecordingFile,
  LiveStripItem,
  RecordingService,
  RecordingTemplate,
  RelatedStore,
  RoomMember,
} from '../core/types/live'

/** The codes with which the platform closes the socket of a push. */
export const PUSH_CLOSED = { refused: 4004, banned: 4010 } as const

/** The result code of a call that lacks the password of a private room. */
export const WRONG_PASSWORD = 'chatroom.password.error'

const room = (chatroomId: string) => ({ chatroomId })
const roomPage = (index: number, limit: number, chatroomId: string, password?: string) => ({
  index,
  limit,
  chatroomId,
  password,
})

/** Calls about live rooms. `password` is needed for a private room, except by its owner. */
export const liveCalls = {
  ImChatroomInfo: get(
    `${IM_URL}/chatroom/info`,
    (owner: string, password?: string) => ({ owner, password }),
    givesOrNull<LiveChatroom>,
  ),
  /** Returns the enterprise's room. The platform creates one if there is none. */
  ImCreateChatroom: post(
    `${IM_URL}/chatroom/create`,
    (json: string) => ({ json }),
    givesOrNull<LiveChatroom>,
  ),
  /** The address is empty while the room is off the air. */
  ImGetPullUrl: get(
    `${IM_URL}/chatroom/pullUrl`,
    (chatroomId: string, protocol: 'HTTP_FLV', hd: boolean, password?: string) => ({
      chatroomId,
      protocol,
      hd,
      password,
    }),
    givesOrNull<string>,
  ),
  ImGetPushUrl: get(`${IM_URL}/chatroom/pushUrl`, room, gives<string>),
  chatroomAffiliationsCount: get(`${IM_URL}/chatroom/count`, room, gives<number>),
  updateChatroomInfo: post(
    `${IM_URL}/chatroom/update`,
    params<{ chatroomId: string; description?: string; bgUrl?: string }>,
    givesNothing,
  ),
  setChatroomPrivate: post(
    `${IM_URL}/chatroom/private`,
    params<{ chatroomId: string; isPrivate: 0 | 1; password?: string }>,
    givesNothing,
  ),
  /** Succeeds for the right password. `userId` is that of the room's owner. */
  checkChatroomPassword: post(
    `${IM_URL}/chatroom/password/check`,
    params<{ userId: string; password: string }>,
    givesNothing,
    'reads',
  ),
  /** Delivers a command, given as JSON text, to everybody in the room. */
  sendChatroomCommand: post(
    `${IM_URL}/chatroom/command`,
    (chatroomId: string, json: string) => ({ chatroomId, json }),
    givesNothing,
  ),
  getGiftList: get(
    `${REMOTE_URL}/gift/list`,
    (skip: number, limit: number) => ({ skip, limit }),
    givesList<LiveGift>,
  ),
  /** The rooms on air of the enterprises in which the user works. */
  clerk_live_list: get(`${CLOUD_URL}/live/list`, (userId: string) => ({ userId }), givesList<LiveStripItem>),
  /** Pages count from 1. `userId` owns the library. */
  getFolderFileStatus: get(
    `${REMOTE_URL}/folder/file/status`,
    params<{ index: number; limit: number; userId: string; fileStatus: 1; password?: string }>,
    givesList<LiveFileRecord>,
  ),
  /** The viewer's enterprises that sell the goods of `storeCode`. */
  getProduct_agent_relationstorelist: get(
    `${ORDER_URL}/productAgent/relationStoreList`,
    params<{ userId: string; storeCode: string }>,
    givesList<RelatedStore>,
  ),
}

export const memberCalls = {
  chatroomAdminsList: get(`${IM_URL}/chatroom/admins`, room, givesList<RoomMember>),
  chatroomMutesList: get(`${IM_URL}/chatroom/mutes`, room, givesList<RoomMember>),
  /** `filter` is a part of the nickname or a whole phone number. Pages count from 1. */
  chatroomSearchUser: get(
    `${IM_URL}/chatroom/searchUser`,
    params<{ index: number; limit: number; filter: string }>,
    givesList<RoomMember>,
  ),
  addChatroomAdmin: post(
    `${IM_URL}/chatroom/admin/add`,
    params<{ chatroomId: string; userId: string }>,
    givesNothing,
  ),
  deleteChatroomAdmin: post(
    `${IM_URL}/chatroom/admin/delete`,
    params<{ chatroomId: string; userId: string }>,
    givesNothing,
  ),
  /** `ids` is the JSON text of a list of user ids. */
  deleteChatroomMute: post(
    `${IM_URL}/chatroom/mute/delete`,
    params<{ chatroomId: string; ids: string }>,
    givesNothing,
  ),
}

type Announcement = Pick<LivePrecast, 'title' | 'beginTime' | 'bgUrl'>

/** Recordings and pre-broadcasts. Pages count from 1. */
export const recordingCalls = {
  /** `duration` is the longest recording, in minutes. */
  recordingTaskStart: post(
    `${IM_URL}/recording/task/start`,
    params<{ chatroomId: string; fileName: string; templateName?: string; duration?: number }>,
    givesNothing,
  ),
  recordingTaskStop: post(`${IM_URL}/recording/task/stop`, room, givesNothing),
  recordingTaskInfo: get(`${IM_URL}/recording/task/info`, room, givesOrNull<{ startTime: number }>),
  recordingTemplateList: get(`${IM_URL}/recording/template/list`, () => ({}), givesList<RecordingTemplate>),
  recordingServiceCount: get(
    `${IM_URL}/recording/service/count`,
    (merchantCode: string) => ({ merchantCode }),
    gives<RecordingService>,
  ),
  recordingHistoryPage: get(`${IM_URL}/recording/history/page`, roomPage, givesPage<LiveRecordingFile>),
  recordingHistoryCount: get(`${IM_URL}/recording/history/count`, room, givesOrNull<number | string>),
  recordingHistorySetPlay: post(
    `${IM_URL}/recording/history/setPlay`,
    params<{ chatroomId: string; fileId: string; recordingUrl: string }>,
    givesNothing,
  ),
  /** The room gets back the title and cover that it had before the recording. */
  recordingHistoryStopPlay: post(`${IM_URL}/recording/history/stopPlay`, room, givesNothing),
  recordingHistoryDel: post(
    `${IM_URL}/recording/history/del`,
    (fileId: string) => ({ fileId }),
    givesNothing,
  ),
  recordingHistoryUpdateFile: post(
    `${IM_URL}/recording/history/updateFile`,
    params<{ fileId: string; fileName: string; fileBg: string }>,
    givesNothing,
  ),
  recordingPrecastPage: get(`${IM_URL}/recording/precast/page`, roomPage, givesPage<LivePrecast>),
  recordingPrecastNext: get(`${IM_URL}/recording/precast/next`, room, givesOrNull<LivePrecast>),
  recordingPrecastInsert: post(
    `${IM_URL}/recording/precast/insert`,
    params<Announcement & { chatroomId: string }>,
    givesNothing,
  ),
  recordingPrecastUpdate: post(
    `${IM_URL}/recording/precast/update`,
    params<Announcement & { id: string }>,
    givesNothing,
  ),
  recordingPrecastDel: post(`${IM_URL}/recording/precast/del`, (id: string) => ({ id }), givesNothing),
}
