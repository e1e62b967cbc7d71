import { type ReactNode, type Ref, useImperativeHandle } from 'react'
import type { NewsRecord } from '../../core/types/news'
import {
  defaultNewItemHeight,
  eventNewItemHeight,
  merchantNewItemHeight,
  platformNewItemHeight,
} from './itemHeights'
import { ClerkNewsItem } from './kinds/ClerkNewsItem'
import type { CardKindProps, NewsItemOptions } from './kinds/kindProps'
import { LiveNewsItem } from './kinds/LiveNewsItem'
import { MerchantNewsItemBody } from './kinds/MerchantNewsItemBody'
import { type AttachmentChoice, NewsAttachmentBody } from './kinds/NewsAttachmentBody'
import { NewsItemBody } from './kinds/NewsItemBody'
import { NewsItemCard } from './kinds/NewsItemCard'
import { ProductNewsItem } from './kinds/ProductNewsItem'
import { type LiveState, newsItemOpenView } from './openNews'

export { getNewsItemViewHeight } from './itemHeights'

/** For lists that close open menus when they scroll. The menus close by themselves, so none is ever left open. */
export interface NewsItemHandle {
  IsShowMorePop: () => boolean
  closeMorePop: () => void
}

export interface NewsItemProps extends NewsItemOptions {
  data?: NewsRecord | null
  /** Recorded with the visit when a tap opens the entry: the kind of page it came from, and its id. */
  scene?: string
  sceneDT?: string
  ref?: Ref<NewsItemHandle>
}

const handle: NewsItemHandle = { IsShowMorePop: () => false, closeMorePop: () => {} }

type EntryProps = NewsItemProps & { renderPost: (props: CardKindProps) => ReactNode }

function NewsEntry({ data, scene = '', sceneDT = '', ref, renderPost, ...options }: EntryProps) {
  useImperativeHandle(ref, () => handle)
  if (!data) return null
  const onPress = (extra?: LiveState) =>
    newsItemOpenView(Object.assign(data, { scene, sceneDT }), extra, options.permissionData)
  const kind = { ...options, data, onPress }
  switch (data.action) {
    case 'merchant':
      return <MerchantNewsItemBody {...kind} itemHeightData={merchantNewItemHeight(data)!} />
    case 'clerk':
    case 'clerkHot':
    case 'clerkNew':
      return <ClerkNewsItem {...kind} />
    case 'event':
      return <ProductNewsItem {...kind} itemHeightData={eventNewItemHeight(data)!} />
    case 'live':
      return <LiveNewsItem {...kind} />
    case 'h5':
    case 'news':
      return <NewsItemCard {...kind} itemHeightData={platformNewItemHeight(data)!} />
    default:
      return renderPost({ ...kind, itemHeightData: defaultNewItemHeight(data)! })
  }
}

/** An entry of a feed: a card w1(343) wide and exactly `getNewsItemViewHeight` high. Its list adds the margins. */
export function NewsItem(props: NewsItemProps) {
  return <NewsEntry {...props} renderPost={post => <NewsItemBody {...post} />} />
}

/** The same entry in a list from which one post is chosen. */
export function NewsAttachmentItem({
  itemIndex,
  selectedIndex,
  selectedCallback,
  ...props
}: NewsItemProps & AttachmentChoice) {
  const choice = { itemIndex, selectedIndex, selectedCallback }
  return <NewsEntry {...props} renderPost={post => <NewsAttachmentBody {...post} {...choice} />} />
}
