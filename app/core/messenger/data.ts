import type { GroupMember, ImGroup } from '../types/groups'
import type { ImMessageRecord, ImSession, RedEnvelopeStatus, UnsentMessage } from '../types/im'

declare module '../data' {
  interface Data {
    /** The list of conversations, by domain and user. */
    [key: `sessionDataList${string}`]: ImSession[] | null | undefined
    /** The staff or the members of a group, by its id. */
    [key: `groupId${string}`]: GroupMember[] | null | undefined
    /** Everybody who is or was in a group, by group, domain and user. */
    [key: `groupMemberDataCache${string}`]: Record<string, GroupMember> | null | undefined
    [key: `groupMembersDataList${string}`]: GroupMember[] | null | undefined
    [key: `RedEnvelopeStatusRecord${string}`]: Record<string, RedEnvelopeStatus> | null | undefined
    /** The version of the staff list that was last loaded for a group. */
    [key: `clerkListgroupId${string}`]: number | null | undefined
    /** A group's newest messages, the newest first, by group and user. */
    [key: `saveMessageHistory${string}`]: ImMessageRecord[] | null | undefined
    /** Messages that have not been sent, by conversation and user. */
    [key: `unsentMessages${string}`]: UnsentMessage[] | null | undefined
    /** The groups that the user shares with an enterprise's owner, by that owner. */
    [key: `groupUserInGroupList${string}`]: ImGroup[] | null | undefined
    /** The owners for whom such a list is kept. */
    groupListOwners?: string[] | null
  }
}
