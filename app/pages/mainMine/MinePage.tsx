import { useState } from 'react'
import {
  Animated,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  RefreshControl,
  StyleSheet,
  View,
} from 'react-native'
import { useSelector } from 'react-redux'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { ScrollContainer } from '../../component/layout/ScrollContainer'
import { TabBarFade } from '../../component/layout/TabBarFade'
import { w1 } from '../../component/screenScale'
import { colors } from '../../component/theme'
import { BUSINESS } from '../../core/config'
import { useIsFirstRender } from '../../core/hooks/useIsFirstRender'
import type { State } from '../../core/store'
import type { MineData, MineOperations, MineState, SectionProps } from './mineData'
import { AssistSection } from './sections/AssistSection'
import { BranchPermissionBanner } from './sections/BranchPermissionBanner'
import { BranchStoreCard } from './sections/BranchStoreCard'
import { CustomerDataCard } from './sections/CustomerDataCard'
import { HelpCenterSection } from './sections/HelpCenterSection'
import { InfoSquareSection } from './sections/InfoSquareSection'
import { MerchantLevelBadge } from './sections/MerchantLevelBadge'
import { MineHeader } from './sections/MineHeader'
import { MineIncomeCard } from './sections/MineIncomeCard'
import { MineOrdersRow } from './sections/MineOrdersRow'
import { MyStoreSection } from './sections/MyStoreSection'
import { PromotionSection } from './sections/PromotionSection'
import { SectionSkeleton } from './sections/SectionSkeleton'
import { SolutionSection } from './sections/SolutionSection'
import { StaffCard } from './sections/StaffCard'
import { WorkbenchTitleBar } from './sections/WorkbenchTitleBar'
import { MerchantSwitchDropdown } from './switcher/MerchantSwitchDropdown'
import { useRedPoints } from './useRedPoints'

const SHOPPING_SECTIONS = [
  MineOrdersRow,
  AssistSection,
  MineIncomeCard,
  MerchantLevelBadge,
  PromotionSection,
  InfoSquareSection,
]

const BUSINESS_SECTIONS = [
  BranchPermissionBanner,
  CustomerDataCard,
  StaffCard,
  BranchStoreCard,
  MineOrdersRow,
  MyStoreSection,
  MineIncomeCard,
  AssistSection,
  HelpCenterSection,
  MerchantLevelBadge,
  PromotionSection,
  InfoSquareSection,
  SolutionSection,
]

/** How many sections the first view of the page can hold. */
const IN_VIEW = 5

function Sections({ data, sections }: SectionProps & { sections: typeof BUSINESS_SECTIONS }) {
  const shown = useIsFirstRender() ? sections.slice(0, IN_VIEW) : sections
  return shown.map((Section, place) => <Section key={place} data={data} />)
}

/** The title bar fades in while the page scrolls through this range. */
const FADE = [w1(40), w1(110)]

/** The page of the mine tab: what a person needs while shopping, or to run an enterprise. */
export function MinePage(tab: MineState & MineOperations) {
  const isBusiness = useSelector((state: State) => state.SwitchModeReducer) === BUSINESS
  const user = useSelector((state: State) => state.UserInfoReducer)
  const merchantInfo = useSelector((state: State) => state.MerchantInfoReducer)
  const settlementSum = useSelector((state: State) => state.SettlementSumReducer)
  const data: MineData = { ...tab, isBusiness, user, merchantInfo, settlementSum, redPoints: useRedPoints() }

  const [offset] = useState(() => new Animated.Value(0))
  const [isScrolled, setScrolled] = useState(false)
  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { y } = nativeEvent.contentOffset
    offset.setValue(y)
    setScrolled(y > FADE[0])
  }
  const opacity = offset.interpolate({ inputRange: FADE, outputRange: [0, 1], extrapolate: 'clamp' })

  return (
    <View style={styles.page}>
      <ScrollContainer
        onScroll={follow}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
        refreshControl={<RefreshControl refreshing={tab.isRefreshing} onRefresh={tab.refresh} />}
      >
        <MineHeader data={data} />
        {tab.isLoading ? (
          <SectionSkeleton />
        ) : (
          <Sections data={data} sections={isBusiness ? BUSINESS_SECTIONS : SHOPPING_SECTIONS} />
        )}
      </ScrollContainer>
      <TabBarFade />
      {isScrolled && (
        <Animated.View style={[styles.status, { opacity }]}>
          <StatusBarView />
        </Animated.View>
      )}
      {isScrolled && isBusiness && <WorkbenchTitleBar data={data} opacity={opacity} />}
      <MerchantSwitchDropdown data={data} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.page },
  status: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: colors.page },
  /** The last card ends above the bar of the main tabs. */
  content: { paddingBottom: w1(110) },
})
