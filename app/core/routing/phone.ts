import { hotline } from '../appConstants'
import { accountCalls } from '../calls/accounts'
import { messageCalls } from '../calls/messages'
import { openApp } from '../native/openApp'
import { service } from '../service'
import { toast } from '../toast'
import { format } from '../utils/dates'

const { dyplsInfo, callPolice } = service({
  dyplsInfo: messageCalls.dyplsInfo,
  callPolice: accountCalls.callPolice,
})

/** Opens the dialler with a number. Anything but digits, as a text from outside may hold, opens nothing. */
export const dial = async (number: string): Promise<boolean> => {
  const digits = number.replace(/[\s-]/g, '')
  if (!/^\+?\d+$/.test(digits)) return false
  return openApp(`tel:${digits}`)
}

/** Calls over a number of the platform's, so that neither side sees the other's. */
export const TellCall = async (
  caller: string,
  callee: string,
  passed: string,
  until: number,
): Promise<void> => {
  if (caller?.length !== 11 || callee?.length !== 11) return toast('无效的手机号码！')
  const answer = await dyplsInfo({ caller, callee, passed, expires: format(until, 'YYYY-MM-DD HH:mm:ss') })
  const number = answer.success ? String(answer.data) : ''
  if (number.length === 11) await dial(number)
  else toast('服务忙，请稍后再拨...')
}

/** Calls the platform's service, and tells the platform of the call. */
export const dialHotline = async (): Promise<void> => {
  if (await dial(hotline)) callPolice()
}
