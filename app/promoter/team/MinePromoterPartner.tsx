import { Page } from '../../component/layout/Page'
import { gated } from '../../component/states/LoginGate'
import { tabsOf } from '../../component/tabs/TopTabBar'
import { TopTabs } from '../../component/tabs/TopTabs'
import { useAnswer } from '../../core/hooks/useAnswer'
import { d } from '../../core/state'
import { promoterApi } from '../promoterApi'
import { MemberEnterprises } from './MemberEnterprises'
import { MemberHeader } from './MemberHeader'
import { PeopleList } from './PeopleList'
import { detailTitle } from './roles'
import { type MemberParams, useMember } from './useMember'

const TABS = tabsOf(['入驻企业', '旗下推广员'])

/** One agent under the user, or the user himself: his enterprises and his promoters. */
export default gated(function MinePromoterPartner({ data }: MemberParams) {
  const { list, summary, reload } = useMember(data)
  const team = useAnswer(() =>
    promoterApi.biz_promoter_relation_user_lower_team_count(d.user?.id ?? '', data?.id ?? ''),
  )
  const reloadAll = () => {
    team.refresh()
    return reload()
  }

  return (
    <Page back title={detailTitle(data)} scroll={false}>
      <MemberHeader
        member={data ?? { name: d.user?.nickname, headimg: d.user?.headimg }}
        summary={summary}
        target={d.minYearCount}
      />
      <TopTabs
        tabs={TABS}
        barProps={{ align: 'start' }}
        swipe={false}
        renderPage={tab =>
          tab ? (
            <PeopleList userId={data?.id} teamCount={team.data ?? undefined} onRefresh={reloadAll} />
          ) : (
            <MemberEnterprises list={list} onRefresh={reloadAll} />
          )
        }
      />
    </Page>
  )
})
