import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { CERT, certificationCalls } from '../../core/calls/certification'
import { ask } from '../../core/dialog'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { pins } from '../../core/pins'
import { openView, openViewAuto } from '../../core/routing/open'
import { service } from '../../core/service'
import { getSettlementSum } from '../../core/settlement'
import { d, save } from '../../core/state'
import { toast } from '../../core/toast'
import type { CertRecord } from '../../core/types/certification'
import { WalletMenu } from './WalletMenu'
import { WalletSums } from './WalletSums'

const { authcCertFind } = service(certificationCalls)

/** The user's wallet: its sums, and the ways to bills, cards and withdrawals. */
export default gated(function MineWallet() {
  const screen = useScreen()
  const { latest } = screen
  const [status, setStatus] = useState<'loading' | 'content'>('loading')
  const [isRefreshing, setRefreshing] = useState(false)
  const [unreadBills, setUnreadBills] = useState(Number(d.personalMsgTipsData?.orderRevenueBillCount ?? 0))
  /** Null after a failure: nobody knows whether he is certified. */
  const [identity, setIdentity] = useState<CertRecord | null>()

  const loadSums = async () => {
    const { success, message } = await getSettlementSum()
    if (!success) toast(message)
    setStatus('content')
    setRefreshing(false)
  }

  const loadIdentity = async () => {
    const answer = await latest(authcCertFind(null, 'idCard'))
    if (!answer) return
    const record = answer.data
    setIdentity(answer.success ? (record ?? identity ?? undefined) : null)
    // A pull does not repeat what the user has read.
    if (!record || record.status === identity?.status) return
    // What comes while he is on another screen waits for him here, unless another status comes meanwhile.
    if (!(await latest(new Promise<true>(done => screen.whenOnTop(() => done(true))), 'notice'))) return
    if (record.status === CERT.refused) {
      ask({
        title: '实名认证审核失败',
        description: '因上传的身份证信息不符合审核标准，审核未通过，请重新修改信息提交审核。',
        buttons: [{ label: '重新提交', onPress: () => openView('AuthcIdentityCard') }],
        onDismiss: () => {},
      })
    } else if (record.status === CERT.passed && d.bHaveShowMineWalletPop !== 1) {
      ask({
        title: '推广收益通知',
        description: '因推广金提现流程改动，现在推广收益金额将调整至“推广管理-收益提现”。',
        buttons: [{ label: '我知道了', onPress: () => save('bHaveShowMineWalletPop', 1) }],
      })
    }
  }

  useMount(loadSums)
  useMount(loadIdentity)
  useListen('rechargeReload', change => (change === 'success' || change === 'reload') && loadSums())
  useListen('bankCardReload', loadSums)
  // A withdrawal has arrived, or was refused.
  useListen('type_withdraw', () => getSettlementSum())
  useListen('IdCardCertSuccess', loadIdentity)
  // No push tells of a commission, and the bills that he comes from may already show it.
  useFocus(() => status === 'content' && getSettlementSum())
  useListen('msgCenter_unread_walletBillCount', setUnreadBills)

  const refresh = () => {
    if (isRefreshing) return
    setRefreshing(true)
    loadSums()
    loadIdentity()
  }

  const openPayPassword = async () => {
    setStatus('loading')
    const answer = await latest(pins.personalHavePin(), 'pin')
    if (!answer) return
    setStatus('content')
    if (!answer.success) toast('加载失败')
    else if (answer.data === 0) openViewAuto('PayPasswordSet')
    else openView('PayPasswordSet', { isChangePsw: true })
  }

  return (
    <Page
      back
      title="我的钱包"
      status={status}
      refreshing={isRefreshing}
      onRefresh={refresh}
      contentStyle={{ gap: w1(12), paddingVertical: w1(12) }}
    >
      <WalletSums unreadBills={unreadBills} />
      <WalletMenu identity={identity} onPayPassword={openPayPassword} />
    </Page>
  )
})
