import { memo, type Ref, useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../buttons/BigButton'
import { w, w1 } from '../screenScale'
import { LoadingLine } from '../states/LoadingLine'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

export interface LoadMoreFooterHandle {
  /** Empties the footer, as at the start. */
  setInit: () => void
  setLoading: (on: boolean) => void
  setEnd: (on: boolean) => void
  /** Removes the footer's height too. */
  setHidden: () => void
}

interface Props {
  /** Loads the next page. */
  callback?: () => void
  color?: string
  ref?: Ref<LoadMoreFooterHandle>
}

const start = { isLoad: false, isEnd: false, refresh: true, hidden: false }

/** The footer of a list that its screen pages. The screen tells it what to show through the ref. */
export const LoadMoreFooter = memo(function LoadMoreFooter({ callback, color = colors.faint, ref }: Props) {
  const [{ isLoad, isEnd, refresh, hidden }, setState] = useState(start)
  const change = (part: Partial<typeof start>) => setState(state => ({ ...state, ...part }))
  useImperativeHandle(ref, () => ({
    setInit: () => change({ refresh: true }),
    setLoading: on => change({ isLoad: on, refresh: false }),
    setEnd: on => change({ isEnd: on, refresh: false }),
    setHidden: () => change({ hidden: true }),
  }))

  const content = () => {
    if (refresh) return null
    if (isEnd) return <AppText style={{ color }}>没有更多了~</AppText>
    if (isLoad) return <LoadingLine text="正在加载..." color={color} />
    return (
      <BigButton
        label="点击加载更多"
        type="middle"
        height={w1(32)}
        textColor={colors.hint}
        backgroundColor={colors.sunken}
        onPress={callback}
      />
    )
  }
  return hidden ? <View /> : <View style={styles.footer}>{content()}</View>
})

const styles = StyleSheet.create({
  footer: { height: w(140), padding: 8, alignItems: 'center', justifyContent: 'center' },
})
