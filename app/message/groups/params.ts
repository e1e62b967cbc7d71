import type { GroupMember, GroupMemberChange, ImGroup } from '../../core/types/groups'
import type { GroupChange } from '../chat/params'

/** What the settings hand to the screens that show, add or remove members. */
export interface MemberScreenParams {
  /** Pickers without it found a new group. */
  groupData?: ImGroup
  type?: 'check' | 'join' | 0
  pageType?: 'create' | 'invitation'
  /** The card or the enterprise from which the chat was opened. The group's own enterprise comes from its record. */
  MerchantData?: object | null
  /** The enterprise whose card holders are offered. */
  merchantData?: { code: string; userId?: string }
  /** Members or candidates that the opener holds. */
  checkListArr?: GroupMember[] | null
  groupMembersList?: GroupMember[]
  /** The ids of the group's members. */
  groupUserArr?: string[]
}

/** The group that exists already; none while one is to be founded. */
export const groupOf = ({ pageType, groupData }: MemberScreenParams): ImGroup | undefined =>
  pageType === 'create' ? undefined : groupData

export type InGroup<P = object> = MemberScreenParams & P & { groupData: ImGroup }

export type AllMembersParams = InGroup<{
  /** Members were added or removed. The screen stays open. */
  onMembersChanged?: (change: GroupMemberChange) => void
}>

export interface SettingsParams {
  groupData: ImGroup
  /** The key of the chat, which closes when the user leaves the group. */
  go_back_key?: string
  MerchantData?: object | null
  checkListArr?: GroupMember[]
  groupMembersList?: GroupMember[]
  groupHeadList?: GroupMember[]
  lookEachOther?: number
  peopleNumber?: number
  onGroupChange?: (change: GroupChange) => void
}

export interface EnterpriseChoice {
  merchantCode: string
  merchantName: string
}
