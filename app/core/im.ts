/** Signing in to the messaging service and out of it. The rest of the messenger lies in `messenger/` and loads later. */
import { IM_CODES } from './calls/messenger'
import { type ImAccount, userDataCalls } from './calls/userData'
import { DOMAIN } from './config'
import { emit } from './events'
import { imNative, isSignedIn } from './native/im'
import { sharedCode } from './native/sharedCode'
import { vault } from './native/vault'
import { service } from './service'
import { isCurrent, sessionNumber } from './session'
import { d, load, save } from './state'
import { toast } from './toast'
import { jsonParse } from './utils/json'

const { getImAccountPassword, HuanXinImUserDisconnect, messageSetting } = service(userDataCalls)

/** Why somebody cannot sign in for whom the platform keeps no account. */
export const NO_ACCOUNT = '账号不存在'

/** What a failed login answers, quotes included. */
export const IM_FAILURE = '"failure"'
const SUCCESS = 'success'

let needsRecovery = false
let lastFailure = ''
let running: { session: number; outcome: Promise<string> } | null = null

/** Why the last login failed: a code of the messaging service, or the platform's message. */
export const imLoginFailure = (): string => lastFailure

const accountKey = (userId: string) => `IMAccountAndPassword${userId}${DOMAIN}`

/** Removes the messenger's password of a user who signs out; his next login fetches it again. */
export const forgetImAccount = (userId: string): Promise<void> =>
  vault.remove(accountKey(userId)).catch(() => undefined)

const fetchAccount = async (userId: string): Promise<ImAccount | null> => {
  const session = sessionNumber()
  const { success, message, data } = await getImAccountPassword()
  if (!isCurrent(session)) return null
  if (!success) {
    needsRecovery = true
    lastFailure = message
    toast(`读取数据失败，错误原因：${message}`)
    return null
  }
  if (!data?.userId || !data.password) {
    lastFailure = NO_ACCOUNT
    toast(NO_ACCOUNT)
    return null
  }
  // An account that cannot be kept is fetched again the next time.
  await vault.write(accountKey(userId), JSON.stringify(data)).catch(() => undefined)
  save('isCustomer', data.isCustomer ? 1 : 0)
  return data
}

/** Asks the messaging service to let the user in. Answers null, or the code of the refusal. */
const requestLogin = ({ userId, password }: ImAccount) =>
  new Promise<string | null>(done =>
    imNative.imLogin(
      userId,
      password,
      () => done(null),
      code => done(String(code)),
    ),
  )

const signIn = async (account: ImAccount, session: number) => {
  let refusal = await requestLogin(account)
  if (refusal !== null && refusal !== IM_CODES.wrongPassword && (await isSignedIn())) {
    // Some hosts refuse a login while somebody is signed in: this user, or whoever used the phone before.
    const isThisUser = (await load('imUserId')) === account.userId
    if (!isCurrent(session)) return IM_FAILURE
    if (!isThisUser) imNative.imLogOut()
    refusal = isThisUser ? null : await requestLogin(account)
  }
  // Kept also when the user has signed out meanwhile: the next user's login must know who is still in.
  if (refusal === null) await save('imUserId', account.userId)
  if (!isCurrent(session)) return IM_FAILURE
  if (refusal === null) return SUCCESS
  lastFailure = refusal
  if (refusal === IM_CODES.wrongPassword) needsRecovery = true
  return IM_FAILURE
}

const recover = async (userId: string, session: number) => {
  needsRecovery = false
  const account = await fetchAccount(userId)
  if (!account) return IM_FAILURE
  await HuanXinImUserDisconnect(userId)
  return isCurrent(session) ? signIn(account, session) : IM_FAILURE
}

const login = async (userId: string, session: number) => {
  const kept: ImAccount | null = jsonParse(await vault.read(accountKey(userId)).catch(() => null))
  const account = kept?.password ? kept : await fetchAccount(userId)
  if (!account || !isCurrent(session)) return IM_FAILURE
  needsRecovery = false
  const outcome = await signIn(account, session)
  return needsRecovery && isCurrent(session) ? recover(userId, session) : outcome
}

/** Callers that come while an attempt runs get its outcome. */
const oneAtATime = (attempt: typeof login): Promise<string> => {
  if (!d.user) return Promise.resolve(IM_FAILURE)
  if (running && isCurrent(running.session)) return running.outcome
  const session = sessionNumber()
  const outcome = attempt(d.user.id, session).finally(() => {
    if (running?.outcome === outcome) running = null
  })
  running = { session, outcome }
  return outcome
}

/** Signs the user in to the messaging service. Answers `IM_FAILURE` when that fails, also for a guest. */
export const loginIm = (): Promise<string> => oneAtATime(login)

/** Fetches the account anew and signs in with it, if an earlier attempt has put it in doubt. */
export const recoverImAccount = (): void => {
  if (needsRecovery) oneAtATime(recover)
}

/** What follows every login to the platform: the messenger's login, then the list of sessions. */
export const imLogin = async (): Promise<void> => {
  const outcome = await loginIm()
  emit('ringLetterLoginSuccess')
  if (outcome === IM_FAILURE) return
  // Where its code cannot be had now, the message tab builds the list when it opens.
  const builder = await sharedCode()
    .then(() => import('./messenger/sessions'))
    .catch(() => null)
  await builder?.loadSessions({ rebuild: true })
}

/** Deletes the kept lists of the groups that the user shares with enterprises: they change with every group that he founds or leaves. */
export const forgetGroupLists = async (): Promise<void> => {
  for (const owner of (await load('groupListOwners')) ?? []) await save(`groupUserInGroupList${owner}`, null)
  await save('groupListOwners', null)
}

/** The user leaves a group. Answers whether he is out. */
export const leaveGroup = async (groupId: string): Promise<boolean> => {
  const isOut = await new Promise<boolean>(done =>
    imNative.imLeaveGroup(
      groupId,
      () => done(true),
      () => done(false),
    ),
  )
  if (!isOut) return false
  await forgetGroupLists()
  emit('MessageCallbackRefresh')
  return true
}

/** Reloads how the user wants to be told of messages. */
export const updateMsgSetting = async (): Promise<void> => {
  const session = sessionNumber()
  const answer = await messageSetting()
  if (answer.success && isCurrent(session)) await save('msgSetting', answer.data)
}
