/** One entry of the list of conversations. */
export interface ImSession {
  /** The id of the peer, or of the group. */
  userId: string
  groupId?: string
  nickname?: string
  headimg?: string
  /** Unread messages. */
  count?: number
  /** Time of the last message. */
  timestamp?: number
}
