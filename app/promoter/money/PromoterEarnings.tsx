import BadgeCheck from 'lucide-react-native/icons/badge-check'
import CreditCard from 'lucide-react-native/icons/credit-card'
import Gift from 'lucide-react-native/icons/gift'
import IdCard from 'lucide-react-native/icons/id-card'
import Landmark from 'lucide-react-native/icons/landmark'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import Ticket from 'lucide-react-native/icons/ticket'
import { useState } from 'react'
import { certStatus } from '../../account/certification/certStatus'
import { Card, FormPage } from '../../component/form/FormPage'
import { gated } from '../../component/states/LoginGate'
import { certificationCalls } from '../../core/calls/certification'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { toast } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { UNKNOWN } from '../../core/utils/money'
import { ENTRY_ICON, EntryRow, Pill } from '../parts'
import { EarningsCard } from './EarningsCard'

const { authcCertFind } = service({ authcCertFind: certificationCalls.authcCertFind })

/** An annual fee of one's own enterprises or of the team's, an income that has passed its audit, a withdrawal's end. */
const SUM_EVENTS = [
  'promoterTips',
  'msgCenter_unread_minePromoterTeamSumIncomeNew',
  'promoterIncome',
  'type_withdraw',
] as const

/** Whoever is certified must not read that he is not, only because that could not be loaded. */
const markOf = ({ status, data }: { status: string; data?: CertRecord | null }) =>
  status === 'error' || data === undefined ? { text: UNKNOWN } : certStatus(data)

/** The promoter's wallet: his sums, their lists, and the certifications that a withdrawal needs. */
export default gated(function PromoterEarnings() {
  const [isLoading, setLoading] = useState(true)
  const license = useAnswer(() => authcCertFind(null, 'license'))
  const idCard = useAnswer(() => authcCertFind(null, 'idCard'))

  const loadSums = async () => {
    setLoading(true)
    await getSettlementSum(null, (_status, _code, message) => toast(message))
    setLoading(false)
  }
  useMount(loadSums)
  useListen('rechargeReload', what => (what === 'success' || what === 'reload') && loadSums())
  useListen('bankCardReload', loadSums)
  useListen('IdCardCertSuccess', () => {
    license.reload()
    idCard.reload()
  })
  useListen(SUM_EVENTS, () => getSettlementSum())

  const refresh = () => {
    if (isLoading) return
    loadSums()
    license.refresh()
    idCard.refresh()
  }

  return (
    <FormPage back title="收益提现" status={isLoading ? 'loading' : 'content'} onRefresh={refresh}>
      <EarningsCard
        onWithdraw={() =>
          openView('WalletSettlementWithdrawalCompany', { mode: 'merchant', licenseData: license.data })
        }
      />
      <Card>
        <EntryRow
          icon={<ReceiptText {...ENTRY_ICON} />}
          title="推广账单"
          onPress={() => openView('MinePromoterRecord')}
        />
        <EntryRow icon={<Gift {...ENTRY_ICON} />} title="奖励金" onPress={() => openView('WillIncome')} />
        <EntryRow
          icon={<Ticket {...ENTRY_ICON} />}
          title="优惠券"
          onPress={() => openView('PromoterCoupons')}
        />
        <EntryRow
          icon={<Landmark {...ENTRY_ICON} />}
          title="提现记录"
          onPress={() => openView('WalletWithdrawalCompanyHistory')}
        />
      </Card>
      <Card>
        <EntryRow
          icon={<IdCard {...ENTRY_ICON} />}
          title="身份认证"
          onPress={() => openView('AuthcIdentityCard')}
        >
          <Pill {...markOf(idCard)} />
        </EntryRow>
        <EntryRow
          icon={<BadgeCheck {...ENTRY_ICON} />}
          title="资质认证"
          onPress={() => openView('AuthcPromoterIdentity')}
        >
          <Pill {...markOf(license)} />
        </EntryRow>
        <EntryRow
          icon={<CreditCard {...ENTRY_ICON} />}
          title="企业银行卡"
          onPress={() => openView('MineMerchantBankCard')}
        />
      </Card>
    </FormPage>
  )
})
