import { type ComponentProps, useCallback, useRef, useState, useSyncExternalStore } from 'react'
import { StatusBar, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { TabBarFade } from '../../component/layout/TabBarFade'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { NetworkBanner } from '../../component/states/NetworkBanner'
import { ask } from '../../core/dialog'
import { useListen, useListenToHost, useMount, useToday } from '../../core/hooks/lifetime'
import { useFocus } from '../../core/hooks/useFocus'
import { useWhileInView } from '../../core/hooks/useWhileInView'
import { messageReq } from '../../core/messageCenter/msgTipsCenter'
import { isRoomTalk } from '../../core/messenger/envelope'
import { deleteConversation } from '../../core/messenger/messages'
import { customerEntry, loadSessions, restoreSessions } from '../../core/messenger/sessions'
import { getCustomerMessage } from '../../core/routing/customerService'
import { openView } from '../../core/routing/open'
import { d, load } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { ImSession } from '../../core/types/im'
import { GROUPS_CHANGED } from '../../core/types/pushes'
import { AlertDialog } from '../../core/utils/alerts'
import { whenIdle } from '../../core/whenIdle'
import { LongList } from '../../large_list/LongList'
import { connectAndLoad } from './connect'
import { Prefetches } from './Prefetches'
import { SessionCounters, SessionTitleBar } from './SessionHeader'
import { SessionListItem, sessionRowHeight } from './SessionListItem'
import { isReadable, openSession, titleOf } from './sessionFacts'

const store = configureStore()
const NO_SESSIONS = customerEntry('')

function PrefetchingRow({
  prefetches,
  ...row
}: ComponentProps<typeof SessionListItem> & { prefetches: Prefetches }) {
  useWhileInView(() => {
    // The rows show first: effects of a tap run before its screen is painted.
    whenIdle(() => prefetches.fetch(row.session))
  }, [prefetches, row.session])
  return <SessionListItem {...row} />
}

const sessionsNow = () => store.getState().ImSessionReducer

const offerDeletion = (session: ImSession) => {
  const title = titleOf(session)
  const remove = async () => (await deleteConversation(session.userId)) || toast('删除失败，请稍后重试')
  const onPress = () => AlertDialog(title, '聊天记录将全部删除，不能恢复。', remove, null, '删除')
  ask({ sheet: true, title, buttons: [{ label: '删除聊天', onPress }], onDismiss() {} })
}

const reload = () => loadSessions()
const rebuild = () => loadSessions({ rebuild: true })

/** The tab "消息" with the user's sessions. It is drawn ahead, and connects once it is opened. */
export default function IMSessionList() {
  const sessions = useSyncExternalStore(store.subscribe, sessionsNow)
  const [prefetches, setPrefetches] = useState(() => new Prefetches())
  const [isRefreshing, setRefreshing] = useState(false)
  const today = useToday()
  const isOpened = useRef(false)

  // A recalled message may still be among the prefetched ones, although the session has not changed.
  const fetchAgain = () => setPrefetches(new Prefetches())
  useListen('onLoginSuccess', restoreSessions)
  useListen('ringLetterLoginSuccess', () => restoreSessions().then(reload))
  useListen('MessageCallbackRefresh', reload)
  useListen('GroupCreatedSuccessfully', rebuild)
  useListen('groupNameChange', rebuild)
  useListen(GROUPS_CHANGED, reload)
  useListen('emptyImList', fetchAgain)
  useListen('ownMessageRecalled', fetchAgain)
  useListenToHost('recallNoticeListening', () => {
    fetchAgain()
    reload()
  })
  useListenToHost('receiveMessage', message => isRoomTalk(message) || reload())
  useListenToHost('backgroundReceiveMessage', message => isRoomTalk(message) || reload())
  useListenToHost('NetworkMonitoring', reload)
  useFocus(() => StatusBar.setBarStyle('dark-content'))
  useMount(() => {
    load('MerchantClertInvateBtnY')
    restoreSessions()
  })
  useWhileInView(() => {
    if (!isOpened.current && d.user) connectAndLoad()
    isOpened.current = true
  }, [])

  const refresh = async () => {
    setRefreshing(true)
    messageReq()
    await connectAndLoad({ rebuild: true })
    setRefreshing(false)
  }

  // Memoised, so that a new message renders only its own row.
  const renderRow = useCallback(
    (session: ImSession) => {
      const openChat = () => {
        if (session === NO_SESSIONS) return getCustomerMessage()
        openSession(session, {
          messageHistory: prefetches.historyOf(session),
          onSessionChange: change => loadSessions({ rebuild: change?.type === 'modifyGroupName' }),
        })
      }
      return (
        <PrefetchingRow
          session={session}
          today={today}
          prefetches={prefetches}
          onPress={openChat}
          onLongPress={offerDeletion}
        />
      )
    },
    [prefetches, today],
  )

  const renderList = () => (
    <Page
      header={
        <>
          <SessionTitleBar onSearch={() => openView('SessionSearchView', { sessionList: sessions })} />
          <NetworkBanner />
        </>
      }
      scroll={false}
    >
      <LongList
        items={sessions.length ? sessions.filter(isReadable) : [NO_SESSIONS]}
        renderItem={renderRow}
        heightOf={sessionRowHeight}
        keyExtractor={({ userId }) => userId}
        header={<SessionCounters />}
        footer={<View style={{ height: w1(100) }} />}
        refreshing={isRefreshing}
        onRefresh={refresh}
      />
      <TabBarFade />
    </Page>
  )

  return <LoginGate isInnerView view={renderList} />
}
