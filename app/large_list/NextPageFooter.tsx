import { StyleSheet } from 'react-native'
import { TextButton } from '../component/buttons/TextButton'
import { LoadMoreFooter } from '../component/lists/LoadMoreFooter'
import { colors } from '../component/theme'
import type { Paging } from './paging'

interface Props {
  paging: Paging<unknown>
  /**
   * `button` is a large button. The others are lines of text: `text` always shows one, `more` none at the end of the
   * list, and `quiet` only one while a page loads or when it has failed.
   */
  look?: 'button' | 'text' | 'more' | 'quiet'
  onMore: () => void
}

/**
 * The footer of lists of posts and goods. A tap loads the next page, or a failed one again. Unlike `PagingFooter` it
 * takes no room when it has nothing to say.
 */
export function NextPageFooter({ paging, look = 'button', onMore }: Props) {
  if (!paging.items.length) return null
  if (look === 'button') {
    const isLoad = paging.running !== null
    return <LoadMoreFooter isLoad={isLoad} isEnd={paging.ended} callback={onMore} color={colors.hint} />
  }
  if (paging.ended)
    return look === 'text' ? <TextButton label="没有更多数据了" labelStyle={styles.text} /> : null
  const atRest = look !== 'quiet' || paging.failed ? '点击加载更多' : ''
  return <TextButton label={paging.running ? '正在加载' : atRest} labelStyle={styles.text} onPress={onMore} />
}

const styles = StyleSheet.create({ text: { minHeight: 32, textAlign: 'center', color: colors.hint } })
