import { CERT } from '../../app/core/calls/certification'
import { bankOfNumber } from '../../app/wallet/banks'
import type { MerchantBankCard } from '../../app/wallet/promoterIncomeCalls'
import { certificationOf } from '../account/certifications'
import type { World } from '../core/world'

/** The card to which a person's enterprise is paid: that of his passed qualification. */
export const merchantCardOf = (world: World, userId: string): MerchantBankCard | null => {
  const licence = certificationOf(world, userId, 'license')
  const typed = licence?.status === CERT.passed && licence.bankCardData?.bankCard
  if (!typed) return null
  const bankCard = String(typed).replace(/\D/g, '')
  return { id: `L${userId}`, bank: bankOfNumber(bankCard), bankCard }
}
