import { ScrollView, StyleSheet, View } from 'react-native'
import { NavBar } from '../../component/bars/NavBar'
import { w1 } from '../../component/screenScale'
import { MultiStateView } from '../../component/states/MultiStateView'
import { type PageState, PageStatus } from '../../component/states/multiStateConfig'
import { AppText } from '../../component/text/AppText'
import { colors, type } from '../../component/theme'
import { goodsCalls } from '../../core/calls/goods'
import { service } from '../../core/service'
import type { FreightTemplate } from '../../core/types/freight'
import { BaseScreen } from '../../shell/BaseScreen'
import { FreightRules } from './FreightRules'

const { logisics_detail_info } = service({ logisics_detail_info: goodsCalls.logisics_detail_info })

interface State {
  status: PageState
  template: FreightTemplate | null
}

/** What a freight template charges, province by province. */
export default class FreightRulesView extends BaseScreen<{ code: string }, State> {
  state: State = { status: PageStatus.content, template: null }

  async componentDidMount() {
    const { code } = this.params
    if (!code) return
    this.setState({ status: PageStatus.loading })
    const { success, data } = await logisics_detail_info(code)
    this.setState({ status: PageStatus.content, template: success ? data : null })
  }

  private content = () => {
    const { status, template } = this.state
    if (template) {
      return (
        <ScrollView contentContainerStyle={styles.rules}>
          <FreightRules template={template} />
        </ScrollView>
      )
    }
    return status === PageStatus.loading ? null : (
      <AppText style={styles.missing}>获取不到运费情况，请稍后再试！</AppText>
    )
  }

  renderContentView() {
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView="运费情况" />
        <View style={styles.screen}>
          <MultiStateView status={this.state.status} renderContentView={this.content} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.page },
  rules: { paddingBottom: w1(24) },
  missing: { ...type.body, marginTop: w1(160), textAlign: 'center', color: colors.muted },
})
