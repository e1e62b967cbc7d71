import { useEffect, useState } from 'react'
import { Customer_NAME, customerServiceAvatar } from '../../../core/appConstants'
import { openView } from '../../../core/routing/open'
import { load } from '../../../core/state'
import type { ImGroup } from '../../../core/types/groups'
import type { ImConversation, ImSession } from '../../../core/types/im'
import { Prefetches } from '../../sessions/Prefetches'
import { SessionListItem } from '../../sessions/SessionListItem'
import { isReadable, previewOf } from '../../sessions/sessionFacts'

interface Props {
  /** The other person or the group. `type` is the kind of the group. */
  data?: Omit<ImSession, 'type'> & { type?: number }
  /** The last message. `type` is 0 in a chat with a person and 1 in a group. */
  dataSource?: Partial<ImConversation>
  kfUserId?: string
  onSessionChange?: () => void
  onLongPress?: (conversation: { userId: string }) => void
  onNoMember?: (group: Partial<ImGroup>) => void
}

const sessionOf = ({ data, dataSource, kfUserId }: Props): ImSession | null => {
  if (!data) return null
  const { type, ...last } = dataSource ?? {}
  const session = { ...data, ...last, userId: data.userId, type: Number(type) === 1 ? (data.type ?? 1) : 0 }
  if (data.userId !== kfUserId) return session
  return {
    ...session,
    name: Customer_NAME,
    headimg: customerServiceAvatar,
    isCustomer: !last.ext && !last.text?.trim(),
  }
}

/** A row of a list that has conversations and their last messages as separate records. A tap opens the chat. */
export function ConversationEntryItem(props: Props) {
  const { dataSource, kfUserId, onSessionChange, onLongPress, onNoMember } = props
  const [prefetches] = useState(() => new Prefetches())
  const session = sessionOf(props)
  useEffect(() => void (session && prefetches.fetch(session)))
  if (!session || !isReadable(session)) return null

  const openChat = async () => {
    const { userId } = session
    const options = {
      messageHistory: prefetches.historyOf(session),
      onSessionChange: () => onSessionChange?.(),
    }
    const chatType = Number(dataSource?.type)
    if (chatType === 0)
      openView('IMSingleChatPage', {
        ...options,
        data: session,
        kfName: userId === kfUserId ? Customer_NAME : undefined,
      })
    if (chatType !== 1) return
    const checkListArr = await load(`groupId${userId}`)
    openView('IMGroupChatPage', {
      ...options,
      data: { ...session, groupId: userId },
      checkListArr,
      onNoMember,
    })
  }

  return (
    <SessionListItem
      session={session}
      unreadAsDot
      preview={previewOf({ ...session, type: session.type ? 1 : 0 })}
      onPress={openChat}
      onLongPress={({ userId }) => onLongPress?.({ userId })}
    />
  )
}
