import { useState } from 'react'
import { Page } from '../../../../component/layout/Page'
import { EmptyView } from '../../../../component/states/EmptyView'
import { type DelegatedEnterprise, delegationCalls } from '../../../../core/calls/delegation'
import { useListen, useMount } from '../../../../core/hooks/lifetime'
import { useScreen } from '../../../../core/hooks/useScreen'
import { service } from '../../../../core/service'
import { d } from '../../../../core/state'
import { RIGHTS_CHANGED } from '../../../../core/types/pushes'
import { LongList } from '../../../../large_list/LongList'
import { DelegatedMerchantCard } from './DelegatedMerchantCard'

const { biz_user_merchant_permission_list_merchant } = service(delegationCalls)

/** The enterprises in which the user holds delegated rights. */
export default function ManagedMerchantSelect() {
  const { latest } = useScreen()
  const [status, setStatus] = useState<'content' | 'loading' | 'error'>(d.user ? 'loading' : 'content')
  const [list, setList] = useState<DelegatedEnterprise[]>([])

  const load = async () => {
    const answer = d.user && (await latest(biz_user_merchant_permission_list_merchant(d.user.id)))
    if (!answer) return
    if (answer.success && answer.data) setList(answer.data)
    setStatus(answer.success || list.length ? 'content' : 'error')
  }
  useMount(load)
  useListen(RIGHTS_CHANGED, load)

  return (
    <Page title="选择管理企业" back status={status} onRetry={load} scroll={false}>
      <LongList
        items={list}
        renderItem={item => <DelegatedMerchantCard key={item.code} data={item} />}
        empty={status === 'content' ? <EmptyView noticeString="努力加载完成，但列表空空如也" /> : null}
        refreshing={false}
        onRefresh={load}
      />
    </Page>
  )
}
