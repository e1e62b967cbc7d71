import { get, gives, givesList, givesNothing, givesOrNull, IM_URL, post, REMOTE_URL } from '../call'

/** The other side of a conversation: a person or a group. An entry with an `id` is left out of the list. */
export interface ChatEntry {
  userId?: string
  groupId?: string
  name?: string
  nickname?: string
  merchantName?: string
  headimg?: string
  /** Owner and type of a group. */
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
    `${REMOTE_URL}/personal/wallet/balance`,
    () => ({}),
    gives<{ balance: number; income: number; bufferIncome: number }>,
  ),
  personalWalletCutRatio: get(`${REMOTE_URL}/personal/wallet/cutRatio`, () => ({}), gives<number>),
  personalTagList: get(`${REMOTE_URL}/personal/tag/list`, () => ({}), givesList<any>),
  personalTagTree: get(`${REMOTE_URL}/personal/tag/tree`, () => ({}), givesOrNull<any>),
  personalTagUnselectedTree: get(`${REMOTE_URL}/personal/tag/unselected`, () => ({}), givesOrNull<any>),
  getJudgeUserSign: get(
    `${REMOTE_URL}/esign/judgeUserSign`,
    (record: { merchantCode?: string; userId: string }) => record,
    givesOrNull<{ tipText?: string; tipTime?: number; toBeContinue?: number; signMust?: number }>,
  ),
  HuanXinImGroupApply: post(`${IM_URL}/group/apply`, (json: string) => ({ json }), givesNothing),
  /** The account at the messaging service that the platform keeps for the user. */
  getImAccountPassword: get(`${IM_URL}/account`, () => ({}), givesOrNull<ImAccount>),
  HuanXinImUserDisconnect: post(
    `${IM_URL}/user/disconnect`,
    (userId: string) => ({ userId }),
    givesNothing,
    'reads',
  ),
  messageSetting: get(`${REMOTE_URL}/message/setting`, () => ({}), gives<Record<string, number>>),
  HuanXinImMsgChatlist: get(`${IM_URL}/chat/list`, (json: string) => ({ json }), givesList<ChatEntry>),
}
