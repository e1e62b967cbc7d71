import type { NewsRecord, PermissionData } from '../../../core/types/news'
import type { ItemHeightData } from '../itemHeights'
import type { LiveState } from '../openNews'

/** A tap that pins a post to a business card, or takes it off the card. */
export interface CardPostChange {
  level: number
  data: NewsRecord
  newKey: number
}

export interface NewsItemOptions {
  permissionData?: PermissionData | null
  bShowBuyButton?: boolean
  onPressShowMore?: () => void
  /** On a business card's page the bottom bar pins and takes off, in place of the menu. */
  bInClerkPage?: boolean
  /** The post's place on that page: the first is the pinned one. */
  newKey?: number
  onPressTop?: (change: CardPostChange) => void
  onPressClerkShow?: (change: CardPostChange) => void
}

export interface KindProps extends NewsItemOptions {
  data: NewsRecord
  onPress: (extra?: LiveState) => void
}

export interface CardKindProps extends KindProps {
  itemHeightData: ItemHeightData
}
