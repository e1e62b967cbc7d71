/*
 * Shows a list of chats, asks for a note once one is tapped, and opens that chat with the shared
 * data. The caller decides through `loadTargets` which chats there are.
 */
import { type ReactElement, useState } from 'react'
import { Page } from '../../component/layout/Page'
import { EmptyView } from '../../component/states/EmptyView'
import type { PageState } from '../../component/states/multiStateConfig'
import { useMount } from '../../core/hooks/lifetime'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { SessionListItem } from '../sessions/SessionListItem'
import { openSession } from '../sessions/sessionFacts'
import type { ShareRequest } from '../shareMessage'
import { ShareSendDialog } from './SendCard'

interface Props {
  title: string
  shareData: ShareRequest
  /** The navigation key of the screen that closes together with the chat. */
  goBackKey?: string
  /** Resolves to null after a failure. */
  loadTargets: () => Promise<ImSession[] | null>
  /**
   * Placed at the top of the list, for instance as an entry to another list.
   */
  header?: ReactElement
}

/** Chooses a chat to share into, and asks for a note. The chat then opens and sends both. */
export function SharePicker({ title, shareData, goBackKey, loadTargets, header }: Props) {
  const [status, setStatus] = useState<PageState>('init')
  const [targets, setTargets] = useState<ImSession[]>([])
  // Doubles as the switch of the dialog: a chat opens it, null closes it.
  const [target, setTarget] = useState<ImSession | null>(null)

  const load = async () => {
    // Set again at each retry, so that the error state gives way while loading.
    setStatus('init')
    const loaded = await loadTargets()
    // Only null counts as a failure. An empty array is truthy, so it gives 'content' and the list
    // shows its empty view.
    setStatus(loaded ? 'content' : 'error')
    setTargets(loaded ?? [])
  }
  useMount(load)

  const send = (chat: ImSession, shareTextMessage: string) => {
    // The note is added last, so it replaces a `shareTextMessage` already in the data. The spread
    // leaves the caller's object unchanged.
    openSession(chat, { shareData: { ...shareData, shareTextMessage }, goBackKey })
    setTarget(null)
  }

  return (
    <Page back title={title} status={status} onRetry={load} scroll={false}>
      <LongList
        items={targets}
        renderItem={session => <SessionListItem isTarget session={session} onPress={setTarget} />}
        header={header}
        empty={<EmptyView noticeString="暂无群聊" />}
      />
      {target && (
        <ShareSendDialog
          data={target}
          share={shareData}
          onCancel={() => setTarget(null)}
          onSend={note => send(target, note)}
        />
      )}
    </Page>
  )
}
