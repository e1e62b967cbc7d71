import { type ReactNode, useEffect, useRef } from 'react'
import { type NativeScrollEvent, type NativeSyntheticEvent, ScrollView, View } from 'react-native'

interface Props {
  pages: ReactNode[]
  width: number
  height: number
  /** Milliseconds that a page stays. */
  every?: number
  autoplay?: boolean
  /** The last page is followed by the first. */
  loop?: boolean
  onTurn: (page: number) => void
}

/** Without an event for so long, the pages have come to rest. */
const REST = 120

/**
 * Pages that turn by themselves. For the loop the last page stands before the first one too, and the
 * first after the last; once the pages rest on such a copy, they jump to the page itself.
 */
export function AdvertPager({
  pages,
  width,
  height,
  every = 2500,
  autoplay = true,
  loop = true,
  onTurn,
}: Props) {
  const count = pages.length
  const loops = loop && count > 1
  const first = loops ? 1 : 0
  const scroll = useRef<ScrollView>(null)
  const place = useRef({ at: first, page: 0, held: false }).current
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined)

  const moveTo = (at: number, animated: boolean) => scroll.current?.scrollTo({ x: at * width, animated })
  const settle = () => moveTo(first + place.page, false)

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    place.at = Math.round(nativeEvent.contentOffset.x / width)
    const page = (place.at - first + count) % count
    if (page !== place.page) {
      place.page = page
      onTurn(page)
    }
    clearTimeout(rest.current)
    if (place.at !== first + page) rest.current = setTimeout(settle, REST)
  }

  useEffect(() => () => clearTimeout(rest.current), [])
  useEffect(() => {
    if (!autoplay || count < 2) return
    const timer = setInterval(() => {
      if (!place.held) moveTo(loops ? place.at + 1 : (place.at + 1) % count, true)
    }, every)
    return () => clearInterval(timer)
  }, [autoplay, count, every, loops, width])

  const shown = loops ? [pages[count - 1], ...pages, pages[0]] : pages
  return (
    <ScrollView
      ref={scroll}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={follow}
      onContentSizeChange={settle}
      onTouchStart={() => {
        place.held = true
      }}
      onTouchEnd={() => {
        place.held = false
      }}
      onTouchCancel={() => {
        place.held = false
      }}
      style={{ width, height, flexGrow: 0 }}
    >
      {shown.map((page, i) => (
        <View key={i} style={{ width, height, alignItems: 'center' }}>
          {page}
        </View>
      ))}
    </ScrollView>
  )
}
