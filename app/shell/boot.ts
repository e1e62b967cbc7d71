import { reachUser } from '../core/account/reachUser'
import { wxAppId } from '../core/appConstants'
import { catalogueCalls } from '../core/calls/catalogue'
import { sessionCalls } from '../core/calls/session'
import { emit } from '../core/events'
import { updateMsgSetting } from '../core/im'
import { pushService } from '../core/pushService'
import { reachWechat } from '../core/reachWechat'
import { reportError } from '../core/reportError'
import { service } from '../core/service'
import { d, save, saves } from '../core/state'

const { initialData, configVars } = service({
  initialData: sessionCalls.initialData,
  configVars: catalogueCalls.configVars,
})

const MOST_TRIES = 5

/** Milliseconds that a phone waits for the initial data when it has kept those of an earlier start. */
const PATIENCE = 5000

const greetUser = () => {
  if (!d.user?.id) return
  updateMsgSetting()
  emit('FocusStore')
}

const readSwitches = async () => {
  const answer = await configVars()
  if (!answer.success) return
  const { apple_event_hidden: hidden, collect_merchant } = answer.data ?? {}
  if (hidden) save('event_hidden', Number.parseInt(String(hidden), 10))
  d.collect_merchant = collect_merchant === 'true'
}

const meetWechat = async () => {
  d.wxAppId ||= wxAppId
  d.wxInstalled = await reachWechat()
}

const fetchInitialData = async (): Promise<boolean> => {
  for (let errorCounter = 0; errorCounter < MOST_TRIES; errorCounter++) {
    const answer = await initialData()
    if (!answer.success || !answer.data?.rsa) continue
    const { rsa, cityDefault, wechatParams } = answer.data
    await saves([
      ['rsa', rsa],
      ['cityDefault', cityDefault],
      ['wxAppId', wechatParams?.appId || wxAppId],
    ])
    // The client may have started with the kept key meanwhile.
    d.rsaKey = rsa
    return true
  }
  return false
}

/** On a line that swallows requests the user's messages and counters do not wait for what the phone knows already. */
const keptData = () => new Promise<boolean>(done => d.rsa && setTimeout(done, PATIENCE, true))

const guard = async <T>(work: () => T) => {
  try {
    return await work()
  } catch (error) {
    reportError('the start-up', error)
  }
}

/** Reaches the platform for what the first screen does not need. Ends in every case, and answers whether it was reached. */
export const boot = async (): Promise<boolean> => {
  await guard(() => pushService.init(reachUser))
  await guard(greetUser)
  guard(readSwitches)
  guard(meetWechat)
  return (await Promise.race([guard(fetchInitialData), keptData()])) ?? false
}
