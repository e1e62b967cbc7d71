import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, StyleSheet } from 'react-native'
import { useMount } from '../../core/hooks/lifetime'
import { useScreen } from '../../core/hooks/useScreen'
import { w1 } from '../screenScale'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

const STAYS = 6000

interface Props {
  count?: number
  /** Replaces the text of the count. */
  content?: string
  ref?: Ref<UpdateCountBannerHandle>
}

export interface UpdateCountBannerHandle {
  setRefreshCount: (count: number) => void
  setRefreshContent: (content: string) => void
}

/** A strip that slides open at the top of a list to say what is new, and closes by itself. */
export function UpdateCountBanner({ count: firstCount = 0, content, ref }: Props) {
  const { after } = useScreen()
  const [count, setCount] = useState(firstCount)
  const [news, setNews] = useState('')
  const [opening] = useState(() => new Animated.Value(0))

  const slide = (toValue: number, duration: number) =>
    Animated.timing(opening, { toValue, duration, useNativeDriver: false }).start()

  /** Cancels the closing of what showed before: it would cut the news short. */
  const keepOpen = useRef<() => void>(undefined)

  const show = () => {
    keepOpen.current?.()
    slide(1, 1000)
    keepOpen.current = after(STAYS, () => slide(0, 400))
  }
  useMount(show)
  useImperativeHandle(ref, () => ({
    setRefreshCount(next) {
      setCount(next)
      show()
    },
    setRefreshContent(next) {
      setNews(next)
      show()
    },
  }))

  const text = news || content || (count > 0 ? `更新了${count}条消息` : '')
  if (!text) return null
  const height = opening.interpolate({ inputRange: [0, 1], outputRange: [0, w1(60)] })
  return (
    <Animated.View style={[styles.strip, { height }]}>
      <AppText style={styles.text}>{text}</AppText>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.main,
  },
  text: { fontSize: 14, color: colors.onMain },
})
