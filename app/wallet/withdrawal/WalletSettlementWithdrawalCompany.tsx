import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { Press } from '../../component/buttons/Press'
import { Page, PageFoot } from '../../component/layout/Page'
import { UpdateCountBanner, type UpdateCountBannerHandle } from '../../component/lists/UpdateCountBanner'
import { w1 } from '../../component/screenScale'
import { AppText } from '../../component/text/AppText'
import { colors, radius, type } from '../../component/theme'
import { certificationCalls } from '../../core/calls/certification'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { msgCenterBusinessCount } from '../../core/messageCenter/msgCenterBusinessCount'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import type { BilloutSum, UserSettlement, WithdrawMode } from '../../core/types/settlement'
import { AlertDialog } from '../../core/utils/alerts'
import { format } from '../../core/utils/dates'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { billCalls, withdrawalCalls } from '../calls'
import { SettlementIncomeRow } from './SettlementIncomeRow'
import { type Licence, payeeOf, withdrawalObstacle } from './withdrawalRules'

const { fastSettlement_UserSettlements } = service(billCalls)
const { authcCertFind } = service(certificationCalls)
const { billout_user_pay_all_sum } = service(withdrawalCalls)

export interface WalletSettlementWithdrawalCompanyParams {
  mode?: WithdrawMode
  licenseData?: Licence
}

const UNREAD = { order: 'orderRevenueBillCount', merchant: 'promotionRevenueBillCount' } as const

const renderIncome = (bill: UserSettlement) => <SettlementIncomeRow data={bill} />

/** The incomes that can be withdrawn, and the way to their withdrawal. */
export default function WalletSettlementWithdrawalCompany({
  mode = 'order',
  licenseData,
}: WalletSettlementWithdrawalCompanyParams) {
  const { latest, first, after, whenOnTop } = useScreen()
  const [licence, setLicence] = useState(licenseData)
  /** The opener has not got it yet. Where there is none it is null. */
  const isLicenceMissing = mode === 'merchant' && licence === undefined
  /** The withdrawal names the time for which the sum was asked, so both are one state. */
  const [counted, setCounted] = useState<{ allSum: BilloutSum; time: string }>()
  const banner = useRef<UpdateCountBannerHandle>(null)
  /** How many new bills the banner announces after the first load; then 0. */
  const unread = useRef(Number(d.personalMsgTipsData?.[UNREAD[mode]] ?? 0))

  const loadSum = async (ask = latest) => {
    const time = format(Date.now(), 'YYYY-MM-DD HH:mm:ss')
    const answer = await ask(billout_user_pay_all_sum(time, mode))
    if (answer) setCounted(answer.success ? { allSum: answer.data ?? {}, time } : undefined)
  }

  const loadLicence = async (ask = latest) => {
    const answer = await ask(authcCertFind(d.user?.id ?? null, 'license'), 'licence')
    if (answer?.success) setLicence(answer.data)
  }

  const { pager, paging } = usePager<UserSettlement>(async index => {
    if (index === 1) loadSum()
    if (index === 1 && isLicenceMissing) loadLicence()
    const query = { waitingStatus: true, mode, type: 'type_income', index, limit: 10 }
    const loaded = loadedOf(await fastSettlement_UserSettlements(query), '获取列表失败！')
    if (unread.current) {
      banner.current?.setRefreshCount(unread.current)
      unread.current = 0
    }
    return loaded
  })
  // After a withdrawal the former incomes are gone.
  useListen('bankCardReload', () => pager.renew())
  useListen('rechargeReload', () => pager.renew())
  // The sum is asked for up to a full second: what has just come counts from the next one on. Behind the withdrawal it
  // stays as it is, because the platform pays the sum that was asked for last.
  const reloadSoon = () => after(1000, () => whenOnTop(() => pager.reload()))
  useListen(mode === 'order' ? 'type_income' : 'promoterIncome', reloadSoon)
  // A refused withdrawal gives its incomes back.
  useListen('type_withdraw', reloadSoon)
  useListen('IdCardCertSuccess', () => {
    pager.refresh()
    loadLicence()
  })
  useMount(() => unread.current && msgCenterBusinessCount.setSettlementRead(mode))

  const withdraw = () => {
    if (!counted) {
      loadSum(first)
      return toast('可提现金额加载中，请稍后再试')
    }
    switch (withdrawalObstacle(counted.allSum, payeeOf(mode, licence))) {
      case 'nothing':
        return toast('没有可提现订单！')
      case 'tooLittle':
        return toast('提现金额不可小于5元！')
      case 'identity':
        if (isLicenceMissing) {
          loadLicence(first)
          return toast('认证信息加载中，请稍后再试')
        }
        return AlertDialog(
          '提示',
          '身份认证未通过，当前提现金额需要认证身份证',
          () => openView('AuthcIdentityCard'),
          null,
          '前去认证',
        )
      default:
        openView('WalletCashWthdrawal', { ...counted, mode, licenseData: licence })
    }
  }

  const yuan = (fen?: number) => (counted ? fen2yuan(fen) : UNKNOWN)
  const foot = (
    <PageFoot style={styles.foot}>
      <View style={styles.sums}>
        <AppText style={type.strong}>总计:￥{yuan(counted?.allSum.totalAmount)}</AppText>
        <AppText style={type.note}>
          本次可提现:<AppText style={styles.amount}>￥{yuan(counted?.allSum.packageAmount)}</AppText>
        </AppText>
      </View>
      <Press onPress={withdraw} style={styles.button}>
        <AppText style={styles.label}>结算提现</AppText>
      </Press>
    </PageFoot>
  )
  return (
    <Page
      back
      title="结算提现"
      right={<BarButton onPress={() => openView('WalletWithdrawalCompanyHistory')}>提现记录</BarButton>}
      scroll={false}
      foot={foot}
    >
      <UpdateCountBanner ref={banner} />
      <PagerList
        pager={pager}
        paging={paging}
        renderItem={renderIncome}
        emptyText="努力加载完成，但列表空空如也"
      />
    </Page>
  )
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
