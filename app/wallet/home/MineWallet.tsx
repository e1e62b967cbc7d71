import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { CERT, certificationCalls } from '../../core/calls/certification'
import { ask } from '../../core/dialog'
import { pins } from '../../core/pins'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { BaseScreen } from '../../shell/BaseScreen'
import { WalletMenu } from './WalletMenu'
import { WalletSums } from './WalletSums'

const { authcCertFind } = service(certificationCalls)

interface State {
  status: 'loading' | 'content'
  isRefreshing: boolean
  unreadBills: number
  identity: CertRecord | null
}

/** The user's wallet: its sums, and the ways to bills, cards and withdrawals. */
export default class MineWallet extends BaseScreen<object, State> {
  state: State = {
    status: 'loading',
    isRefreshing: false,
    unreadBills: Number(d.personalMsgTipsData?.orderRevenueBillCount ?? 0),
    identity: null,
  }

  componentDidMount() {
    this.listen('rechargeReload', change => {
      if (change === 'success' || change === 'reload') this.loadSums()
    })
    this.listen('bankCardReload', this.loadSums)
    this.listen('IdCardCertSuccess', this.loadIdentity)
    this.listen('msgCenter_unread_walletBillCount', unreadBills => this.setState({ unreadBills }))
    this.listen('onLoginSuccess', this.load)
    if (d.user) this.load()
  }

  private load = () => {
    this.loadSums()
    this.loadIdentity()
  }

  private loadSums = async () => {
    await getSettlementSum(null, (_status, _code, message) => toast(message))
    this.setState({ status: 'content', isRefreshing: false })
  }

  private refresh = () => {
    if (!this.state.isRefreshing) this.setState({ isRefreshing: true }, this.loadSums)
  }

  private loadIdentity = async () => {
    const answer = await this.latest(authcCertFind(null, 'idCard'))
    const identity = answer?.success && answer.data
    if (!identity) return
    this.setState({ identity })
    if (identity.status === CERT.refused) {
      ask({
        title: '实名认证审核失败',
        description: '因上传的身份证信息不符合审核标准，审核未通过，请重新修改信息提交审核。',
        buttons: [{ label: '重新提交', onPress: () => this.openView('AuthcIdentityCard') }],
        onDismiss: () => {},
      })
    } else if (identity.status === CERT.passed && d.bHaveShowMineWalletPop !== 1) {
      ask({
        title: '推广收益通知',
        description: '因推广金提现流程改动，现在推广收益金额将调整至“推广管理-收益提现”。',
        buttons: [{ label: '我知道了', onPress: () => save('bHaveShowMineWalletPop', 1) }],
      })
    }
  }

  private openPayPassword = async () => {
    this.setState({ status: 'loading' })
    const { success, data } = await pins.personalHavePin()
    this.setState({ status: 'content' })
    if (!success) toast('加载失败')
    else if (data === 0) this.openViewAuto('PayPasswordSet')
    else this.openView('PayPasswordSet', { isChangePsw: true })
  }

  private renderPage = () => {
    const { status, isRefreshing, unreadBills, identity } = this.state
    return (
      <Page
        back={this.getBackView()}
        title="我的钱包"
        status={status}
        refreshing={isRefreshing}
        onRefresh={this.refresh}
        contentStyle={{ gap: w1(12), paddingVertical: w1(12) }}
      >
        <WalletSums unreadBills={unreadBills} />
        <WalletMenu identity={identity} onPayPassword={this.openPayPassword} />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate view={this.renderPage} />
  }
}
