import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import type { Tag } from '../../../../core/types/basics'
import { BaseScreen } from '../../../../shell/BaseScreen'
import { MerchantList } from '../../MerchantList'
import { filterBar, SortChips } from '../../SortChips'
import { BenchmarkBanner } from '../benchmark/BenchmarkBanner'
import { MerchantRankingBlock } from '../ranking/MerchantRankingBlock'
import { type NationwideQuery, NEAREST_ENTERPRISES, nationwidePages } from './nationwide'
import { PreciseCategoryBlock } from './PreciseCategoryBlock'

const ORDERS = { distance: '距离最近', time: '最新上架' }

/** The ways to find enterprises: by heat, by industry, the benchmarks, and those nearby. */
export default class MerchantDiscoveryPage extends BaseScreen<object, { query: NationwideQuery }> {
  state = { query: NEAREST_ENTERPRISES }

  private openDirectory = (tag: Tag) => this.openView('MerChantBankTagList', tag.id ? { tag } : {})

  renderContentView() {
    const { query } = this.state
    const header = (
      <View style={styles.header}>
        <MerchantRankingBlock />
        <PreciseCategoryBlock onPress={this.openDirectory} />
        <View style={styles.banner}>
          <BenchmarkBanner
            title="标杆商家"
            text="看看各行各业的好店"
            height={w1(80)}
            onPress={() => this.openView('RecommendMerchant')}
          />
        </View>
        <View style={filterBar}>
          <Press onPress={() => this.openView('RecommendMerchantList')} style={styles.title}>
            <AppText style={type.title}>推荐企业</AppText>
            <ChevronRight size={w1(16)} color={colors.hint} />
          </Press>
          <SortChips
            orders={ORDERS}
            selected={query.orderBy}
            onSelect={orderBy => this.setState({ query: { ...query, orderBy } })}
          />
        </View>
      </View>
    )
    return (
      <Page title="发现企业" back={this.getBackView()} scroll={false}>
        <MerchantList query={query} pagesOf={nationwidePages} header={header} />
      </Page>
    )
  }
}

const styles = StyleSheet.create({
  header: { backgroundColor: colors.surface },
  banner: { paddingTop: w1(12), paddingBottom: w1(4) },
  title: { height: '100%', flexDirection: 'row', alignItems: 'center' },
})
