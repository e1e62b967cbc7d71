import BadgeCheck from 'lucide-react-native/icons/badge-check'
import CreditCard from 'lucide-react-native/icons/credit-card'
import Gift from 'lucide-react-native/icons/gift'
import IdCard from 'lucide-react-native/icons/id-card'
import Landmark from 'lucide-react-native/icons/landmark'
import ReceiptText from 'lucide-react-native/icons/receipt-text'
import Ticket from 'lucide-react-native/icons/ticket'
import { certStatus } from '../../account/certification/certStatus'
import { Card, FormPage } from '../../component/form/FormPage'
import { certificationCalls } from '../../core/calls/certification'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { toast } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { GatedScreen } from '../../shell/GatedScreen'
import { ENTRY_ICON, EntryRow, Pill } from '../parts'
import { EarningsCard } from './EarningsCard'

const { authcCertFind } = service({ authcCertFind: certificationCalls.authcCertFind })

interface State {
  isLoading: boolean
  license?: CertRecord
  idCard?: CertRecord
}

/** The promoter's wallet: his sums, their lists, and the certifications that a withdrawal needs. */
export default class PromoterEarnings extends GatedScreen<object, State> {
  state: State = { isLoading: true }

  protected start() {
    this.listen('rechargeReload', what => (what === 'success' || what === 'reload') && this.loadSums())
    this.listen('bankCardReload', this.loadSums)
    this.listen('IdCardCertSuccess', this.loadCertifications)
    // An income that has passed its audit has moved from one sum to another.
    this.listen('promoterIncome', () => getSettlementSum())
    this.loadSums()
    this.loadCertifications()
  }

  private loadSums = async () => {
    this.setState({ isLoading: true })
    await getSettlementSum(null, (_status, _code, message) => toast(message))
    this.setState({ isLoading: false })
  }

  private loadCertifications = () => {
    for (const kind of ['license', 'idCard'] as const)
      this.latest(authcCertFind(null, kind), kind).then(answer => {
        if (answer?.success && answer.data) this.setState(state => ({ ...state, [kind]: answer.data }))
      })
  }

  private refresh = () => {
    if (this.state.isLoading) return
    this.loadSums()
    this.loadCertifications()
  }

  renderContentView() {
    const { isLoading, license, idCard } = this.state
    return (
      <FormPage
        back={this.getBackView()}
        title="收益提现"
        status={isLoading ? 'loading' : 'content'}
        onRefresh={this.refresh}
      >
        <EarningsCard
          onWithdraw={() =>
            this.openView('WalletSettlementWithdrawalCompany', { mode: 'merchant', licenseData: license })
          }
        />
        <Card>
          <EntryRow
            icon={<ReceiptText {...ENTRY_ICON} />}
            title="推广账单"
            onPress={() => this.openView('MinePromoterRecord')}
          />
          <EntryRow
            icon={<Gift {...ENTRY_ICON} />}
            title="奖励金"
            onPress={() => this.openView('WillIncome')}
          />
          <EntryRow
            icon={<Ticket {...ENTRY_ICON} />}
            title="优惠券"
            onPress={() => this.openView('PromoterCoupons')}
          />
          <EntryRow
            icon={<Landmark {...ENTRY_ICON} />}
            title="提现记录"
            onPress={() => this.openView('WalletWithdrawalCompanyHistory')}
          />
        </Card>
        <Card>
          <EntryRow
            icon={<IdCard {...ENTRY_ICON} />}
            title="身份认证"
            onPress={() => this.openView('AuthcIdentityCard')}
          >
            <Pill {...certStatus(idCard)} />
          </EntryRow>
          <EntryRow
            icon={<BadgeCheck {...ENTRY_ICON} />}
            title="资质认证"
            onPress={() => this.openView('AuthcPromoterIdentity')}
          >
            <Pill {...certStatus(license)} />
          </EntryRow>
          <EntryRow
            icon={<CreditCard {...ENTRY_ICON} />}
            title="企业银行卡"
            onPress={() => this.openView('MineMerchantBankCard')}
          />
        </Card>
      </FormPage>
    )
  }
}
