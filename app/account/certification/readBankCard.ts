import { certificationCalls } from '../../core/calls/certification'
import type { During } from '../../core/hooks/useLoading'
import { service } from '../../core/service'
import { toast } from '../../core/toast'
import { pickCardPhoto, readCardPhoto } from './readCardPhoto'

const { scanBankCard } = service(certificationCalls)

const read = async (path: string): Promise<string> => {
  const { success, message, data } = await readCardPhoto(path, scanBankCard)
  if (success) return data.bankCard
  toast(message)
  return ''
}

/** Reads the number of a bank card from a photo. Empty when there is none; the user has been told why. */
export const readBankCard = async (during: During): Promise<string> => {
  const path = await pickCardPhoto()
  return path ? during(read(path)) : ''
}
