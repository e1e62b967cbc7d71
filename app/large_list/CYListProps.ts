import type { ReactElement } from 'react'
import type { Animated, ViewStyle } from 'react-native'
import type { Handed } from './listProps'
import type { LoadPage } from './Pager'
import type { Paging } from './paging'

type Draw = () => ReactElement | null

/**
 * Asks for `pageLimit` rows, the number that the list was given: a shorter page is the last one. Resolves with the rows;
 * with nothing, or a rejection, when they could not be had. `isAsked` is that of `LoadPage`.
 */
export type RequestPage<T> = (
  pageIndex: number,
  pageLimit: number,
  isAsked: boolean,
) => Promise<readonly T[] | null | undefined>

/** One of several lists behind one another. */
export interface CYListTag<T> {
  key?: string
  name?: string
  /** Rows of a full page, where they differ from the list's. */
  pageLimit?: number
  renderItem: (item: T, index: number) => ReactElement | null
  requestNetworkData: RequestPage<T>
}

interface Common<T> extends Omit<Handed<T>, 'extraData'> {
  /** A new function starts the list anew: hand over a member, not one made while drawing. */
  requestNetworkData?: RequestPage<T>
  /** In place of `requestNetworkData`, for calls that tell which page is the last. */
  loadPage?: LoadPage<T>
  /** In place of the usual footer. */
  renderPagingFooter?: (paging: Paging<T>, onMore: () => void) => ReactElement | null
  /** Rows of a full page; 20 by default. `requestNetworkData` gets it. */
  pageLimit?: number
  iniPageIndex?: number
  /** Shown until the first answer arrives. */
  initData?: readonly T[]
  renderHeader?: Draw
  /** A title bar that stays over the top of the list. */
  renderTopTitleHeader?: Draw
  /** Free space above the rows of a `largeList`. */
  heightForSection?: number
  renderFooter?: Draw
  /** `switchTags` changes between them. */
  children?: CYListTag<T>[]
  /** One for every tag. */
  skeletons?: Draw[]
  /** Keeps room for the texts of the footer, and for what floats over the end of the list. */
  isShowOffset?: boolean
  isShowNormalEmptyView?: boolean
  waterfallListRenderEmpty?: Draw
  /** Height of what stands in place of the rows. */
  renderEmptyHeight?: number
  /** Pulling up asks for further pages even after a short one. */
  hiddenNoMore?: boolean
  /** Neither pull to refresh nor further pages. */
  oneTimeLoad?: boolean
  /** Height of waterfall cells whose item has none. */
  initItemHeight?: number
  numColumns?: number
  /** Free space beside the columns. */
  itemOfferLeft?: number
  waterfallItemStyles?: ViewStyle
  contentStyle?: ViewStyle
  wrapStyles?: ViewStyle
  /** A block under the header that stays on top once the list has been scrolled by `shrinkHeight`. */
  stickyContent?: Draw
  shrinkHeight?: number
  /** How much of the sticky block scrolls away before the rest stays. */
  stickContentShrinkHeight?: number
  /** The first page is still on its way. */
  isLoadingContent?: boolean
  /** Loads what else the screen shows, after a pull and after 重新加载. */
  onRefreshCallBackFunction?: () => void
  /** After every page request, answered or failed. */
  callbackRequestNetworkVoid?: () => void
  noMorerenderTextColor?: string
  onSizeChange?: (size: { width: number; height: number }) => void
  /** These values follow the list as it is scrolled. */
  onNativeContentOffsetExtract?: { x?: Animated.Value; y?: Animated.Value }
}

interface Rows<T> {
  type?: 'largeList'
  /** Draws a row. */
  renderIndexPath?: (row: { item: T; index: number }) => ReactElement | null
  renderItem?: never
}

interface Columns<T> {
  type: 'waterfallList'
  /** Draws a cell. */
  renderItem?: (item: T, index: number) => ReactElement | null
  renderIndexPath?: never
}

export type CYListProps<T> = Common<T> & (Rows<T> | Columns<T>)
