import type { ClerkCard } from '../../core/types/card'
import type { CardStyle, Skins } from './editor/cardForm'

/** How the screens of the four styles are opened: with a card's id, or with its record. */
export interface CardParams {
  id?: string
  clerkId?: string
  /** In a preview, the fields that are not saved yet. */
  data?: Record<string, any>
  merchantCode?: string
  userId?: string
  groupId?: string | null
  isMind?: boolean
  scan?: boolean
  keyRouter?: string
  /** The radar's name for the visit is this followed by the enterprise's code. */
  radarScene?: string
  lookEachOther?: boolean
  /** The share item that holds the greeting. */
  blessingid?: string | null
  isPreLook?: boolean
  /** Key of the editor under a preview. It closes together with the preview that has saved the card. */
  go_back_key?: string
  /** The saved card that a preview is drawn over. */
  merchantInfo?: ClerkCard
  isLoginUserCompany?: boolean
  /** Seconds of a new voice introduction. */
  currentTime?: number
  /** The enterprise belongs to public affairs. */
  tagCodeBig?: boolean
}

/** `data` is a card, a browsing row or a row of the card holder, which has the card under `clerk`. */
export interface PlainCardParams extends Omit<CardParams, 'id'> {
  Occasiondata?: { clerk: ClerkCard; follow?: number | boolean }
  allowUnfollow?: boolean
  isMine?: boolean
  manager?: boolean
  showPhone?: boolean
}

/** Without `currentStyleTemplate` the editor takes the style of the card. */
export interface EditorParams {
  data: Partial<ClerkCard>
  /** Key of the template chooser under the editor. Both close together once the card is saved. */
  go_back_key?: string
  currentStyleTemplate?: CardStyle
  selectedBgId?: string
  currentBgs?: Skins
  /** The present greeting. */
  sentiment?: string
}
