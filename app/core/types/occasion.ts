import type { ClerkCard } from './card'

/** A named group of people who each take part with one business card. */
export interface Occasion {
  id: string
  /** The creator. */
  userId: string
  groupName?: string
  headimg?: string
  /** The card with which the creator takes part. */
  clerk?: ClerkCard
  createdTime?: number
  modifiedTime?: number
}

export interface OccasionInfo {
  situation?: Occasion
  count?: number
  /** The viewer's membership; null for a visitor. */
  relationId?: string
  /** The industries of the members. */
  tags?: { code: string; name: string }[]
}

/** A row of the user's occasions. Its `id` is his membership. */
export interface OccasionListEntry {
  id: string
  situation?: Occasion
}

export interface OccasionMember {
  clerk?: ClerkCard
  clerkId: string
  merchantCode: string
  userId: string
  /** The viewer has collected the card. */
  follow: boolean
}
