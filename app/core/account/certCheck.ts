import { CERT, certificationCalls } from '../calls/certification'
import { service } from '../service'
import { isCurrent, sessionNumber } from '../session'
import { d, saves } from '../state'
import type { CertRecord } from '../types/certification'

const { authcCertList, authcCertFind } = service(certificationCalls)

const flagOf = (list: CertRecord[], type: CertRecord['type'], passing: number[]) =>
  list.some(one => one.type === type && passing.includes(one.status)) ? 1 : 0

/** The list of certifications may lack the phone number, which then has a record of its own. */
const askForPhone = async (phone: string | undefined, session: number) => {
  const answer = await authcCertFind(null, 'phone')
  if (!answer.success || !isCurrent(session)) return
  const record = answer.data
  const isCertified = record ? record.status === CERT.passed && record.url === phone : Boolean(phone)
  if (isCertified) d.certPhoneStatus = 1
}

/** Refreshes which certifications the user holds. */
export const certCheck = async (): Promise<void> => {
  const { user } = d
  if (!user) {
    Object.assign(d, { certIdStatus: 0, certIdStatusAdv: 0, certPhoneStatus: 0 })
    return
  }
  const session = sessionNumber()
  const answer = await authcCertList(user.id, null)
  if (!answer.success || !isCurrent(session)) return
  const certPhoneStatus = user.phone ? 1 : flagOf(answer.data, 'phone', [CERT.passed])
  if (!certPhoneStatus) askForPhone(user.phone, session)
  await saves([
    ['certIdStatus', flagOf(answer.data, 'id_card', [CERT.passed, 3])],
    ['certIdStatusAdv', flagOf(answer.data, 'id_card_adv', [CERT.passed, 3])],
    ['certPhoneStatus', certPhoneStatus],
  ])
}
