import { encryPt, sealed } from './account/serverKey'
import { tell } from './answer'
import type { Answer, Failure, Success } from './call'
import { pinCalls } from './calls/pins'
import { sessionCalls } from './calls/session'
import { service } from './service'

const { checkPin, setPin, personalWalletCheckBeforeTrading } = service(pinCalls)
const { personalHavePin } = service({ personalHavePin: sessionCalls.personalHavePin })

/** Status, result code, the pay password as given, the message, and whether it is the right one. */
type Checked = (status: number, resultCode: string, pin: string, message: string, match: boolean) => void

/** Pay passwords are handed over as typed; they leave the client encrypted and are kept nowhere. */
export const pins = {
  /** 0 while the user has no pay password. */
  personalHavePin,
  personalWalletCheckBeforeTrading,

  async personalCheckPin(
    pin: string,
    success?: Checked | null,
    failure?: Failure | null,
  ): Promise<Answer<boolean | null>> {
    const answer = await sealed(() => checkPin(encryPt(pin)))
    const checked: Success<boolean | null> = (status, code, message, match) =>
      success?.(status, code, pin, message, Boolean(match))
    return tell(answer, checked, failure)
  },

  async personalSetPin(
    oldPin: string | null,
    newPin: string,
    success?: Success<boolean> | null,
    failure?: Failure | null,
  ): Promise<Answer<boolean | null>> {
    const answer = await sealed(() => setPin(oldPin && encryPt(oldPin), encryPt(newPin)))
    const stored: Success<boolean | null> = (status, code, message, isStored) =>
      success?.(status, code, message, Boolean(isStored))
    return tell(answer, stored, failure)
  },
}
