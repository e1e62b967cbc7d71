import { type Ref, useImperativeHandle, useLayoutEffect } from 'react'
import { Animated, type LayoutChangeEvent, StyleSheet, View } from 'react-native'
import { StatusBarView } from '../../component/bars/StatusBarView'
import { VideoBufferingIndicator } from '../../component/media/VideoBufferingIndicator'
import { useAppState, useEvery, useMount, useUnmount } from '../../core/hooks/lifetime'
import { useModel } from '../../core/hooks/Model'
import { useScreen } from '../../core/hooks/useScreen'
import { useStayAwake } from '../../core/hooks/useStayAwake'
import { screenSize } from '../../core/native/screenSize'
import { swipeWithWheel } from '../../core/native/wheelSwipe'
import { d } from '../../core/state'
import { darkColors } from '../look'
import type { OverlayProps } from '../overlay/ShortVideoOverlay'
import { FeedFooter, FeedPage } from './FeedPage'
import { type FeedVideo, getSource } from './feedVideo'
import { type FeedHandlers, SwipeFeed } from './SwipeFeed'
import { VideoList } from './VideoList'

export type ShortVideoSwipeListHandle = Pick<SwipeFeed, 'addMoreSource' | 'loadEnd' | 'setMoreData'>

interface Props extends Omit<OverlayProps, 'data'>, FeedHandlers {
  ref?: Ref<ShortVideoSwipeListHandle>
  /** The first videos. */
  data: readonly FeedVideo[]
}

const ROUTES = { first: 'ShortVideoDetailList', second: 'ShortVideoDetailListSecond' }

/**
 * The vertical pager of short videos. All pages lie on one strip that the finger moves; only the page in
 * view and its neighbours are mounted, and the one player lies under the page in view.
 */
export function ShortVideoSwipeList({ ref, data, onLoadMore, onChange, onRefresh, ...overlay }: Props) {
  const screen = useScreen()
  const handlers = { onLoadMore, onChange, onRefresh }
  const [state, feed] = useModel(() => new SwipeFeed(screen, handlers))
  const { list, page, shownPage, hasFrame, paused, height, moreData } = state
  useImperativeHandle(ref, () => feed, [feed])
  useLayoutEffect(() => {
    feed.handlers = handlers
  })

  useStayAwake(!paused)
  useMount(() => feed.begin(data))
  useAppState('background', () => feed.pause())
  useUnmount(() => feed.end())
  useEvery(paused ? null : 600, () => {
    if (d.scenes.at(-1)?.routeName !== ROUTES[overlay.listType ?? 'first']) feed.pause()
  })

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // In a browser the height of a covered screen is 0.
    if (layout.height) feed.setHeight(layout.height)
  }

  const first = Math.max(0, page - 1)
  // The strip is as high as all its pages, because Android delivers no touches outside of a view.
  const strip = { height: (list.length + 1) * height, transform: [{ translateY: feed.position }] }
  return (
    <View
      ref={swipeWithWheel}
      testID="video-feed"
      style={styles.area}
      onLayout={measure}
      {...feed.gestures.panHandlers}
    >
      <StatusBarView isWhite />
      <Animated.View style={[styles.strip, strip]}>
        <View style={[styles.player, { top: page * height }]}>
          <VideoList
            ref={feed.player}
            style={{ width: screenSize().width, height }}
            prepareAsyncParams={{ type: 'url', url: getSource(data[0]) }}
            onPlayingCallback={feed.onPlaying}
            onFirstFrame={feed.onFirstFrame}
            onInterrupted={feed.pause}
          />
        </View>
        {list.slice(first, page + 2).map((record, step) => {
          const index = first + step
          return (
            <FeedPage
              {...overlay}
              key={`item${index}`}
              data={record}
              top={index * height}
              height={height}
              isInView={index === page}
              isCovered={index !== page || index !== shownPage || !hasFrame}
              isPaused={index === page && paused}
            />
          )
        })}
        {page >= list.length - 1 && <FeedFooter top={list.length * height} moreData={moreData} />}
      </Animated.View>
      {!paused && <VideoBufferingIndicator ref={feed.buffering} />}
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden', backgroundColor: darkColors.film, userSelect: 'none' },
  strip: { position: 'absolute', top: 0, left: 0, right: 0 },
  player: { position: 'absolute', left: 0, pointerEvents: 'none' },
})
