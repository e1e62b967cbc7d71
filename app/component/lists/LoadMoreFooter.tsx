import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import { BigButton } from '../buttons/BigButton'
import { w, w1 } from '../screenScale'
import { LoadingLine } from '../states/LoadingLine'
import { AppText } from '../text/AppText'
import { colors } from '../theme'

interface Props {
  /** A page is loading. */
  isLoad?: boolean
  /** The last page has come. */
  isEnd?: boolean
  /** Loads the next page. */
  callback?: () => void
  color?: string
}

/** The footer of a list that loads page by page. */
export const LoadMoreFooter = memo(function LoadMoreFooter({
  isLoad,
  isEnd,
  callback,
  color = colors.faint,
}: Props) {
  const content = () => {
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
  return <View style={styles.footer}>{content()}</View>
})

const styles = StyleSheet.create({
  // The free space around the button would make the list longer in a browser.
  footer: { height: w(140), padding: 8, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
})
