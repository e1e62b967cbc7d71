import type { ComponentProps } from 'react'
import { TextButton } from '../component/buttons/TextButton'
import type { Paging } from './paging'

interface Props extends Pick<ComponentProps<typeof TextButton>, 'labelStyle'> {
  paging: Paging<unknown>
  onMore: () => void
}

/** The footer of a `Pager`'s rows outside of a `PagerList`: a text that loads the next page, and nothing at the end. */
export function MoreLink({ paging: { items, running, ended }, labelStyle, onMore }: Props) {
  if (!items.length || ended) return null
  return <TextButton label={running ? '正在加载' : '点击加载更多'} labelStyle={labelStyle} onPress={onMore} />
}
