import { type Ref, useImperativeHandle, useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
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

/**
 * A strip that slides open at the top of a list to say what is new, and closes by itself or at a tap. It lies over the
 * list, which would otherwise move away under a finger.
 */
export function UpdateCountBanner({ count: firstCount = 0, content, ref }: Props) {
  const { after } = useScreen()
  const [count, setCount] = useState(firstCount)
  const [news, setNews] = useState('')
  const [opening] = useState(() => new Animated.Value(0))

  const slide = (toValue: number, duration: number) =>
    Animated.timing(opening, { toValue, duration, useNativeDriver: false }).start()

  /** Cancels the closing of what showed before: it would cut the news short. */
  const keepOpen = useRef<() => void>(undefined)

  const close = () => slide(0, 400)
  const show = () => {
    keepOpen.current?.()
    slide(1, 1000)
    keepOpen.current = after(STAYS, close)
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
    <View style={styles.place}>
      <Animated.View
        onStartShouldSetResponder={() => true}
        onResponderRelease={close}
        style={[styles.strip, { height }]}
      >
        <AppText style={styles.text}>{text}</AppText>
      </Animated.View>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { zIndex: 1 },
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: colors.main,
  },
  text: { fontSize: 14, color: colors.onMain },
})
