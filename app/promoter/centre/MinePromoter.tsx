import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { TabPages } from '../../component/tabs/TabPages'
import { colors } from '../../component/theme'
import { useListen } from '../../core/hooks/lifetime'
import PromoterEarnings from '../money/PromoterEarnings'
import { CENTRE_TABS, type CentreTab, CentreTabBar } from './CentreTabBar'
import PromoterManager from './PromoterManager'

export interface MinePromoterParams {
  jumpTabName?: CentreTab
}

const renderPage = (tab: CentreTab) =>
  tab === 'PromoterManager' ? <PromoterManager /> : <PromoterEarnings />

/** The promoter centre: the user's enterprises, and his earnings. */
export default function MinePromoter({ jumpTabName }: MinePromoterParams) {
  const firstTab = (CENTRE_TABS.find(({ key }) => key === jumpTabName) ?? CENTRE_TABS[0]).key
  const [tab, setTab] = useState<CentreTab>(firstTab)
  /** The key of the tabs: another number mounts both anew. */
  const [generation, setGeneration] = useState(0)

  useListen('SettlementSumReload', () => {
    setTab(firstTab)
    setGeneration(generation + 1)
  })

  return (
    <View style={styles.screen}>
      <TabPages
        key={generation}
        tabs={CENTRE_TABS}
        selected={tab}
        onSelect={setTab}
        renderPage={renderPage}
        swipe={false}
        animated
      />
      <CentreTabBar selected={tab} onSelect={setTab} />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
