/*
 * Answers small questions about the signed-in user, mostly straight from the user record with a
 * default where a field is unset, and hands chat matters such as join requests and disconnecting
 * to the groups and the messenger.
 */
import { userDataCalls } from '../../app/core/calls/userData'
import { answers } from '../core/answers'
import { recordsIn } from '../core/received'
import { signReminder } from '../esign/agreements'
import { takeJoinRequest } from '../groups/applications'
import { chatEntries } from '../groups/contacts'
import { CUSTOMER_SERVICE, passwordOf } from '../messenger/accounts'
import { disconnect } from '../messenger/events'

export const userDataEndpoints = answers(userDataCalls, {
  // Fields that are missing count as 0, so a new user gets three numbers and not gaps.
  personalWalletBalance: (_, { user }) => {
    const { balance = 0, income = 0, bufferIncome = 0 } = user.user
    return { balance, income, bufferIncome }
  },
  personalWalletCutRatio: (_, { user }) => (user ? 0.06 : 0),
  personalTagList: (_, { user }) => user.user.tags ?? [],
  personalTagTree: (_, { user }) => ({ subs: user.user.tags ?? [] }),
  personalTagUnselectedTree: (_, { user }) => ({ subs: user.user.tags ?? [] }),
  getJudgeUserSign: (_, { world, user }) => signReminder(world, user.id),
  HuanXinImGroupApply({ json }, { world, user }) {
    takeJoinRequest(world, user.id, json)
    return null
  },
  // The flag is true for the one customer service account only, and false for everybody else.
  getImAccountPassword: (_, { world, user }) => ({
    userId: user.id,
    password: passwordOf(world, user.id),
    isCustomer: user.id === CUSTOMER_SERVICE,
  }),
  HuanXinImUserDisconnect(_, { world, user }) {
    disconnect(world, user.id)
    return null
  },
  // Sound and vibration both count as on until the user has saved settings of his own.
  messageSetting: (_, { user }) => user.user.messageSetting ?? { sound: 1, shake: 1 },
  HuanXinImMsgChatlist: ({ json }, { world }) => chatEntries(world, recordsIn(json)),
})
