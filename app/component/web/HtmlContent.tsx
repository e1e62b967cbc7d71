import { StyleSheet, View } from 'react-native'
import { payOrders } from '../../core/payOrders'
import { BaseScreen } from '../../shell/BaseScreen'
import { NavBar } from '../bars/NavBar'
import { type MediaPlace, PlaceButton } from '../media/PlaceButton'
import { colors } from '../theme'
import { WebFrame } from './WebFrame'

export interface HtmlContentParams {
  content: {
    title?: string
    /** Wins over `url`. */
    html?: string
    url?: string
    /** Number of a pay order to watch: the page closes when it is paid or has failed. */
    orderNum?: string
    gpsdata?: MediaPlace
  }
  /** Called when the screen closes. */
  callback?: () => void
  /** Called with every message of the page. */
  onMessageFunc?: (event: { nativeEvent: { data: string } }) => void
}

const WATCH = 500
const PAID = 4
const FAILED = 5

/** Shows web content; a pay page closes by itself. */
export default class HtmlContent extends BaseScreen<HtmlContentParams> {
  private stopWatch?: () => void

  componentDidMount() {
    if (this.params.content?.orderNum) this.stopWatch = this.every(WATCH, this.watch)
  }

  componentWillUnmount() {
    this.stopWatch = undefined
    this.params.callback?.()
  }

  /** Closing takes away the screen on top, so an answer that comes under another screen waits for the next. */
  private watch = () => {
    if (!this.isOnTop) return
    payOrders.biz_user_settlement_info(this.params.content!.orderNum!, (_status, _code, _message, order) => {
      if (!this.stopWatch || !this.isOnTop || (order?.status !== PAID && order?.status !== FAILED)) return
      this.stopWatch()
      this.stopWatch = undefined
      this.exitView()
    })
  }

  renderContentView() {
    const { content, onMessageFunc } = this.params
    const { title = '', html, url, orderNum, gpsdata } = content ?? {}
    return (
      <View style={styles.screen}>
        <NavBar leftView={this.getBackView()} titleView={title} bShowBottomLine />
        <View style={styles.page}>
          <WebFrame
            html={html}
            url={url}
            paying={Boolean(orderNum)}
            onMessage={data => onMessageFunc?.({ nativeEvent: { data } })}
          />
          <PlaceButton place={gpsdata} />
        </View>
      </View>
    )
  }
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.surface },
  page: { flex: 1 },
})
