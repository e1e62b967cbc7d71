import Headset from 'lucide-react-native/icons/headset'
import Share2 from 'lucide-react-native/icons/share-2'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useBackKey, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { getCustomerMessage } from '../../core/routing/customerService'
import {
  firstShare,
  getResImageInLearning,
  isShareable,
  type LearningItem,
  shareOfMessage,
} from '../../core/utils/learningShare'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { Press } from '../buttons/Press'
import { AboveKeyboard } from '../layout/AboveKeyboard'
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
    /** HTML to show in place of the page at `url`. */
    html?: string
    title?: string
    data?: LearningItem
    /** Not 0 when the page links to further articles. The back key then returns to the first one. */
    levelPage?: number
    gpsdata?: MediaPlace
  }
  /** Called when the screen closes. */
  onClosed?: () => void
}

const LONGEST_LOADING = 4000
const CHANNELS = ['朋友圈', '链接']

/** An article of the learning garden. Its page tells which item it shows. */
export default function MineLearningHtml({ content, onClosed }: MineLearningHtmlParams) {
  const { html, url, title, data, levelPage, gpsdata } = content ?? {}
  const { after, exitView } = useScreen()
  const [first] = useState(() => firstShare(data, title, url))
  const [isLoading, setLoading] = useState(true)
  const [isSharing, setSharing] = useState(false)
  const [article, setArticle] = useState(first)
  const [canShare, setCanShare] = useState(() => isShareable(url))
  /** Part of the web view's `key`: another number loads the first article again. */
  const [frame, setFrame] = useState(100)

  useMount(() => after(LONGEST_LOADING, () => setLoading(false)))
  useUnmount(() => onClosed?.())

  const hear = (message: string) => {
    const next = shareOfMessage(message, first)
    setLoading(false)
    if (!next) return
    setArticle(next)
    setCanShare(isShareable(next.url))
  }

  /** Returns to the first article. Answers false when that one shows already. */
  const backToFirst = (): boolean => {
    if (!article.canGoBack || !data || !levelPage) return false
    setArticle(first)
    setFrame(frame + 1)
    setCanShare(false)
    return true
  }
  useBackKey(backToFirst)

  const goBack = () => {
    if (!backToFirst()) exitView()
  }

  const buttons = (
    <View style={styles.buttons}>
      <Press onPress={() => getCustomerMessage(article)} accessibilityLabel="客服" style={styles.button}>
        <Headset size={w1(20)} color={colors.text} />
      </Press>
      {canShare && (
        <Press guard={2000} onPress={() => setSharing(true)} accessibilityLabel="分享" style={styles.button}>
          <Share2 size={w1(18)} color={colors.text} />
        </Press>
      )}
    </View>
  )
  return (
    <AboveKeyboard style={styles.screen}>
      <NavBar leftView={<BackButton onPress={goBack} />} rightView={buttons} bShowBottomLine />
      <EnterpriseBanner enterprise={article} />
      <View style={styles.page}>
        <WebFrame
          key={`id_webview${frame}`}
          html={html}
          url={url}
          script={learningBridge}
          onMessage={hear}
          onLoadEnd={() => setLoading(false)}
        />
        <PlaceButton place={gpsdata} />
        {isLoading && <LoadingStateView borderRadius={5} />}
      </View>
      <SharePanel
        isShow={isSharing}
        type="learning_voice"
        titleString="学习园地"
        descriptionString={article.title}
        imgUrl={first.icon && getResImageInLearning(article.icon)}
        data={{ title: article.title, id: article.id, data: article }}
        bottomArray={article.shareWxMin ? ['微信', ...CHANNELS] : CHANNELS}
        tempHiddenGround
        onClose={() => setSharing(false)}
      />
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.surface },
  page: { flex: 1 },
  buttons: { flexDirection: 'row', gap: w1(12), paddingRight: w1(16) },
  button: { width: w1(25), height: w1(25), alignItems: 'center', justifyContent: 'center' },
})
