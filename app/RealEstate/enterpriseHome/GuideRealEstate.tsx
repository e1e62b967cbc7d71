import { StyleSheet, View } from 'react-native'
import { PageCover } from '../../component/states/PageCover'
import { PastDueRenewPrompt } from '../../component/states/PastDueRenewPrompt'
import { colors } from '../../component/theme'
import type { HomeRecord } from '../../core/calls/merchantHome'
import type { VisitOrigin } from '../../core/followVisit'
import { BaseScreen } from '../../shell/BaseScreen'
import { EstateHome } from './estate/EstateHome'
import type { HomeParams } from './homeParams'
import { loadHome } from './merchantHomeApi'
import { MerchantShopHome } from './shop/MerchantShopHome'

interface State {
  merchantInfo: HomeRecord | null
  failure: string | null
}

/** The way into every enterprise's home: it loads the record and shows the template that the record names. */
export default class GuideRealEstate extends BaseScreen<HomeParams, State> {
  state: State = { merchantInfo: null, failure: null }
  private code = this.params.code ?? ''
  /** Chosen once for each opening. */
  private currentTemplate?: string
  protected origin?: VisitOrigin

  componentDidMount() {
    this.load()
  }

  componentWillUnmount() {
    if (this.params.isLiveEnd && this.goBackKey) this.exitFrom(this.goBackKey)
  }

  /** A reload that fails leaves the page as it is. */
  private load = async () => {
    this.setState({ failure: null })
    const answer = await this.latest(loadHome(this.code))
    if (!answer) return
    if (!answer.success || !answer.data.merchant)
      return this.setState({ failure: answer.success ? '' : answer.message })
    this.currentTemplate ??= answer.data.merchant.template?.templateCode ?? 'shop'
    this.setState({ merchantInfo: answer.data })
  }

  private returnToTheStudio = () => (this.goBackKey ? this.exitFrom(this.goBackKey) : this.exitView())

  renderContentView() {
    const { merchantInfo, failure } = this.state
    if (!merchantInfo) return <PageCover failure={failure} back={this.getBackView()} onRetry={this.load} />
    const { userId, userCode, isLiveStatus, defSelectPageName, fromClerkStyle, messageData } = this.params
    const Template = this.currentTemplate === 'estate' ? EstateHome : MerchantShopHome
    return (
      <View style={styles.screen}>
        <Template
          {...{ userId, userCode, isLiveStatus, defSelectPageName, fromClerkStyle, messageData }}
          code={this.code}
          merchantInfo={merchantInfo}
          reloadRecord={this.load}
          returnToTheStudio={this.returnToTheStudio}
          origin={this.origin}
        />
        <PastDueRenewPrompt merchantData={merchantInfo.merchant} />
      </View>
    )
  }
}

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: colors.page } })
