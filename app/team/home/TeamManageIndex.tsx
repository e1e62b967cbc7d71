import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { GradientGround } from '../../component/layout/GradientGround'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { useListen } from '../../core/hooks/lifetime'
import { useAnswer } from '../../core/hooks/useAnswer'
import { merchantName } from '../../core/merchantTypes'
import { msgCenterBusinessCount } from '../../core/messageCenter/msgCenterBusinessCount'
import { openView } from '../../core/routing/open'
import { d } from '../../core/state'
import type { Enterprise } from '../../core/types/enterprise'
import { resizeImg } from '../../core/utils/mediaAddress'
import { fen2yuan, UNKNOWN } from '../../core/utils/money'
import type { Paging } from '../../large_list/paging'
import { usePager } from '../../large_list/usePager'
import { teamManageApi } from '../api'
import { Figures } from '../Figures'
import { FirstPage } from '../FirstPage'
import { HelpButton } from '../HelpButton'
import { NO_DAYS, ownStoreCode } from '../lists'
import { look } from '../look'
import { MoreLine } from '../MoreLine'
import { PartnerBanner } from '../PartnerBanner'
import { openPartner, PartnerBriefRow } from '../ranking/partnerRows'
import { SearchEntryBar } from '../ranking/SearchEntryBar'
import type { PartnerRow } from '../types'
import { openAdverts } from './openAdverts'
import { TeamInviteShareCard } from './TeamInviteShareCard'

const headerEndColor = '#6C8CFF'

const BEST = {
  orderBy: 'orderAmount',
  rank: 'desc',
  ...NO_DAYS,
  searchKey: null,
  pageIndex: 1,
  pageLimit: 5,
} as const

const openRanking = () => openView('CopartnerListByMore')

interface BestProps {
  paging: Paging<PartnerRow>
  /** How many partners there are in all. */
  count?: number
  onRetry: () => void
}

/** The five best partners. */
function BestPartners({ paging, count, onRetry }: BestProps) {
  return (
    <View style={[look.card, styles.best]}>
      <View style={look.row}>
        <AppText style={[type.title, look.fill]}>旗下精英</AppText>
        <AppText style={look.note}>{`${count ?? UNKNOWN}人`}</AppText>
      </View>
      <FirstPage paging={paging} onRetry={onRetry}>
        {paging.items.map((row, index) => (
          <PartnerBriefRow key={row.userCode} data={row} index={index} onPress={openPartner} />
        ))}
      </FirstPage>
      <MoreLine onPress={openRanking} />
    </View>
  )
}

/** What an enterprise's team has sold, its best partners, and the ways to find more. */
export default function TeamManageIndex({ merchantInfo }: { merchantInfo?: Enterprise }) {
  const sales = useAnswer(() => teamManageApi.getOrderSale({ storeCode: ownStoreCode() }))
  const [count, setCount] = useState<number>()
  const best = usePager<PartnerRow>(async () => {
    const answer = await teamManageApi.getClientsListByMerchantId({ ...BEST, storeCode: ownStoreCode() })
    if (!answer.success) return null
    setCount(answer.data.count)
    return { rows: answer.data.list, last: true }
  })
  const [jobAdCount, setJobAdCount] = useState(() =>
    msgCenterBusinessCount.getJobAdCount(d.personalMsgTipsData),
  )
  const refresh = () => {
    sales.refresh()
    best.pager.refresh()
  }
  // The user has changed one of his partners: what shows is not true any more.
  useListen('updateTeamManage', () => {
    sales.reload()
    best.pager.renew()
  })
  useListen('msgCenter_jobAdCount', setJobAdCount)
  const sold = sales.status === 'error' ? undefined : sales.data
  const isWaiting = !best.paging.answered && !best.paging.failed
  const picture = merchantInfo?.bgUrls?.[0]
  return (
    <Page title="业务团队" back right={<HelpButton />} onRefresh={refresh}>
      <View>
        <GradientGround from={colors.main} to={headerEndColor} />
        <View style={styles.header}>
          <SearchEntryBar placeholder="搜索合伙人姓名" navSearch={openRanking} />
          <Figures
            light
            figures={[
              ['累计销售(单)', sold ? (sold.orderCount ?? 0) : UNKNOWN],
              ['累计销售额(元)', sold ? fen2yuan(sold.orderAmount ?? 0) : UNKNOWN],
            ]}
          />
        </View>
      </View>
      <View style={[look.page, styles.cards]}>
        <TeamInviteShareCard
          id={ownStoreCode()}
          imgUrl={picture && resizeImg(picture, 500, 400, 'fill')}
          titleString={merchantInfo && `${merchantName(merchantInfo)}诚邀您的加入！`}
        />
        {isWaiting ? (
          <View style={styles.waiting}>
            <MultiStateView status="loading" />
          </View>
        ) : (
          <BestPartners
            paging={best.paging}
            count={best.paging.answered ? count : undefined}
            onRetry={refresh}
          />
        )}
        <PartnerBanner
          label="立即发布"
          smallLabel={jobAdCount > 0}
          onPress={() => openAdverts(merchantInfo)}
        />
      </View>
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { gap: w1(10), paddingTop: w1(6), paddingBottom: w1(56) },
  cards: { marginTop: -w1(56) },
  best: { gap: w1(4) },
  waiting: { height: w1(300) },
})
