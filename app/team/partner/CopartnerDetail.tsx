import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { colors } from '../../component/theme'
import { cardCalls } from '../../core/calls/cards'
import { useMount } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { service } from '../../core/service'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { BUSINESS_PARTNER, SHARED_PARTNER } from '../../core/types/card'
import { teamManageApi } from '../api'
import { look } from '../look'
import { roleName } from '../roles'
import { PartnerSalesBlock } from '../sales/SalesCard'
import type { PartnerPerformance } from '../types'
import { useBgUrls } from '../useBgUrls'
import { MemberInvitations } from './MemberInvitations'
import { OptionSheet } from './OptionSheet'
import { PerformanceCards } from './PerformanceCards'
import { ProfileCard } from './ProfileCard'
import { ProfileOptionItem } from './ProfileOptionItem'

/** Taken from the partner's card. */
export interface CopartnerParams {
  /** The enterprise's background pictures, and its logo. */
  bg?: string[]
  headimg?: string
  clerkId?: string
  clerkName?: string
  companyCode?: string
  companyName?: string
  phone?: string
  role?: number
  tagCode?: string
  tagName?: string
  userCode?: string
  userId?: string
}

const { clerk_info } = service(cardCalls)

const CHANNELS = ['名片商城', '微信', '朋友圈', '链接']

const plainYuan = (fen: number) => String(fen / 100)

/** 我的团队: a partner's own profile in one enterprise. */
export default function CopartnerDetail(params: CopartnerParams) {
  const { companyCode: storeCode = '', userCode = '' } = params
  const userId = String(params.userId ?? '')
  const clerkId = String(params.clerkId ?? '')
  const { latest } = useScreen()
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')
  const [partner, setPartner] = useState<PartnerPerformance>()
  const bgUrls = useBgUrls(storeCode, params.bg)
  /** The partner's card, for its photo and position. */
  const { data: card } = useAnswer(() => clerk_info(clerkId))

  const load = async (isQuiet = false) => {
    // What shows stays, also after a failure.
    setStatus(now => (now === 'content' ? now : 'loading'))
    const answer = await latest(teamManageApi.getPartnerInfo({ storeCode, userCode }))
    if (!answer) return
    if (!answer.success && !isQuiet) toast(answer.message)
    if (answer.success && answer.data) setPartner(answer.data)
    setStatus(now => (answer.success || now === 'content' ? 'content' : 'error'))
  }
  useMount(load)
  // He may have dismissed one of his partners.
  useReturn(() => load(true))

  const role = partner?.role ?? params.role
  const profile = (
    <ProfileCard
      headimg={partner?.headImg ?? (card === '-1' ? undefined : card?.headimg)}
      name={partner?.name ?? params.clerkName}
      roleName={roleName(role, '企业管理')}
      roleColor={role === SHARED_PARTNER ? colors.muted : colors.warning}
      company={params.companyName}
    >
      {role === BUSINESS_PARTNER && (
        <ProfileOptionItem
          routerKey="business"
          role={role}
          name="旗下精英"
          value={`旗下精英：${partner?.subNum ?? 0}人`}
          onPress={() => openView('OwnerClients', { merchantCode: storeCode })}
        />
      )}
      <ProfileOptionItem
        routerKey="business"
        role={role}
        name="商家主页"
        value="前往商家主页"
        onPress={() => openView('GuideRealEstate', { userId, code: storeCode, tagCode: '' })}
      />
    </ProfileCard>
  )

  const options: [string, () => void][] = [
    ['客户管理', () => openView('ClientListByCopartner', { code: userCode, isShowButton: false, storeCode })],
    ['业务团队管理', () => openView('BusinessTeamList')],
    ['个人客户管理', () => openView('RelateEnterpriseList', { showLeftView: true })],
  ]
  return (
    <>
      <Page
        title={roleName(role, '企业管理')}
        back
        right={<OptionSheet options={options} />}
        status={status}
        onRetry={load}
        contentStyle={look.pageWithButton}
      >
        {profile}
        <PerformanceCards partner={partner} role={role} whose="我" money={plainYuan} />
        <PartnerSalesBlock
          storeCode={storeCode}
          userCode={userCode}
          onMore={currentIndex => openView('SellListByCopartner', { copartnerInfo: params, currentIndex })}
        />
      </Page>
      <MemberInvitations
        isOwn={userId === d.user?.id}
        isManager={role === BUSINESS_PARTNER}
        card={{
          ...(card === '-1' ? null : card),
          id: clerkId,
          userId,
          userCode,
          merchantCode: storeCode,
          merchantBgUrls: bgUrls,
          name: params.clerkName,
          merchantName: params.companyName,
        }}
        sharePanel={{
          headImg: params.headimg,
          extraData: { id: clerkId, extendId: clerkId, userCode, codeString: storeCode },
          bottomArray: CHANNELS,
          tempHiddenGround: true,
        }}
      />
    </>
  )
}
