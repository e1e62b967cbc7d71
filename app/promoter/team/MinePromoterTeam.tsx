import { useRef, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { UpdateCountBanner, type UpdateCountBannerHandle } from '../../component/lists/UpdateCountBanner'
import { gated } from '../../component/states/LoginGate'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { d } from '../../core/state'
import { toast } from '../../core/toast'
import { fen2yuan } from '../../core/utils/money'
import { promoterApi } from '../promoterApi'
import type { PromoterSummary } from '../types'
import { PeopleList } from './PeopleList'
import { SummaryTabs } from './SummaryTabs'
import { keepToldIncome, unseenTeamIncome } from './teamIncome'

/** The two levels under the user, and what they have brought in. */
export default gated(function MinePromoterTeam() {
  const { latest } = useScreen()
  const [summary, setSummary] = useState<PromoterSummary>()
  const { income, merchant } = summary ?? {}
  const banner = useRef<UpdateCountBannerHandle>(null)

  const announceIncome = async () => {
    const unseen = await unseenTeamIncome()
    if (!unseen || !banner.current) return
    banner.current.setRefreshContent(`新的收入¥${fen2yuan(unseen)}`)
    await keepToldIncome(unseen)
    messageReq()
  }

  const loadSummary = async () => {
    const answer = await latest(promoterApi.biz_promoter_relation_user_info(d.user?.id ?? ''))
    if (!answer) return
    if (!answer.success) return toast(answer.message)
    setSummary(answer.data ?? {})
    announceIncome()
  }
  useMount(loadSummary)

  return (
    <Page back title="代理团队" scroll={false}>
      <UpdateCountBanner ref={banner} />
      <PeopleList
        levels={2}
        onRefresh={loadSummary}
        header={
          <SummaryTabs
            isKnown={Boolean(summary)}
            incomes={[
              ['代理团队总收益', income?.sum],
              ['一级年费收益', income?.sumYearLower],
              ['二级年费收益', income?.sumYearLowerUnder],
            ]}
            counts={[
              ['代理团队总入驻', merchant?.count],
              ['一级年费入驻', merchant?.countYearLower],
              ['二级年费入驻', merchant?.countYearLowerUnder],
            ]}
          />
        }
      />
    </Page>
  )
})
