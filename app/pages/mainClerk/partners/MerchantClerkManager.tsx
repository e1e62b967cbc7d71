import { useRef, useState } from 'react'
import { BarButton } from '../../../component/bars/BarButton'
import { Page } from '../../../component/layout/Page'
import { EmptyView } from '../../../component/states/EmptyView'
import { useListen, useMount } from '../../../core/hooks/lifetime'
import { useReturn } from '../../../core/hooks/useReturn'
import { d } from '../../../core/state'
import type { ClerkCard } from '../../../core/types/card'
import { loadedRows, PagerList } from '../../../large_list/PagerList'
import { usePager } from '../../../large_list/usePager'
import { api, isInForce, PAGE_SIZE } from '../api'
import { navClerkDetail } from '../parts/addressBookUtils'
import { CardRow } from '../parts/CardRow'
import { common } from '../parts/common'
import { roleLabel } from '../parts/labels'
import { MemberMenu } from '../parts/MemberMenu'
import { MemberSearch } from './MemberSearch'
import { STAFF_CHANGES } from './partnerList'
import { usePartnerInvitation } from './usePartnerInvitation'

/** The members of the user's own enterprise. */
export default function MerchantClerkManager() {
  const filter = useRef('')
  const [staffCount, setStaffCount] = useState(0)
  const [menuOf, setMenuOf] = useState<ClerkCard | null>(null)
  const invitation = usePartnerInvitation()
  const { pager, paging } = usePager<ClerkCard>(async page =>
    loadedRows(await api.clerk_list((page - 1) * PAGE_SIZE, PAGE_SIZE, filter.current), PAGE_SIZE),
  )

  const loadCount = async () => {
    if (!isInForce()) return
    const count = await api.clerk_user_count(d.user?.merchantCode ?? '')
    if (count.success) setStaffCount(count.data)
  }
  useMount(loadCount)
  // The owner may have renewed his enterprise from his card.
  useReturn(loadCount)

  const load = () => Promise.all([pager.refresh(), loadCount()])
  useListen(STAFF_CHANGES, () => {
    pager.renew()
    loadCount()
  })
  // A push, which also tells of those who join without a review, or have left.
  useListen('clerkApply', () => {
    pager.follow()
    loadCount()
  })

  const search = (text: string) => {
    const isOther = text !== filter.current
    filter.current = text
    pager.refresh(isOther)
    loadCount()
  }

  return (
    <>
      <Page
        title={staffCount > 0 ? `团队成员(${staffCount})` : '团队成员'}
        back
        right={<BarButton onPress={() => invitation.invite(d.user?.merchantCode)}>邀请成员</BarButton>}
        header={<MemberSearch placeholder="请输入姓名或者职位信息" onSearch={search} />}
        scroll={false}
        status={invitation.isBusy ? 'loading' : 'content'}
      >
        <PagerList
          pager={pager}
          paging={paging}
          onRefresh={load}
          renderEmpty={() => <EmptyView picture="card" noticeString="暂无名片！" />}
          renderItem={card => (
            <CardRow
              card={card}
              lines={[card.phone, [card.position, roleLabel(card.role)].filter(Boolean).join(' · ')]}
              onPress={navClerkDetail}
              onMore={setMenuOf}
              style={common.card}
            />
          )}
        />
        <MemberMenu card={menuOf} onClose={() => setMenuOf(null)} />
      </Page>
      {invitation.panel}
    </>
  )
}
