import type { GroupMember, GroupMemberChange, ImGroup } from '../../core/types/groups'
import type { GroupChange } from '../chat/params'

/** Parameters of the screens that show, add or remove members of a group. */
export interface MemberScreenParams {
  /** The group to change. Without it a new group is created. */
  groupData?: ImGroup
  type?: 'check' | 'join' | 0
  pageType?: 'create' | 'invitation'
  /** The card or the enterprise from which the chat was opened. The group's own enterprise comes from its record. */
  MerchantData?: object | null
  /** The enterprise whose card holders are listed. */
  merchantData?: { code: string; userId?: string }
  /** Members or candidates that the opener has already loaded. */
  checkListArr?: GroupMember[] | null
  groupMembersList?: GroupMember[]
  /** The user ids of the group's members. */
  groupUserArr?: string[]
}

/** The existing group, or undefined if a new one is to be created. */
export const groupOf = ({ pageType, groupData }: MemberScreenParams): ImGroup | undefined =>
  pageType === 'create' ? undefined : groupData

export type InGroup<P = object> = MemberScreenParams & P & { groupData: ImGroup }

export type AllMembersParams = InGroup<{
  /** Members were added or removed. The screen stays open. */
  onMembersChanged?: (change: GroupMemberChange) => void
}>

export interface SettingsParams {
  groupData: ImGroup
  /** The navigation key of the chat, which closes when the user leaves the group. */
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
  merchantName?: string
}
