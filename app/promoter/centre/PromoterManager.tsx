import CircleQuestionMark from 'lucide-react-native/icons/circle-question-mark'
import { useRef, useState } from 'react'
import { type NativeScrollEvent, Pressable, StyleSheet, View } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { BackKey } from '../../component/dialogs/BackKey'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { gated } from '../../component/states/LoginGate'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { profile } from '../../core/account/profile'
import { link_promoterIntroduce } from '../../core/appConstants'
import { useListen, useMount } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useFocus } from '../../core/hooks/useFocus'
import { useScreen } from '../../core/hooks/useScreen'
import { openPage } from '../../core/routing/openPage'
import { d } from '../../core/state'
import { AlertDialogNotice } from '../../core/utils/alerts'
import { EnterpriseRows } from '../enterprises/EnterpriseRows'
import { FILTER_BAR_HEIGHT, FilterBar } from '../enterprises/FilterBar'
import { FilterPanel } from '../enterprises/FilterPanel'
import { useEnterpriseList } from '../enterprises/useEnterpriseList'
import { InviteCheckinSheet } from '../invite/InviteCheckinSheet'
import { CountPill, common } from '../parts'
import { promoterApi } from '../promoterApi'
import { unseenTeamIncome } from '../team/teamIncome'
import type { AgentPartnerStatus } from '../types'
import { CentreCards } from './CentreCards'
import { ExpandTeamButton } from './ExpandTeamButton'

const help = (
  <BarButton guard={2000} onPress={() => openPage(link_promoterIntroduce, '推广说明')}>
    <View style={{ flexDirection: 'row', alignItems: 'center', gap: w1(3) }}>
      <CircleQuestionMark size={w1(14)} color={colors.main} />
      <AppText style={[type.body, { color: colors.main }]}>推广说明</AppText>
    </View>
  </BarButton>
)

/** Loads the user's standing. Whoever is no promoter any more gets a notice, which closes the screen. */
function useAgentStatus() {
  const screen = useScreen()
  const isLeaving = useRef(false)
  const [agentData, setAgentData] = useState<AgentPartnerStatus | null>(null)
  const load = async () => {
    const answer = await screen.latest(promoterApi.biz_user_agent_partner_mine_status())
    if (!answer?.success || !answer.data) return
    setAgentData(answer.data)
    d.minYearCount = answer.data.minYearCount
    if (answer.data.promoter !== 0 || isLeaving.current) return
    isLeaving.current = true
    profile()
    screen.whenOnTop(() => AlertDialogNotice('提示', '您已经不是推广员身份，点击确定退出', screen.exitView))
  }
  useMount(load)
  return { agentData, load }
}

/** The promoter's own page: his code, his ways to invite, and the enterprises that he has brought in. */
export default gated(function PromoterManager() {
  const list = useEnterpriseList(d.user?.id ?? '')
  const { agentData, load: loadStatus } = useAgentStatus()
  const relation = useAnswer(() => promoterApi.cloud_kpi_user_relation_info({ userId: d.user?.id ?? '' }))
  const relationAble = relation.data?.relationAble ?? false
  const [hasNewTeamIncome, setNewTeamIncome] = useState(false)
  const [isInviting, setInviting] = useState(false)
  /** The filter bar has scrolled away, and its copy stands under the title bar. */
  const [isBarPinned, setBarPinned] = useState(false)
  /** Where the filter bar stands in the list, and how far the list is scrolled. */
  const barTop = useRef(Number.POSITIVE_INFINITY)
  const offset = useRef(0)

  const checkTeamIncome = async () => setNewTeamIncome(Boolean(await unseenTeamIncome()))
  useMount(checkTeamIncome)
  useListen('msgCenter_unread_minePromoterTeamSumIncomeNew', checkTeamIncome)
  // The team's screen marks the income as seen.
  useFocus(checkTeamIncome)

  const reload = () => {
    loadStatus()
    relation.refresh()
    return list.reload()
  }
  useListen('promoterApply', reload)
  useListen('partnerAgree', reload)
  useListen('partnerCancel', reload)
  useListen('promoterTips', reload)

  const onScroll = ({ nativeEvent }: { nativeEvent: NativeScrollEvent }) => {
    offset.current = nativeEvent.contentOffset.y
    setBarPinned(offset.current > barTop.current)
    list.setPanelOpen(false)
  }

  const header = (
    <View>
      <View
        onLayout={({ nativeEvent: { layout } }) => {
          barTop.current = layout.height || barTop.current
        }}
      >
        <CentreCards
          agentData={agentData}
          relationAble={relationAble}
          hasNewTeamIncome={hasNewTeamIncome}
          onInviteCheckin={() => setInviting(true)}
        />
      </View>
      <FilterBar list={list} />
      <CountPill text={`入驻 ${list.count} 家`} />
    </View>
  )

  return (
    <View style={common.fill}>
      <Page back title="推广管理" right={help} scroll={false}>
        <EnterpriseRows
          pager={list.pager}
          paging={list.paging}
          header={header}
          onScroll={onScroll}
          onRefresh={reload}
        />
        {isBarPinned && (
          <View style={styles.pinned}>
            <FilterBar list={list} />
          </View>
        )}
        {relationAble && <ExpandTeamButton />}
        {list.isPanelOpen && (
          <View style={StyleSheet.absoluteFill}>
            <Pressable
              accessibilityLabel="收起筛选"
              onPress={() => list.setPanelOpen(false)}
              style={StyleSheet.absoluteFill}
            />
            <View
              style={[
                styles.panelArea,
                { top: Math.max(0, barTop.current - offset.current) + FILTER_BAR_HEIGHT },
              ]}
            >
              <FilterPanel list={list} />
            </View>
          </View>
        )}
      </Page>
      {/* Not a modal, because the sheet stays open under the poster that it opens. */}
      {isInviting && (
        <View style={styles.sheetLayer}>
          <BackKey onPress={() => setInviting(false)} />
          <Pressable accessibilityLabel="关闭" onPress={() => setInviting(false)} style={common.fill} />
          <InviteCheckinSheet recommender={d.user?.promoterCode} onPress={() => setInviting(false)} />
        </View>
      )}
    </View>
  )
})

const styles = StyleSheet.create({
  pinned: { position: 'absolute', top: 0, left: 0, right: 0 },
  panelArea: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'box-none' },
  sheetLayer: { ...StyleSheet.absoluteFill, backgroundColor: colors.mask },
})
