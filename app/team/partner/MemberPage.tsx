import { useState } from 'react'
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native'
import { BarButton } from '../../component/bars/BarButton'
import { BigButton } from '../../component/buttons/BigButton'
import { Page, PageFoot } from '../../component/layout/Page'
import { whyFailed } from '../../core/answer'
import { deletionOf } from '../../core/cards/deletion'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { changeView } from '../../core/routing/open'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, type ClerkCard, type ClerkRole, SHARED_PARTNER } from '../../core/types/card'
import { AlertDialog } from '../../core/utils/alerts'
import { usePager } from '../../large_list/usePager'
import { teamCountApi, teamManageApi, teamStatisticsApi } from '../api'
import { NO_BOUNDS, quietSlice, sliceAt } from '../lists'
import { look } from '../look'
import type { TeamCountRecord, TeamCountSaleRecord } from '../types'
import { useBgUrls } from '../useBgUrls'
import { MemberHeader } from './MemberHeader'
import { MemberInvitations } from './MemberInvitations'
import { SalesByGoods, SalesScore } from './MemberSales'
import { scoreOf } from './memberFacts'

const keyOf = ({ userCode, userId: clerkUserId, merchantCode }: ClerkCard) => ({
  userCode,
  clerkUserId,
  merchantCode,
})

/** The page of one member of a team: of a business partner where `isManager` is set, else of anybody else. */
export function MemberPage({ data, isManager }: { data: TeamCountRecord; isManager: boolean }) {
  const screen = useScreen()
  const card = data.clerk
  /** Null after a failure. */
  const [loaded, setLoaded] = useState<TeamCountRecord | null>()
  const [isBusy, setBusy] = useState(Boolean(card))
  const [isPulled, setPulled] = useState(false)
  const bgUrls = useBgUrls(card?.merchantCode, card?.merchantBgUrls)
  const { pager, paging: sales } = usePager<TeamCountSaleRecord>(
    async page => {
      if (!card) return null
      const query = {
        ...keyOf(card),
        role: card.role ?? (isManager ? BUSINESS_PARTNER : SHARED_PARTNER),
        ...sliceAt(page),
      }
      return quietSlice(await teamStatisticsApi.team_count_get_event_info(query))
    },
    { autoLoad: false },
  )

  const loadFigures = async (isQuiet = false) => {
    if (!card) return
    const query = { ...keyOf(card), ...NO_BOUNDS, orderBy: 'count_desc' as const }
    const answer = await screen.latest(teamStatisticsApi.team_count_get_info(query))
    if (!answer) return
    if (answer.success) setLoaded(answer.data)
    else {
      if (!isQuiet) toast(answer.message)
      setLoaded(known => known ?? null)
    }
  }
  // A business partner may have dismissed one of his own.
  useReturn(() => loadFigures(true))

  const load = async () => {
    if (!card) return
    await Promise.all([loadFigures(), pager.refresh()])
    setBusy(false)
    setPulled(false)
  }
  useMount(load)

  const pull = () => {
    setPulled(Boolean(card))
    load()
  }

  const onScroll = ({ nativeEvent: scroll }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const rest = scroll.contentSize.height - scroll.contentOffset.y - scroll.layoutMeasurement.height
    if (rest <= 20 && sales.items.length) pager.more()
  }

  const setRole = async (clerk: ClerkCard, role: ClerkRole) => {
    const word = role === BUSINESS_PARTNER ? '晋升' : '撤销'
    const { merchantCode, userId: hisUserId, id: clerkId } = clerk
    setBusy(true)
    const { success, message } = await teamManageApi.UpdateUpClerkRole({
      merchantCode,
      hisUserId,
      clerkId,
      role,
    })
    setBusy(false)
    toast(success ? `${word}成功` : `${word}失败，${whyFailed(message)}`)
    if (!success) return
    // The list under this screen holds the same object, and must open the page of the new role from now on.
    clerk.role = role
    emit('updateClerkRole')
    const page = role === BUSINESS_PARTNER ? 'TeamManagerDetails' : 'TeamSalesmanDetails'
    screen.whenOnTop(() => changeView(page, { data: { ...data, clerk } }))
  }

  const remove = async ({ id, merchantCode }: ClerkCard) => {
    setBusy(true)
    const { success } = await deletionOf(id, teamCountApi.delectClerk({ id, merchantCode }))
    setBusy(false)
    toast(success ? '删除成功' : '删除失败')
    if (!success) return
    emit('updateClerkRole')
    if (isOwn) emit('EnterPriseClerkDelete')
    screen.exitView()
  }

  const renderAction = (clerk: ClerkCard) =>
    isManager && !isOwn ? (
      <BarButton
        onPress={() =>
          AlertDialog('提示', `撤销后${clerk.name ?? ''}将成为共享合伙人，确定撤销吗？`, () =>
            setRole(clerk, SHARED_PARTNER),
          )
        }
      >
        撤销合伙人
      </BarButton>
    ) : (
      <BarButton
        onPress={() =>
          AlertDialog('提示', `删除后${clerk.name ?? 'TA'}的客户将全部解除绑定，确定删除合伙人吗？`, () =>
            remove(clerk),
          )
        }
      >
        删除合伙人
      </BarButton>
    )

  const kind = isManager ? '事业合伙人' : '共享合伙人'
  const isOwn = card?.userId === d.user?.id
  // The list under this screen knows his figures for its own period. They show only while his own load.
  const figures = loaded ?? data
  const isLost = loaded === null
  const mayPromote = card?.role === SHARED_PARTNER && card.merchantUserId === d.user?.id
  return (
    <>
      <Page
        title={`${kind}详情`}
        back
        right={card && renderAction(card)}
        status={isBusy ? 'loading' : 'content'}
        refreshing={isPulled}
        onRefresh={pull}
        scrollProps={isManager ? { onScroll, scrollEventThrottle: 16 } : undefined}
        contentStyle={isOwn ? look.pageWithButton : look.page}
        foot={
          mayPromote && (
            <PageFoot>
              <BigButton
                label="升为事业合伙人"
                onPress={() =>
                  AlertDialog(
                    '提示',
                    `晋升后${card.name ?? 'TA'}可以发展自己的共享合伙人，确定晋升吗？`,
                    () => setRole(card, BUSINESS_PARTNER),
                  )
                }
              />
            </PageFoot>
          )
        }
      >
        <MemberHeader
          figures={figures}
          isLost={isLost}
          isManager={isManager}
          isOwn={isOwn || !card?.userId || !d.user}
        />
        {!isLost && <SalesScore percent={scoreOf(figures)} peers={kind} />}
        <SalesByGoods paging={sales} onRetry={load} />
      </Page>
      {card && isOwn && (
        <MemberInvitations card={{ ...card, merchantBgUrls: bgUrls }} isOwn isManager={isManager} />
      )}
    </>
  )
}
