/** A group of the messaging service, as the platform keeps it. */
export interface ImGroup {
  groupId: string
  name: string
  headimg?: string
  /** 1 of an enterprise, 2 of agents, 3 of partners. */
  type?: 1 | 2 | 3
  owner?: string
  merchantCode?: string
  /** Ids of the members. */
  affiliations?: string[]
  /** 0: whoever is added joins at once. */
  verify?: 0 | 1
  maxusers?: number
  description?: string
}

/** The change of a group: every field is sent, those that stay too. */
export interface ImGroupChange {
  groupId: string
  tags: string
  headimg?: string
  maxusers?: number
  name: string
  description?: string
  pbl: boolean
  verify?: number
}

/** Unread messages of a conversation that is not open, as a banner shows them. */
export interface ImMessageNotice {
  userId: string
  groupId?: string
  name?: string
  headimg?: string
  merchantName?: string
  nickname?: string
  count: number | string
  type: 0 | 1
  /** The time of the newest message, and its envelope as JSON text. */
  timestamp?: number
  text?: string
}

export interface ImGroupCreateRequest {
  groupname: string
  owner: string
  desc: string
  headimg: string
  maxusers: number
  tags: string
  type: 1 | 2 | 3
  merchantCode: string
}

/** A member as a group shows him. */
export interface GroupMember {
  userId: string
  /** Id of the member's card in the group's enterprise, if he has one. */
  id?: string
  name?: string
  nickname?: string
  headimg?: string
  merchantCode?: string
  merchantName?: string
}

/** A group to which a message can be forwarded, with code and name of its enterprise. */
export interface ForwardGroup {
  id: string
  groupId: string
  name: string
  headimg?: string
  mCode: string
  mName: string
}

/** The card under which somebody is added to a group. */
export interface ImGroupMemberCard {
  groupId: string
  cardId: string
  userId: string
  nickname?: string
  headimg?: string
}

/** What a screen that adds or removes members reports to its opener. */
export interface GroupMemberChange {
  type: 'add' | 'remove'
  /** The join notice as it was sent, as JSON text. */
  jsonName: string | null
  peopleNumber: number
}

/** 0 waits, 1 agreed, 2 refused. */
export type GroupApplyStatus = 0 | 1 | 2

export interface GroupJoinApplication {
  id: string
  userId: string
  name: string
  headimg?: string
  status: GroupApplyStatus
}

/**
 * Which card holders are listed: all, those who were never in an enterprise group of this owner, those who are not in
 * this one.
 */
export type ClerkCondition = 'all' | 'never' | 'current'
