import { get, gives, post } from '../call'

/** The other side of a conversation: a person or a group. */
export interface ChatEntry {
  userId?: string
  groupId?: string
  name?: string
  nickname?: string
  merchantName?: string
  headimg?: string
}

/** What the client reloads about its user at start and after a login. */
export const userDataCalls = {
  personalWalletBalance: get(
    '/remote/personal/wallet/balance',
    () => ({}),
    gives<{ balance: number; income: number; bufferIncome: number }>,
  ),
  personalWalletCutRatio: get('/remote/personal/wallet/cutRatio', () => ({}), gives<number>),
  personalTagList: get('/remote/personal/tag/list', () => ({}), gives<any[]>),
  personalTagTree: get('/remote/personal/tag/tree', () => ({}), gives<any>),
  personalTagUnselectedTree: get('/remote/personal/tag/unselected', () => ({}), gives<any>),
  getJudgeUserSign: get(
    '/remote/esign/judgeUserSign',
    (record: { merchantCode?: string; userId: string }) => record,
    gives<{ tipText?: string; tipTime?: number; toBeContinue?: number; signMust?: number } | null>,
  ),
  liveToStop: post('/remote/live/stop', (merchantCode: string) => ({ merchantCode }), gives<null>),
  HuanXinImGroupApply: post('/im/group/apply', (json: string) => ({ json }), gives<null>),
  /** The account at the messaging service that the platform keeps for the user. */
  imAccount: get('/im/account', () => ({}), gives<{ userId: string; password: string }>),
  HuanXinImUserDisconnect: post('/im/user/disconnect', (userId: string) => ({ userId }), gives<null>),
  messageSetting: get('/remote/message/setting', () => ({}), gives<Record<string, number>>),
  HuanXinImMsgChatlist: get('/im/chat/list', (json: string) => ({ json }), gives<ChatEntry[]>),
}
