import { StyleSheet } from 'react-native'
import { Press } from '../component/buttons/Press'
import { w1 } from '../component/screenScale'
import { AppText } from '../component/text/AppText'
import { colors, type } from '../component/theme'
import type { Paging } from './paging'

/** What a list's footer says while more can be had, while it loads, and at the end. */
export interface FooterTexts {
  more: string
  loading: string
  end: string
}

/** For lists that load on scrolling alone. */
export const RULED_FOOTER: FooterTexts = {
  more: '正在加载中.....',
  loading: '正在加载中.....',
  end: '———— 没有更多的数据 ————',
}

export const buttonFooter = (more: string): FooterTexts => ({
  more,
  loading: '正在加载',
  end: '没有更多数据了',
})

const AGAIN = '点击加载更多'

/** A button while more pages remain, and nothing at the end. */
export const MORE_BUTTON: FooterTexts = { ...buttonFooter(AGAIN), end: '' }

interface Props {
  paging: Paging<unknown>
  texts: FooterTexts
  onMore: () => void
}

export function PagingFooter({ paging: { ended, running, failed }, texts, onMore }: Props) {
  const hasButton = texts.more && texts.more !== texts.loading
  const more = failed && !hasButton ? AGAIN : texts.more
  return (
    <Press onPress={ended ? null : onMore} style={styles.footer}>
      <AppText style={styles.text}>{ended ? texts.end : running === 'more' ? texts.loading : more}</AppText>
    </Press>
  )
}

const styles = StyleSheet.create({
  footer: { height: w1(48), alignItems: 'center', justifyContent: 'center' },
  text: { ...type.note, color: colors.hint },
})
