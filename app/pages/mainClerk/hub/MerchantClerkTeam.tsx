import { useState } from 'react'
import { hasEnterprise } from '../../../card/detail/cardFacts'
import { BarButton } from '../../../component/bars/BarButton'
import { BigButton } from '../../../component/buttons/BigButton'
import { Page } from '../../../component/layout/Page'
import { w1 } from '../../../component/screenScale'
import { EmptyView } from '../../../component/states/EmptyView'
import type { PageState } from '../../../component/states/multiStateConfig'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useReturn } from '../../../core/hooks/useReturn'
import { useScreen } from '../../../core/hooks/useScreen'
import { openView } from '../../../core/routing/open'
import { withSign } from '../../../core/routing/slowOpening'
import { startOpening } from '../../../core/routing/startOpening'
import { d } from '../../../core/state'
import { toast } from '../../../core/toast'
import type { ClerkCard } from '../../../core/types/card'
import { AlertDialog } from '../../../core/utils/alerts'
import { api, isInForce, ofThisUser } from '../api'
import { FirstCards, HubHeading, ManagementBlock } from './HubSections'

const CHANGES = [
  'MerchantClerkEdit',
  'MerchantClerkEditContacts',
  'MerchantClerkDel',
  'EnterPriseClerkDelete',
  'MerchantClerkAccept',
  'clerkApply',
  'clerkApplyAgree',
  'clerkApplyDisagree',
  'MainCardRefresh',
] as const

const openSearch = () => openView('MerchantClerkSearch')

/** The user's cards in enterprises; for an owner also his staff and the applications that wait. */
export default function MerchantClerkTeam() {
  const { latest } = useScreen()
  const [status, setStatus] = useState<PageState>('init')
  const [cards, setCards] = useState<ClerkCard[]>([])
  /** How many cards the user has, as the platform counts them; until it has answered, those that are shown. */
  const [cardCount = cards.length, setCardCount] = useState<number>()
  const [staffCount, setStaffCount] = useState<number>()
  const [hasApplications, setHasApplications] = useState(false)

  const loadCounts = async () => {
    const asked = Promise.all([
      api.clerk_user_mine_count(),
      isInForce() ? api.clerk_apply_list(0, 10) : null,
      isInForce() ? api.clerk_user_count(d.user?.merchantCode ?? '') : null,
    ])
    const [own, applications, staff] = (await latest(asked, 'counts')) ?? []
    if (own?.success) setCardCount(own.data)
    if (applications?.success) setHasApplications(Boolean(applications.data?.length))
    if (staff?.success) setStaffCount(staff.data)
  }

  const load = async (isQuiet = false) => {
    loadCounts()
    const answer = await latest(ofThisUser(api.getClerkMineListByFilter({ filter: null })))
    if (!answer) return
    if (!answer.success) {
      if (!isQuiet) toast(answer.message)
      return setStatus(now => (now === 'content' ? now : 'error'))
    }
    const loaded = (answer.data ?? []).filter(hasEnterprise).sort((a, b) => (b.shares ?? 0) - (a.shares ?? 0))
    d.mineMerchantClerkList = loaded
    setCards(loaded)
    setStatus('content')
  }
  useMount(load)
  useListen(CHANGES, () => load())
  // The owner may have renewed his enterprise from his card.
  useReturn(() => load(true))

  const setUpOwnCard = async () => {
    const isWanted = startOpening('own card')
    const answer = await withSign(api.merchantInfo(d.user?.merchantCode ?? ''), isWanted)
    if (!isWanted(answer.success)) return
    if (answer.success) openView('MerchantClertApply', { data: answer.data, isManage: true })
    else toast(answer.message)
  }

  const createOccasion = () => {
    if (cards.length) openView('MerchantClerkOccasionNew')
    else if (isInForce()) AlertDialog('提示', '设置管理名片后才能新建场合', setUpOwnCard, null, '去设置')
    else AlertDialog('提示', '加入企业并拥有名片后才能新建场合', openSearch, null, '添加名片')
  }

  const renderOwnerView = () => {
    const own = cards.find(card => card.merchantCode === d.user?.merchantCode)
    const others = cards.filter(card => card !== own)
    return (
      <>
        <HubHeading title="管理名片" link={`全部名片(${cards.length})`} />
        <ManagementBlock
          card={own}
          staffCount={staffCount}
          hasApplications={hasApplications}
          onSetUp={setUpOwnCard}
        />
        <HubHeading title="其他名片" />
        <FirstCards cards={others} />
        {!others.length && <EmptyView picture="card" noticeString="暂无其他名片！" height={w1(260)} />}
      </>
    )
  }

  const renderPersonalView = () => (
    <>
      <HubHeading title={`我的名片(${cardCount})`} link="全部名片" />
      <FirstCards cards={cards} />
      {!cards.length && (
        <>
          <EmptyView picture="card" noticeString="您还没加入或入驻一家企业或机构哦" height={w1(280)} />
          <BigButton type="middle" label="添加名片" onPress={openSearch} />
        </>
      )}
    </>
  )

  return (
    <Page
      title="名片管理"
      back
      right={status === 'content' && <BarButton onPress={createOccasion}>新建场合</BarButton>}
      status={status}
      onRetry={load}
      onRefresh={load}
      contentStyle={{ paddingBottom: w1(16) }}
    >
      {() => (isInForce() ? renderOwnerView() : renderPersonalView())}
    </Page>
  )
}
