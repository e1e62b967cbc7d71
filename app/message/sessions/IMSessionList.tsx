import { type ComponentProps, useEffect } from 'react'
import { StatusBar, View } from 'react-native'
import { Page } from '../../component/layout/Page'
import { w1 } from '../../component/screenScale'
import { LoginGate } from '../../component/states/LoginGate'
import { NetworkBanner } from '../../component/states/NetworkBanner'
import { ask } from '../../core/dialog'
import { recordOf } from '../../core/messenger/envelope'
import { deleteConversation } from '../../core/messenger/messages'
import { customerEntry, loadSessions, restoreSessions } from '../../core/messenger/sessions'
import { getCustomerMessage } from '../../core/routing/customerService'
import { d, load } from '../../core/state'
import { configureStore } from '../../core/store'
import { toast } from '../../core/toast'
import type { ImSession } from '../../core/types/im'
import { LongList } from '../../large_list/LongList'
import { BaseScreen } from '../../shell/BaseScreen'
import { connectAndLoad } from './connect'
import { Prefetches } from './Prefetches'
import { SessionCounters, SessionTitleBar } from './SessionHeader'
import { SessionListItem, sessionRowHeight } from './SessionListItem'
import { isReadable, openSession } from './sessionFacts'

interface State {
  sessions: ImSession[]
  isRefreshing: boolean
  prefetches: Prefetches
}

const store = configureStore()
const NO_SESSIONS = customerEntry('')

function PrefetchingRow({
  prefetches,
  ...row
}: ComponentProps<typeof SessionListItem> & { prefetches: Prefetches }) {
  useEffect(() => void prefetches.fetch(row.session), [prefetches, row.session])
  return <SessionListItem {...row} />
}

/** The message tab. */
export default class IMSessionList extends BaseScreen<object, State> {
  state: State = {
    sessions: store.getState().ImSessionReducer,
    isRefreshing: false,
    prefetches: new Prefetches(),
  }

  componentDidMount() {
    const reload = () => loadSessions()
    const rebuild = () => loadSessions({ rebuild: true })
    // A recall need not change a session, but it spoils what was fetched ahead.
    const fetchAgain = () => this.setState({ prefetches: new Prefetches() })
    this.hold(store.subscribe(this.follow))
    this.hold(
      this.props.navigation?.addListener?.('focus', () => StatusBar.setBarStyle('dark-content')) ??
        (() => {}),
    )
    this.listen('onLoginSuccess', restoreSessions)
    this.listen('ringLetterLoginSuccess', () => restoreSessions().then(reload))
    this.listen('MessageCallbackRefresh', reload)
    this.listen('GroupCreatedSuccessfully', rebuild)
    this.listen('groupNameChange', rebuild)
    this.listen('emptyImList', fetchAgain)
    this.listen('ownMessageRecalled', fetchAgain)
    this.listenToHost('recallNoticeListening', () => {
      fetchAgain()
      reload()
    })
    this.listenToHost('receiveMessage', message => recordOf(message)?.chatroomId || reload())
    this.listenToHost('backgroundReceiveMessage', reload)
    this.listenToHost('NetworkMonitoring', reload)
    load('MerchantClertInvateBtnY')
    if (d.user) connectAndLoad()
  }

  private follow = () => {
    const sessions = store.getState().ImSessionReducer
    if (sessions !== this.state.sessions) this.setState({ sessions })
  }

  private refresh = async () => {
    this.setState({ isRefreshing: true })
    await connectAndLoad({ rebuild: true })
    this.setState({ isRefreshing: false })
  }

  private openChat = (session: ImSession) => {
    if (session === NO_SESSIONS) return getCustomerMessage()
    openSession(session, {
      messageHistory: this.state.prefetches.historyOf(session),
      selectDoctorCallBack: change => loadSessions({ rebuild: change?.type === 'modifyGroupName' }),
    })
  }

  private offerDeletion = ({ userId }: ImSession) => {
    const onPress = async () => (await deleteConversation(userId)) || toast('删除失败，请稍后重试')
    ask({ sheet: true, buttons: [{ label: '删除聊天', onPress }], onDismiss() {} })
  }

  private renderRow = (session: ImSession) => (
    <PrefetchingRow
      session={session}
      prefetches={this.state.prefetches}
      onPress={this.openChat}
      onLongPress={this.offerDeletion}
    />
  )

  private renderList = () => {
    const { sessions, isRefreshing, prefetches } = this.state
    const header = (
      <>
        <SessionTitleBar onSearch={() => this.openView('SessionSearchView', { sessionList: sessions })} />
        <NetworkBanner />
      </>
    )
    return (
      <Page header={header} scroll={false}>
        <LongList
          items={sessions.length ? sessions.filter(isReadable) : [NO_SESSIONS]}
          drawItem={this.renderRow}
          heightOf={sessionRowHeight}
          keyExtractor={({ userId }) => userId}
          extraData={prefetches}
          header={<SessionCounters />}
          footer={<View style={{ height: w1(100) }} />}
          refreshing={isRefreshing}
          onRefresh={this.refresh}
        />
      </Page>
    )
  }

  renderContentView() {
    return <LoginGate isInnerView view={this.renderList} />
  }
}
