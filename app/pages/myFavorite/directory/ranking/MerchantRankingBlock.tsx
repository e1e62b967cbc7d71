import ChevronRight from 'lucide-react-native/icons/chevron-right'
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Press } from '../../../../component/buttons/Press'
import { w1 } from '../../../../component/screenScale'
import { type Tab, TopTabBar } from '../../../../component/tabs/TopTabBar'
import { AppText } from '../../../../component/text/AppText'
import { colors, type } from '../../../../component/theme'
import { emit } from '../../../../core/events'
import { useChange, useListen, useMount } from '../../../../core/hooks/lifetime'
import { useData } from '../../../../core/hooks/useData'
import { openView } from '../../../../core/routing/open'
import { d, load, save } from '../../../../core/state'
import type { Scope } from '../../../../core/types/directory'
import { directoryApi } from '../directoryApi'
import { MerchantRankingCell } from './MerchantRankingCell'

const FIELDS = {
  county: 'hotMerchantHomeCountryList',
  province: 'hotMerchantHomeProvinceList',
  local: 'hotMerchantHomeLocalList',
} as const

const TABS: Tab<Scope>[] = [
  { key: 'county', name: '全国' },
  { key: 'province', name: '全省' },
  { key: 'local', name: '本地' },
]

const CHANGES = ['hotReload', 'merchantHomeReload'] as const

/**
 * The first five of a ranking by heat. The last answer of each scope is kept, and shows at once. `pulls` counts the
 * pulls of the page, each of which asks again.
 */
export function MerchantRankingBlock({ pulls }: { pulls: number }) {
  const [scope, setScope] = useState<Scope>('county')
  const rankings = {
    county: useData(FIELDS.county),
    province: useData(FIELDS.province),
    local: useData(FIELDS.local),
  }
  const city = useData('city')
  const latestRound = useRef(0)

  const request = () => {
    const round = ++latestRound.current
    TABS.forEach(async ({ key }) => {
      const answer = await directoryApi.merchantHotTypeList(key, d.city?.id)
      if (!answer.success) return emit('taskHomeReload')
      if (!answer.data || round !== latestRound.current) return
      save(FIELDS[key], answer.data)
    })
  }
  useMount(() => {
    load(FIELDS.county)
    request()
  })
  useListen(CHANGES, request)
  useChange(pulls, request)
  useChange(city?.id, request)

  // The country's ranking is offered together with the province's.
  const isOffered = ({ key }: Tab<Scope>) => rankings[key === 'local' ? key : 'province']?.length > 0
  const select = (next: Scope) => {
    setScope(next)
    request()
  }
  return (
    <View style={styles.block}>
      <Press
        accessibilityRole="none"
        onPress={() => openView('MerChantRankList', { type: scope })}
        style={styles.heading}
      >
        <AppText style={type.title}>综合排名</AppText>
        <TopTabBar
          tabs={TABS.filter(isOffered)}
          selected={scope}
          onSelect={select}
          align="start"
          style={styles.tabs}
        />
        <ChevronRight size={w1(18)} color={colors.hint} />
      </Press>
      <View style={styles.cells}>
        {rankings[scope]?.slice(0, 5).map((one, place) => (
          <MerchantRankingCell key={one.code} data={one} rank={place + 1} />
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { paddingHorizontal: w1(16), backgroundColor: colors.surface },
  heading: { height: w1(52), flexDirection: 'row', alignItems: 'center', gap: w1(8) },
  tabs: { flex: 1, height: w1(36) },
  cells: { height: w1(100), flexDirection: 'row', gap: w1(8) },
})
