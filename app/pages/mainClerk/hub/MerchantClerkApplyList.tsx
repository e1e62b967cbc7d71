import { useRef } from 'react'
import { Page } from '../../../component/layout/Page'
import { emit } from '../../../core/events'
import { useListenToHost } from '../../../core/hooks/lifetime'
import { joinTheGroupChat } from '../../../core/messenger/groupEntry'
import { d } from '../../../core/state'
import { ClerkApplyList } from '../../mainMine/applications/ClerkApplyList'

interface Params {
  /** With it the list is a screen of its own, with a title bar. */
  show?: string
  permissionCode?: string | null
}

/** The applications for a card of an enterprise. Whoever is accepted is welcomed in its group. */
export default function MerchantClerkApplyList({ show, permissionCode }: Params) {
  /** The names of the accepted applicants, by user id. */
  const accepted = useRef(new Map<string, string | undefined>())
  const welcomed = useRef(new Set<string>())

  useListenToHost('userDidJoinGroupListen', async report => {
    const { groupId, userId, owner } = report
    const name = accepted.current.get(userId)
    if (!groupId || !name || owner !== d.user?.id || welcomed.current.has(userId)) return
    welcomed.current.add(userId)
    if (await joinTheGroupChat(report, `欢迎"${name}"加入群聊`)) emit('MessageCallbackRefresh')
  })

  return (
    <Page {...(show && { title: '申请列表', back: true })} scroll={false}>
      <ClerkApplyList
        permissionCode={permissionCode}
        onAccepting={({ userId, name }) => accepted.current.set(userId, name)}
      />
    </Page>
  )
}
