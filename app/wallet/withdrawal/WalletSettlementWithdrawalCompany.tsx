import { createRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../component/buttons/Press'
import { Page, PageFoot } from '../../component/layout/Page'
import { UpdateCountBanner } from '../../component/lists/UpdateCountBanner'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { msgCenterBusinessCount } from '../../core/messageCenter/msgCenterBusinessCount'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { BilloutSum, UserSettlement, WithdrawMode } from '../../core/types/settlement'
import { AlertDialog } from '../../core/utils/alerts'
import { timeChangeDateNotZi } from '../../core/utils/dates'
import { fen2yuan } from '../../core/utils/money'
import { Pager } from '../../large_list/Pager'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import type { Paging } from '../../large_list/paging'
import { BaseScreen } from '../../shell/BaseScreen'
import { billCalls, withdrawalCalls } from '../calls'
import { SettlementIncomeRow } from './SettlementIncomeRow'
import { type Licence, payeeOf, withdrawalObstacle } from './withdrawalRules'

const { fastSettlement_UserSettlements } = service(billCalls)
const { billout_user_pay_all_sum } = service(withdrawalCalls)

export interface WalletSettlementWithdrawalCompanyParams {
  mode?: WithdrawMode
  licenseData?: Licence
}

interface State {
  paging: Paging<UserSettlement>
  /** A sum is withdrawn under the time for which it was asked, so the two change together. */
  counted?: { allSum: BilloutSum; time: string }
}

const UNREAD = { order: 'orderRevenueBillCount', merchant: 'promotionRevenueBillCount' } as const

/** The incomes that can be withdrawn, and the way to their withdrawal. */
export default class WalletSettlementWithdrawalCompany extends BaseScreen<
  WalletSettlementWithdrawalCompanyParams,
  State
> {
  private mode = this.params.mode ?? 'order'
  private unread = Number(d.personalMsgTipsData?.[UNREAD[this.mode]] ?? 0)
  private banner = createRef<UpdateCountBanner>()
  private pager = new Pager<UserSettlement>(
    page => this.load(page),
    paging => this.setState({ paging }),
  )
  state: State = { paging: this.pager.paging }

  componentDidMount() {
    const reload = () => this.pager.refresh()
    this.listen('bankCardReload', reload)
    this.listen('rechargeReload', reload)
    reload()
    if (this.unread) msgCenterBusinessCount.setSettlementRead(this.mode)
  }

  private async load(index: number) {
    if (index === 1) this.loadSum()
    const query = { waitingStatus: true, mode: this.mode, type: 'type_income', index, limit: 10 }
    const loaded = loadedOf(await fastSettlement_UserSettlements(query), '获取列表失败！')
    if (loaded && this.unread) {
      this.banner.current?.setRefrshCount(this.unread)
      this.unread = 0
    }
    return loaded
  }

  private async loadSum() {
    const time = timeChangeDateNotZi(Date.now())
    const answer = await this.latest(billout_user_pay_all_sum(time, this.mode))
    if (answer?.success && answer.data) this.setState({ counted: { allSum: answer.data, time } })
  }

  private withdraw = () => {
    const { counted } = this.state
    const { licenseData } = this.params
    switch (withdrawalObstacle(counted?.allSum, payeeOf(this.mode, licenseData))) {
      case 'nothing':
        return toast('没有可提现订单！')
      case 'tooLittle':
        return toast('提现金额不可小于5元！')
      case 'identity':
        return AlertDialog(
          '提示',
          '身份认证未通过，当前提现金额需要认证身份证',
          () => this.openView('AuthcIdentityCard'),
          null,
          '前去认证',
        )
      default:
        this.openView('WalletCashWthdrawal', { ...counted, mode: this.mode, licenseData })
    }
  }

  renderContentView() {
    const { paging, counted } = this.state
    const { totalAmount, packageAmount } = counted?.allSum ?? {}
    const foot = (
      <PageFoot style={styles.foot}>
        <View style={styles.sums}>
          <AppText style={type.strong}>总计:￥{fen2yuan(totalAmount)}</AppText>
          <AppText style={type.note}>
            本次可提现:<AppText style={styles.amount}>￥{fen2yuan(packageAmount)}</AppText>
          </AppText>
        </View>
        <Press onPress={this.withdraw} style={styles.button}>
          <AppText style={styles.label}>结算提现</AppText>
        </Press>
      </PageFoot>
    )
    return (
      <Page
        back={this.getBackView()}
        title="结算提现"
        right={this.getPressView('提现记录', () => this.openView('WalletWithdrawalCompanyHistory'))}
        scroll={false}
        foot={foot}
      >
        <UpdateCountBanner ref={this.banner} />
        <PagerList
          pager={this.pager}
          paging={paging}
          renderItem={bill => <SettlementIncomeRow data={bill} />}
          emptyText="努力加载完成，但列表空空如也"
        />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center', height: w1(56), paddingHorizontal: w1(16) },
  sums: { flex: 1 },
  amount: { ...type.note, color: colors.danger },
  button: {
    width: w1(96),
    height: w1(36),
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: colors.main,
  },
  label: { ...type.body, color: colors.onMain },
})
