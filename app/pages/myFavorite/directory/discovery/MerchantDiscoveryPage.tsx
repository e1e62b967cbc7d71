import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { appTasks } from '../../../../core/appTasks'
import { useMount } from '../../../../core/hooks/lifetime'
import { useFields } from '../../../../core/hooks/useFields'
import { locator } from '../../../../core/native/location'
import { openView } from '../../../../core/routing/open'
import { d } from '../../../../core/state'
import type { Tag } from '../../../../core/types/basics'
import { MerchantList } from '../../MerchantList'
import { filterBar, SortChips } from '../../SortChips'
import { BenchmarkBanner } from '../benchmark/BenchmarkBanner'
import { MerchantRankingBlock } from '../ranking/MerchantRankingBlock'
import { type NationwideQuery, NEAREST_ENTERPRISES, nationwidePages } from './nationwide'
import { PreciseCategoryBlock } from './PreciseCategoryBlock'

const ORDERS = { distance: '距离最近', time: '最新上架' }

const openDirectory = (tag: Tag) => openView('MerChantBankTagList', tag.id ? { tag } : {})

/** The ways to find enterprises: by heat, by industry, the benchmarks, and those nearby. */
export default function MerchantDiscoveryPage() {
  const [query, change] = useFields<NationwideQuery>(NEAREST_ENTERPRISES)
  /** Counts the pulls. With each, the blocks that load by themselves do so again. */
  const [pulls, setPulls] = useState(0)
  // The platform does not know where a guest is.
  useMount(async () => {
    if (!d.lng && (await locator.allowed())) appTasks.location()
  })
  const header = (
    <View style={styles.header}>
      <MerchantRankingBlock pulls={pulls} />
      <PreciseCategoryBlock pulls={pulls} onPress={openDirectory} />
      <View style={styles.banner}>
        <BenchmarkBanner
          title="标杆商家"
          text="看看各行各业的好店"
          height={w1(80)}
          onPress={() => openView('RecommendMerchant')}
        />
      </View>
      <View style={filterBar}>
        <Press onPress={() => openView('RecommendMerchantList')} style={styles.title}>
          <AppText style={type.title}>推荐企业</AppText>
          <ChevronRight size={w1(16)} color={colors.hint} />
        </Press>
        <SortChips orders={ORDERS} selected={query.orderBy} onSelect={orderBy => change({ orderBy })} />
      </View>
    </View>
  )
  return (
    <Page back title="发现企业" scroll={false}>
      <MerchantList
        query={query}
        pagesOf={nationwidePages}
        followOn="locationChange"
        header={header}
        onRefresh={() => setPulls(count => count + 1)}
      />
    </Page>
  )
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  banner: { paddingTop: w1(12), paddingBottom: w1(4) },
  title: { height: '100%', flexDirection: 'row', alignItems: 'center' },
})
