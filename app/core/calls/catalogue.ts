import { get, gives, givesList, givesOrNull, params, REMOTE_URL } from '../call'
import type { Tag } from '../types/basics'

/** Switches of the server, as texts. An absent one leaves the client as it is. */
export interface ConfigVars {
  apple_event_hidden?: string | number
  collect_merchant?: string
  /** "0" shows the gifts of live rooms. */
  gift_hidden?: string
}

export const catalogueCalls = {
  configVars: get(`${REMOTE_URL}/config/vars`, () => ({}), gives<ConfigVars>),
  /** The value of one variable of the server's configuration. */
  getVariableconfig: get(
    `${REMOTE_URL}/biz/variableconfig/get`,
    params<{
      /**
       * `biz.user.merchant.checkin.bank.info`: the account for bank transfers, a JSON list of lines.
       * `recommend.merchant.code`: the enterprise whose goods are recommended. `LiveRoomPosterShow`: 1 allows posters
       * of live rooms.
       */
      variable: string
    }>,
    gives<string>,
  ),
  /** A tag tree, with its tags in `subs`: for goods, recruiting posts or a user's history; by default the industries. */
  taskTagList: get(
    `${REMOTE_URL}/task/tag/list`,
    params<{ rootCode?: string; mainStoreCode?: string; userId?: string }>,
    gives<Tag>,
  ),
  /** The industry tree. */
  taskTagMerchantList: get(`${REMOTE_URL}/task/tag/merchant`, () => ({}), givesOrNull<{ subs: Tag[] }>),
  tagChildren: get(`${REMOTE_URL}/task/tag/children`, (tagCode: string) => ({ tagCode }), givesList<Tag>),
  tagTree: get(`${REMOTE_URL}/task/tag/tree`, (rootCode: string) => ({ rootCode }), gives<Tag>),
}
