import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { BackButton } from '../../../../component/bars/BackButton'
import { Press } from '../../../../component/buttons/Press'
import { Page } from '../../../../component/layout/Page'
import { w1 } from '../../../../component/screenScale'
import { SearchField } from '../../../../component/search/SearchField'
import { TopTabBar } from '../../../../component/tabs/TopTabBar'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { useFields } from '../../../../core/hooks/useFields'
import { openView } from '../../../../core/routing/open'
import { DotMenuButton } from '../../../../switch/quick/DotMenuButton'
import {
  QuickFunctionPopup,
  type QuickFunctionPopupHandle,
} from '../../../../switch/quick/QuickFunctionPopup'
import { quickFunctionKeys } from '../../../../switch/quick/quickFunctionNav'
import { ColouredHeader } from '../../ColouredHeader'
import { MerchantList } from '../../MerchantList'
import { filterBar, SortChips } from '../../SortChips'
import { type NationwideQuery, NEAREST_ENTERPRISES, nationwidePages } from './nationwide'

const TABS = [
  { key: 'nonOfficial', name: '企业推荐' },
  { key: 'isOfficial', name: '公共事务' },
] as const
const ORDERS = { distance: '距离最近', time: '最新入驻' }

/** Enterprises and public affairs of the whole country, found by name. */
export default function MerchantRecommendSearch() {
  const [query, setQuery] = useFields<NationwideQuery>(NEAREST_ENTERPRISES)
  const quick = useRef<QuickFunctionPopupHandle>(null)
  const typed = useRef('')

  const change = (part: Partial<NationwideQuery> = {}) => setQuery({ ...part, filter: typed.current })

  const submit = () => {
    if (typed.current === typed.current.trim()) change()
  }

  const header = (
    <ColouredHeader
      back={<BackButton white />}
      title={
        <View style={styles.field}>
          <SearchField
            placeholder="搜索企业"
            backgroundColor={colors.surface}
            onChangeText={text => {
              typed.current = text
            }}
            onSearch={submit}
          />
        </View>
      }
      right={<DotMenuButton tintColor={colors.onMain} callBack={() => quick.current?.showQuick()} />}
    >
      <View style={styles.tabLine}>
        <TopTabBar
          tabs={TABS}
          selected={query.tagCodeType}
          onSelect={tagCodeType => change({ tagCodeType })}
          look="light"
          align="start"
          fontSize={16}
          style={styles.tabs}
        />
        <Press onPress={() => openView('MerChantBankTagListSelect')} style={styles.link}>
          <AppText style={styles.linkText}>全行业搜索</AppText>
          <ChevronRight size={w1(14)} color={colors.onMain} />
        </Press>
      </View>
    </ColouredHeader>
  )

  return (
    <>
      <Page header={header} scroll={false}>
        <View style={filterBar}>
          <SortChips orders={ORDERS} selected={query.orderBy} onSelect={orderBy => change({ orderBy })} />
        </View>
        <MerchantList query={query} pagesOf={nationwidePages} />
      </Page>
      <QuickFunctionPopup ref={quick} routerType={quickFunctionKeys.MERCHANT_SEARCH} />
    </>
  )
}

const styles = StyleSheet.create({
  field: { width: '100%', flexDirection: 'row', paddingLeft: w1(50), paddingRight: w1(56) },
  tabLine: { flexDirection: 'row', paddingLeft: w1(4), paddingBottom: w1(4) },
  tabs: { flex: 1 },
  link: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: w1(14) },
  linkText: { ...type.body, color: colors.onMain },
})
