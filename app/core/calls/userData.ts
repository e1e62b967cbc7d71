import { get, gives, givesNothing, givesOrNull, post } from '../call'

/** The other side of a conversation: a person or a group. */
export interface ChatEntry {
  userId?: string
  groupId?: string
  name?: string
  nickname?: string
  merchantName?: string
  headimg?: string
  /** Of a group: its owner, and its type. */
  owner?: string
  type?: number
}

export interface ImAccount {
  userId: string
  password: string
  isCustomer?: boolean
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
  personalTagTree: get('/remote/personal/tag/tree', () => ({}), givesOrNull<any>),
  personalTagUnselectedTree: get('/remote/personal/tag/unselected', () => ({}), givesOrNull<any>),
  getJudgeUserSign: get(
    '/remote/esign/judgeUserSign',
    (record: { merchantCode?: string; userId: string }) => record,
    givesOrNull<{ tipText?: string; tipTime?: number; toBeContinue?: number; signMust?: number }>,
  ),
  HuanXinImGroupApply: post('/im/group/apply', (json: string) => ({ json }), givesNothing),
  /** The account at the messaging service that the platform keeps for the user. */
  getImAccountPassword: get('/im/account', () => ({}), givesOrNull<ImAccount>),
  HuanXinImUserDisconnect: post('/im/user/disconnect', (userId: string) => ({ userId }), givesNothing),
  messageSetting: get('/remote/message/setting', () => ({}), gives<Record<string, number>>),
  HuanXinImMsgChatlist: get('/im/chat/list', (json: string) => ({ json }), gives<ChatEntry[]>),
}
