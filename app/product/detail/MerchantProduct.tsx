import { useRef } from 'react'
import { type NativeScrollEvent, type ScrollView, StyleSheet, View } from 'react-native'
import { titleBarLook } from '../../component/bars/titleBarLook'
import { w1 } from '../../component/screenScale'
import { useListen, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useReturn } from '../../core/hooks/useReturn'
import { useScreen } from '../../core/hooks/useScreen'
import { screenSize } from '../../core/native/screenSize'
import { RIGHTS_CHANGED } from '../../core/types/pushes'
import { RedEnvelopeHost } from '../../message/redEnvelope/RedEnvelopeHost'
import { ProductBottomBar } from './ProductBottomBar'
import { ProductContent } from './ProductContent'
import { ProductPage } from './ProductPage'
import { ProductSharing } from './ProductSharing'
import { ProductTitleBar, type ProductTitleBarHandle, titleBarHeight } from './ProductTitleBar'
import { ProductView } from './ProductView'
import type { ProductOpening } from './referral'
import { SkuSelectSheet } from './SkuSelectSheet'
import { sectionAt } from './sectionAt'

/** The page of one offer. */
export default function MerchantProduct(params: ProductOpening) {
  const screen = useScreen()
  const [{ failure }, page] = useModel(() => new ProductPage(screen, params))
  useMount(page.load)
  useListen('refreshProduct', page.load)
  useListen('onLoginSuccess', page.reloadForUser)
  useListen(RIGHTS_CHANGED, page.loadRole)
  useReturn(page.refresh)
  useUnmount(page.leave)

  const titleBar = useRef<ProductTitleBarHandle>(null)
  const scroller = useRef<ScrollView>(null)
  /** Scroll offsets at which the details and the notes reach the title bar. */
  const tops = useRef<[number, number]>([Number.POSITIVE_INFINITY, Number.POSITIVE_INFINITY])

  const { winWidth = screenSize().width, winHeight = screenSize().height } = params.liveWH ?? {}
  const onScroll = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) => {
    const { y } = contentOffset
    if (y > Math.min(winHeight, winWidth - w1(70))) page.pauseVideo()
    const place = { y, window: layoutMeasurement.height, content: contentSize.height, tops: tops.current }
    titleBar.current?.setColor(titleBarLook(y, (winWidth * 2) / 3), sectionAt(place))
  }
  const showSection = (section: number) => {
    const y = section ? tops.current[section - 1] : 0
    if (Number.isFinite(y)) scroller.current?.scrollTo({ y, animated: true })
  }

  return (
    <View style={styles.screen}>
      <ProductView
        page={page}
        scroller={scroller}
        onScroll={onScroll}
        content={event => (
          <ProductContent
            page={page}
            event={event}
            onTop={(section, top) => {
              tops.current[section - 1] = top - titleBarHeight()
            }}
          />
        )}
        foot={(event, selection) => (
          <>
            <ProductBottomBar page={page} event={event} selection={selection} />
            <SkuSelectSheet
              ref={page.sheet}
              data={event}
              clerk_code={page.referral.clerk_code}
              setLoadStatus={page.setStatus}
              screenH={winHeight}
            />
            <ProductSharing sharing={page.sharing} event={event} isMineClerk={params.isMineClerk} />
          </>
        )}
      />
      <ProductTitleBar
        ref={titleBar}
        onBack={screen.exitView}
        onShare={failure ? undefined : page.share}
        onCart={page.pauseVideo}
        onSection={showSection}
      />
      {/* At the bottom the button would cover the seller's phone. */}
      <RedEnvelopeHost
        floating={!failure}
        top={titleBarHeight() + w1(8)}
        messageData={params.data?.messageData}
      />
    </View>
  )
}

const styles = StyleSheet.create({ screen: { flex: 1 } })
