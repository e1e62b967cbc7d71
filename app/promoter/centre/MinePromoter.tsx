import { StyleSheet, View } from 'react-native'
import { TabPages } from '../../component/tabs/TabPages'
import { colors } from '../../component/theme'
import { BaseScreen } from '../../shell/BaseScreen'
import PromoterEarnings from '../money/PromoterEarnings'
import { CENTRE_TABS, type CentreTab, CentreTabBar } from './CentreTabBar'
import PromoterManager from './PromoterManager'

export interface MinePromoterParams {
  jumpTabName?: CentreTab
}

interface State {
  tab: CentreTab
  /** Raised to create both tabs anew. */
  generation: number
}

/** The promoter centre: the user's enterprises, and his earnings. */
export default class MinePromoter extends BaseScreen<MinePromoterParams, State> {
  private firstTab = (CENTRE_TABS.find(({ key }) => key === this.params.jumpTabName) ?? CENTRE_TABS[0]).key
  state: State = { tab: this.firstTab, generation: 0 }

  componentDidMount() {
    this.listen('SettlementSumReload', () =>
      this.setState(({ generation }) => ({ tab: this.firstTab, generation: generation + 1 })),
    )
  }

  private select = (tab: CentreTab) => this.setState({ tab })

  private renderPage = (tab: CentreTab) =>
    tab === 'PromoterManager' ? <PromoterManager {...this.props} /> : <PromoterEarnings {...this.props} />

  renderContentView() {
    const { tab, generation } = this.state
    return (
      <View style={styles.screen}>
        <TabPages
          key={generation}
          tabs={CENTRE_TABS}
          selected={tab}
          onSelect={this.select}
          renderPage={this.renderPage}
          swipe={false}
          animated
        />
        <CentreTabBar selected={tab} onSelect={this.select} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
