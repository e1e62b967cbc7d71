import { useState } from 'react'
import { BigButton } from '../../../../component/buttons/BigButton'
import { Page } from '../../../../component/layout/Page'
import { OffShelfNotice } from '../../../../component/states/OffShelfNotice'
import { colors } from '../../../../component/theme'
import { isUnfinished, stepTypeJumpPage } from '../../../../core/checkinConstants'
import { useChange, useListen, useMount, useNewDay } from '../../../../core/hooks/lifetime'
import { useModel } from '../../../../core/hooks/Model'
import { useData, useUser } from '../../../../core/hooks/useData'
import { useReturn } from '../../../../core/hooks/useReturn'
import { useScreen } from '../../../../core/hooks/useScreen'
import { isChannelStatus, merchantCanUpgrade } from '../../../../core/merchantTypes'
import { pressWindow } from '../../../../core/pressGuard'
import { merchantUpgradePage } from '../../../../core/routing/checkin'
import { popHomeTab } from '../../../../core/routing/leaveTo'
import { openLiveRoom } from '../../../../core/routing/liveRoom'
import { openView } from '../../../../core/routing/open'
import { d } from '../../../../core/state'
import { toast } from '../../../../core/toast'
import { EnterpriseCancellation } from '../../../../switch/business/EnterpriseCancellation'
import { PayStepBanner, PendingBanner, UpgradeBanner } from './Banners'
import { EnterpriseWorkbench } from './EnterpriseWorkbench'
import { type Entry, type Facts, managementEntries, otherEntries, secondaryEntries } from './entries'
import { FunctionGrid, LiveRow, MainCard } from './FunctionBlocks'
import { liveGate, upgradeGate } from './gates'
import { ProfileCard } from './ProfileCard'
import { pendingText } from './pending'
import { WorkbenchHeader } from './WorkbenchHeader'

const TAP_WINDOW = 2000

/** Lets each control take one tap within the window. */
const tapWindows = () => {
  const windows = new Map<string, () => boolean>()
  return (control: string): boolean => {
    if (!windows.has(control)) windows.set(control, pressWindow(TAP_WINDOW))
    return windows.get(control)!()
  }
}

/** Events that load the whole workbench, only the enterprise's record, or only the counts of what waits. */
const RELOAD_ALL = ['merchantCheckIn', 'merchantUpgrade'] as const
const RELOAD_RECORD = ['MerchantManageEdit', 'merchantDisagree', 'pastDuePay', 'PaymentStepComplete'] as const
const RELOAD_COUNTS = [
  'taskMerchantManage',
  'MerchantClerkAccept',
  'productAgentSuccess',
  'clerkApply',
  'msgCenter_clerkApplyCount',
  'newProductAgent',
  // Somebody else may have dealt with what waited.
  'msgTips',
] as const

/** The workbench of the user's own enterprise: how it stands, what waits, its functions and its data. */
export default function MineMerchantManage() {
  const screen = useScreen()
  const [state, workbench] = useModel(() => new EnterpriseWorkbench(screen))
  const [isFirstTap] = useState(tapWindows)
  const [isCancelling, setCancelling] = useState(false)
  useListen(RELOAD_ALL, workbench.load)
  useListen(RELOAD_RECORD, workbench.loadRecord)
  useListen('pushesMissed', workbench.catchUp)
  useListen(RELOAD_COUNTS, workbench.loadCounts)
  // Agencies count among what waits once the enterprise is renewed or upgraded.
  useChange(useUser() && isChannelStatus(), workbench.loadTodoCount)
  useNewDay(workbench.loadToday)
  useListen('getUserWorkSuccess', () => d.user && workbench.set({ feeOrder: d.user.stepInfo }))
  // The home that the workbench leads to can be followed by its owner too.
  useReturn(workbench.loadFigures)
  useMount(workbench.start)

  const record = typeof state.data === 'string' ? null : state.data

  const openEntry = ({ name, key, options = {}, gate }: Entry) => {
    if (isFirstTap(name) && workbench.passes(gate)) openView(key, options)
  }
  const upgrade = () => {
    if (workbench.passes(upgradeGate)) merchantUpgradePage({ merchantData: record! })
  }
  const startLive = () => {
    if (!isFirstTap('live')) toast('请勿频繁操作！')
    else if (workbench.passes(liveGate)) openLiveRoom()
  }
  const closeTakedown = () => workbench.set({ isTakedownShown: false })
  const openTakedown = () => {
    closeTakedown()
    openView('MerchantTakedownDetail')
  }

  const facts: Facts = {
    record,
    user: d.user,
    branchSources: state.branchSources,
    hasServices: state.hasServices,
    counts: {
      goods: useData('msgCenter_eventMgrAllCount'),
      sources: useData('msgCenter_productMgrAllCount'),
      orders: useData('msgCenter_orderBusinessAllCount'),
      cardApplications: state.clerkCount,
    },
  }
  const isOfficial = record?.official === 1
  return (
    <>
      <Page
        title="企业工作台"
        back
        status={state.isUploading ? 'loading' : 'content'}
        onRefresh={workbench.refresh}
        refreshing={state.isRefreshing}
      >
        <WorkbenchHeader
          record={record}
          placeholder={state.data === 'failed' ? '企业数据获取失败，请下拉刷新' : ''}
          tags={state.tags}
          favoritesCount={state.favoritesCount}
          today={state.today}
          onChangeBackground={workbench.changeBackground}
          onOpenHome={() => openView('GuideRealEstate', { code: d.user?.merchantCode })}
        />
        {isUnfinished(state.feeOrder) && <PayStepBanner onPress={() => stepTypeJumpPage(state.feeOrder)} />}
        <PendingBanner text={pendingText(state)} onPress={() => openView('MerchantsChannelPendingNotice')} />
        <MainCard
          entries={managementEntries(facts)}
          onOpen={openEntry}
          hasRemovalNotice={d.productRemoveNotice && !isOfficial}
        />
        {record && !isOfficial && merchantCanUpgrade() && <UpgradeBanner onPress={upgrade} />}
        <FunctionGrid title="辅助功能" entries={secondaryEntries(facts)} onOpen={openEntry}>
          <LiveRow onPress={startLive} />
        </FunctionGrid>
        <FunctionGrid title="其它功能" entries={otherEntries(facts)} onOpen={openEntry} />
        {record && <ProfileCard record={record} />}
        <BigButton
          label="注销企业"
          backgroundColor={colors.surface}
          textColor={colors.danger}
          onPress={() => setCancelling(true)}
        />
      </Page>
      <OffShelfNotice
        isShow={state.isTakedownShown}
        reason={record?.reason || '无'}
        onClose={closeTakedown}
        onPressDetail={openTakedown}
      />
      <EnterpriseCancellation
        visible={isCancelling}
        onClose={() => setCancelling(false)}
        onCancelled={() => popHomeTab()}
      />
    </>
  )
}
