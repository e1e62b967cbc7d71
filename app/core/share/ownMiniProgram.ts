import { shareCalls } from '../calls/share'
import { service } from '../service'
import type { OwnMiniProgram } from '../types/share'
import { jsonParse } from '../utils/json'

const NONE: OwnMiniProgram = { mpId: '', appId: '', sameSubject: false, sameSubjectPaths: {} }

const { getMerchantWxMinCode } = service({ getMerchantWxMinCode: shareCalls.getMerchantWxMinCode })

/** The mini program of an enterprise; empty texts when it has none or it cannot be found out. */
export const ownMiniProgram = async (merchantCode?: string | null): Promise<OwnMiniProgram> => {
  if (!merchantCode) return NONE
  const answer = await getMerchantWxMinCode({ key: 'merchantCode', value: merchantCode, type: 'wxml' })
  const { mpId, appId = '', sameSubject, json } = (answer.success && answer.data) || {}
  return {
    // A shared card also needs the paths of the pages. For a poster the application id is enough.
    mpId: (json && mpId) || '',
    appId,
    sameSubject: sameSubject === 1,
    sameSubjectPaths: jsonParse(json) ?? {},
  }
}
