import { Page } from '../../component/layout/Page'
import { d } from '../../core/state'
import type { MemberCardRecord } from '../../core/types/member'
import { loadedOf, PagerList } from '../../large_list/PagerList'
import { usePager } from '../../large_list/usePager'
import { vipApi } from '../vipApi'
import { MemberCardItem } from './MemberCardItem'

const renderCard = (card: MemberCardRecord) => <MemberCardItem data={card} />

/** The user's member cards. */
export default function MemberCardList() {
  const pages = usePager<MemberCardRecord>(async index =>
    loadedOf(await vipApi.vip_store_card_user_list({ userCode: d.user?.code, index, limit: 20 })),
  )
  return (
    <Page back title="会员卡" scroll={false}>
      <PagerList {...pages} renderItem={renderCard} emptyText="你还没有会员卡" />
    </Page>
  )
}
