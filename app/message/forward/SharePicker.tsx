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
  /** The screen that closes together with the chat. */
  goBackKey?: string
  /** Null when they cannot be had. */
  loadTargets: () => Promise<ImSession[] | null>
  header?: ReactElement
}

/** Chooses the chat for a share and takes a note. The chat that it opens does the sending. */
export function SharePicker({ title, shareData, goBackKey, loadTargets, header }: Props) {
  const [status, setStatus] = useState<PageState>('init')
  const [targets, setTargets] = useState<ImSession[]>([])
  const [target, setTarget] = useState<ImSession | null>(null)

  const load = async () => {
    setStatus('init')
    const loaded = await loadTargets()
    setStatus(loaded ? 'content' : 'error')
    setTargets(loaded ?? [])
  }
  useMount(load)

  const send = (chat: ImSession, shareTextMessage: string) => {
    openSession(chat, { shareData: { ...shareData, shareTextMessage }, goBackKey })
    setTarget(null)
  }

  return (
    <Page back title={title} status={status} onRetry={load} scroll={false}>
      <LongList
        items={targets}
        drawItem={session => <SessionListItem isTarget session={session} onPress={setTarget} />}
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
