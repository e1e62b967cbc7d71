import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { useEvery, useUnmount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { payOrders } from '../../core/payOrders'
import { BackButton } from '../bars/BackButton'
import { NavBar } from '../bars/NavBar'
import { AboveKeyboard } from '../layout/AboveKeyboard'
import { type MediaPlace, PlaceButton } from '../media/PlaceButton'
import { colors } from '../theme'
import { WebFrame } from './WebFrame'

export interface HtmlContentParams {
  content: {
    title?: string
    /** HTML to show in place of the page at `url`. */
    html?: string
    url?: string
    /** Number of a pay order to watch: the page closes when it is paid or has failed. */
    orderNum?: string
    gpsdata?: MediaPlace
  }
  /** Called when the screen closes. */
  onClosed?: () => void
  /** Called with every message of the page. */
  onMessage?: (text: string) => void
}

const WATCH = 500
const PAID = 4
const FAILED = 5

/** Shows web content; a pay page closes by itself. */
export default function HtmlContent({ content, onClosed, onMessage }: HtmlContentParams) {
  const { title = '', html, url, orderNum, gpsdata } = content ?? {}
  const screen = useScreen()
  const isOver = useRef(false)
  useUnmount(() => onClosed?.())

  // A page that is covered does not ask.
  useEvery(orderNum ? WATCH : null, async () => {
    if (isOver.current || !screen.isOnTop) return
    const { data: order } = await payOrders.biz_user_settlement_info(orderNum!)
    if (isOver.current || !screen.isOnTop || (order?.status !== PAID && order?.status !== FAILED)) return
    isOver.current = true
    screen.exitView()
  })

  return (
    <AboveKeyboard style={styles.screen}>
      <NavBar leftView={<BackButton />} titleView={title} bShowBottomLine />
      <View style={styles.page}>
        <WebFrame html={html} url={url} paying={Boolean(orderNum)} onMessage={onMessage} />
        <PlaceButton place={gpsdata} />
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  screen: { backgroundColor: colors.surface },
  page: { flex: 1 },
})
