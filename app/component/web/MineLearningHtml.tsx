import Headset from 'lucide-react-native/icons/headset'
import Share2 from 'lucide-react-native/icons/share-2'
import { StyleSheet, View } from 'react-native'
import { onBackKey } from '../../core/native/backKey'
import { getCustomerMessage } from '../../core/routing/customerService'
import {
  firstShare,
  getResImageInLearning,
  isShareable,
  type LearningItem,
  type LearningShare,
  shareOfMessage,
} from '../../core/utils/learningShare'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { Press } from '../buttons/Press'
import { type MediaPlace, PlaceButton } from '../media/PlaceButton'
import { w1 } from '../screenScale'
import { SharePanel } from '../shareModule/SharePanel'
import { LoadingStateView } from '../states/LoadingStateView'
import { colors } from '../theme'
import { EnterpriseBanner } from './EnterpriseBanner'
import { learningBridge } from './learningBridge'
import { WebFrame } from './WebFrame'

export interface MineLearningHtmlParams {
  content: {
    url?: string
    /** Wins over `url`. */
    html?: string
    title?: string
    data?: LearningItem
    /** Not 0 when the page leads to further articles, which back undoes first. */
    levelPage?: number
    gpsdata?: MediaPlace
  }
  /** Called when the screen closes. */
  callback?: () => void
}

interface State {
  liveLoding: boolean
  shareLearning: boolean
  shareData: LearningShare
  /** Number of the web view; a new one loads the first article again. */
  key: number
  share: boolean
}

const LONGEST_LOADING = 4000
const CHANNELS = ['朋友圈', '链接']

/** An article of the learning garden. Its page tells which item it shows. */
export default class MineLearningHtml extends BaseScreen<MineLearningHtmlParams, State> {
  private content = this.params.content ?? {}
  private first = firstShare(this.content.data, this.content.title, this.content.url)

  state: State = {
    liveLoding: true,
    shareLearning: false,
    shareData: this.first,
    key: 100,
    share: isShareable(this.content.url),
  }

  componentDidMount() {
    this.after(LONGEST_LOADING, this.loaded)
    this.hold(onBackKey(() => this.isOnTop && this.backToFirst()))
  }

  componentWillUnmount() {
    this.params.callback?.()
  }

  private loaded = () => this.setState({ liveLoding: false })

  private hear = (message: string) => {
    const shareData = shareOfMessage(message, this.first)
    this.loaded()
    if (shareData) this.setState({ shareData, share: isShareable(shareData.url) })
  }

  /** Answers whether there was a further article to leave. */
  private backToFirst = (): boolean => {
    const { data, levelPage } = this.content
    if (!this.state.shareData.canGoBack || !data || !levelPage) return false
    this.setState(({ key }) => ({ shareData: this.first, key: key + 1, share: false }))
    return true
  }

  private back = () => {
    if (!this.backToFirst()) this.exitView()
  }

  private closeShare = () => this.setState({ shareLearning: false })

  private buttons() {
    return (
      <View style={styles.buttons}>
        <Press
          onPress={() => getCustomerMessage(this.state.shareData)}
          accessibilityLabel="客服"
          style={styles.button}
        >
          <Headset size={w1(20)} color={colors.text} />
        </Press>
        {this.state.share && (
          <Press
            guard={2000}
            onPress={() => this.setState({ shareLearning: true })}
            accessibilityLabel="分享"
            style={styles.button}
          >
            <Share2 size={w1(18)} color={colors.text} />
          </Press>
        )}
      </View>
    )
  }

  renderContentView() {
    const { html, url, gpsdata } = this.content
    const { liveLoding, shareLearning, shareData, key } = this.state
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView(this.back)} rightView={this.buttons()} bShowBottomLine />
        <EnterpriseBanner enterprise={shareData} />
        <View style={styles.page}>
          <WebFrame
            key={`id_webview${key}`}
            html={html}
            url={url}
            script={learningBridge}
            onMessage={this.hear}
            onLoadEnd={this.loaded}
          />
          <PlaceButton place={gpsdata} />
          {liveLoding && (
            <LoadingStateView
              borderRadius={5}
              indicatorColor="#fff"
              containerBgColor="#fff"
              backColor="#525758aa"
            />
          )}
        </View>
        <SharePanel
          isShow={shareLearning}
          type="learning_voice"
          titleString="学习园地"
          descriptionString={shareData.title}
          imgUrl={this.first.icon && getResImageInLearning(shareData.icon)}
          data={{ title: shareData.title, id: shareData.id, data: shareData }}
          bottomArray={shareData.shareWxMin ? ['微信', ...CHANNELS] : CHANNELS}
          tempHiddenGround
          cancle={this.closeShare}
        />
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  page: { flex: 1 },
  buttons: { flexDirection: 'row', gap: w1(12), paddingRight: w1(16) },
  button: { width: w1(25), height: w1(25), alignItems: 'center', justifyContent: 'center' },
})
