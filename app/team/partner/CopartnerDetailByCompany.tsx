import { useState } from 'react'
import { Page } from '../../component/layout/Page'
import { whyFailed } from '../../core/answer'
import type { Answer } from '../../core/call'
import { deletionOf } from '../../core/cards/deletion'
import { emit } from '../../core/events'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { openView } from '../../core/routing/open'
import { toast } from '../../core/toast'
import type { ClerkRole } from '../../core/types/card'
import { BUSINESS_PARTNER, MANAGEMENT, SHARED_PARTNER } from '../../core/types/card'
import { AlertDialog } from '../../core/utils/alerts'
import { fen2yuan } from '../../core/utils/money'
import { teamCountApi, teamManageApi } from '../api'
import { ownStoreCode } from '../lists'
import { look } from '../look'
import { roleName } from '../roles'
import { SellList } from '../sales/SalesCard'
import type { PartnerPerformance, PartnerRow } from '../types'
import { OptionSheet } from './OptionSheet'
import { PerformanceCards } from './PerformanceCards'
import { ProfileCard } from './ProfileCard'
import { ProfileOptionItem } from './ProfileOptionItem'

/** A partner as his enterprise sees him. It promotes, demotes and removes him here. */
export default function CopartnerDetailByCompany({ copartnerInfo: row }: { copartnerInfo: PartnerRow }) {
  const { userCode } = row
  const { latest, exitView } = useScreen()
  const [partner, setPartner] = useState<PartnerPerformance>()
  const [status, setStatus] = useState<'loading' | 'content' | 'error'>('loading')

  const load = async () => {
    setStatus('loading')
    const answer = await latest(teamManageApi.getPartnerInfo({ storeCode: ownStoreCode(), userCode }))
    if (!answer) return
    if (!answer.success) toast(answer.message)
    else if (answer.data?.userId) setPartner(answer.data)
    setStatus(answer.success ? 'content' : 'error')
  }
  useMount(load)

  const change = async (
    request: Promise<Answer<null>>,
    done: string,
    failed: (message: string) => string,
  ) => {
    setStatus('loading')
    const { success, message } = await request
    setStatus('content')
    toast(success ? done : failed(message))
    if (!success) return
    emit('updateTeamManage')
    exitView()
  }

  const remove = () => {
    const id = partner?.clerkId ?? ''
    const request = teamCountApi.delectClerk({ id, merchantCode: ownStoreCode() })
    change(deletionOf(id, request), '删除成功', () => '删除失败')
  }

  const askToRemove = () => {
    const name = partner?.name ?? 'TA'
    AlertDialog('提示', `删除后${name}的客户将全部解除绑定，确定删除合伙人吗？`, remove)
  }

  const setRole = (role: ClerkRole) => {
    const { userId: hisUserId = '', clerkId = '' } = partner ?? {}
    const word = role === BUSINESS_PARTNER ? '晋级' : '降级'
    const request = teamManageApi.UpdateUpClerkRole({
      merchantCode: ownStoreCode(),
      hisUserId,
      clerkId,
      role,
    })
    change(request, `${word}成功`, message => `${word}失败，${whyFailed(message)}`)
  }

  const getOptions = (): [string, () => void][] => {
    if (!partner || partner.role === MANAGEMENT || status !== 'content') return []
    const removal: [string, () => void] = ['删除合伙人', askToRemove]
    return partner.role === SHARED_PARTNER
      ? [removal]
      : [['降级为共享合伙人', () => setRole(SHARED_PARTNER)], removal]
  }

  const renderEntries = ({ role, subNum = 0 }: PartnerPerformance) => (
    <>
      {role === BUSINESS_PARTNER ? (
        <ProfileOptionItem name="旗下精英" value={`旗下精英：${subNum}人`} />
      ) : (
        <ProfileOptionItem
          name="升为事业合伙人"
          value="可发展旗下精英"
          onPress={() => setRole(BUSINESS_PARTNER)}
        />
      )}
      <ProfileOptionItem
        name="TA的客户关系"
        value="绑定或解除绑定"
        onPress={() => openView('ClientListByCopartner', { code: userCode, isShowButton: true })}
      />
    </>
  )

  return (
    <Page
      title="合伙人详情"
      back
      right={<OptionSheet options={getOptions()} />}
      status={status}
      onRetry={load}
      contentStyle={look.page}
    >
      <ProfileCard
        headimg={partner?.headImg ?? row.headimg}
        name={partner?.name ?? row.name}
        roleName={roleName(partner?.role ?? row.role, '商家')}
      >
        {partner && partner.role !== MANAGEMENT && renderEntries(partner)}
      </ProfileCard>
      <PerformanceCards partner={partner} role={partner?.role} whose="TA" money={fen2yuan} />
      <SellList
        data={{ userCode }}
        onMore={currentIndex => openView('SellListByCopartner', { copartnerInfo: row, currentIndex })}
      />
    </Page>
  )
}
