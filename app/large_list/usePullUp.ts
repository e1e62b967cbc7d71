import { useRef } from 'react'
import type { GestureResponderEvent, ScrollViewProps, ViewProps } from 'react-native'

/** What a finger does that goes on pulling at the end of a list. */
export type PullUp = 'waiting' | 'dragging' | 'draggingEnough'

const ENOUGH = 60

/**
 * Tells when a list is pulled up at its end. `touches` belong to a view around the list, `scrolling` to
 * the list itself.
 */
export const usePullUp = (onPullUp?: () => void, onChange?: (state: PullUp) => void) => {
  const place = useRef({ offset: 0, visible: 0, content: 0 })
  const pull = useRef({ from: null as number | null, state: 'waiting' as PullUp, fromEnd: false })

  const isAtEnd = () => {
    const { offset, visible, content } = place.current
    return offset + visible >= content - 2
  }

  const change = (state: PullUp) => {
    if (state === pull.current.state) return
    pull.current.state = state
    onChange?.(state)
  }

  const follow = ({ nativeEvent }: GestureResponderEvent) => {
    // In a browser only the fingers of a touch event have a place, not the event itself.
    const { pageY } = nativeEvent.touches[0]
    if (!isAtEnd()) pull.current.from = null
    else pull.current.from ??= pageY
    const up = (pull.current.from ?? pageY) - pageY
    change(up > ENOUGH ? 'draggingEnough' : up > 10 ? 'dragging' : 'waiting')
  }

  const end = () => {
    const enough = pull.current.state === 'draggingEnough'
    pull.current.from = null
    change('waiting')
    if (enough) onPullUp?.()
  }

  const touches = {
    onTouchStart: follow,
    onTouchMove: follow,
    onTouchEnd: end,
    onTouchCancel: () => {
      pull.current.from = null
      change('waiting')
    },
  } satisfies ViewProps

  const scrolling = {
    onLayout: ({ nativeEvent }) => {
      place.current.visible = nativeEvent.layout.height
    },
    onContentSizeChange: (_, height) => {
      place.current.content = height
    },
    onScroll: ({ nativeEvent }) => {
      place.current.offset = nativeEvent.contentOffset.y
    },
    // The phone's scroll view takes the finger away from the view around it, but reports its drags.
    onScrollBeginDrag: () => {
      pull.current.fromEnd = isAtEnd()
    },
    onScrollEndDrag: () => {
      if (pull.current.fromEnd && isAtEnd()) onPullUp?.()
    },
  } satisfies ScrollViewProps

  return { touches, scrolling }
}
